import { type Dispatch, type SetStateAction, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ComplainableProductRecord } from '@/api/records/afterSales'
import { Button, ButtonVariant } from '@/components/buttons/Button'
import { IconUpload } from '@/components/icons/icons'
import { Selectbox, type SelectboxProps } from '@/components/inputs/Selectbox'
import { TextArea } from '@/components/inputs/TextInput'
import { Typography } from '@/components/texts/Typography'
import { useSingleRun } from '@/core/useSingleRun'
import { mediaPicker } from '@/platform/media/mediaPicker'
import type { MediaAsset } from '@/platform/media/mediaPicker.types'
import { hasProductPage, useOpenProduct } from '@/shop/product/useOpenProduct'
import { gap } from '@/theme/tokens'
import { CopiedNumber } from '../CopiedNumber'
import { GoodsForm } from '../GoodsForm'
import { ComplaintAttachment } from './ComplaintAttachment'

const MOST_ATTACHMENTS = 3

type ComplaintFormProps = Pick<
  SelectboxProps,
  'label' | 'items' | 'value' | 'onValueChange' | 'focused' | 'onFocused'
> & {
  data: ComplainableProductRecord
  description: string
  setDescription: (text: string) => void
  images: MediaAsset[]
  setImages: Dispatch<SetStateAction<MediaAsset[]>>
  /** The variant of the button that sends the form. */
  variant: ButtonVariant
  /** Shows that the description is missing. */
  errorVisible: boolean
  submitForm: () => void
}

export const ComplaintForm = ({
  data,
  description,
  setDescription,
  images,
  setImages,
  variant,
  errorVisible,
  submitForm,
  ...select
}: ComplaintFormProps) => {
  const openProduct = useOpenProduct()
  const [isDescriptionFocused, setIsDescriptionFocused] = useState(false)
  const [serialNumber] = data.serialNumbers

  const { run: submitMedia } = useSingleRun(async () => {
    const choice = { selectionLimit: MOST_ATTACHMENTS - images.length, withVideos: true }
    // If the customer refuses access to his photos, nothing is chosen.
    const added = await mediaPicker.pick(choice).catch(() => null)
    if (added) {
      setImages((held) => [...held, ...added].slice(0, MOST_ATTACHMENTS))
    }
  })

  return (
    <GoodsForm
      firstStep="Vyplňte reklamační formulář"
      lastStep="Reklamaci vyřídíme a dáme vědět"
      title="Reklamujete"
      product={data.product}
      onProductPress={hasProductPage(data.product) ? () => openProduct(data.product) : undefined}
      note={serialNumber !== undefined && <CopiedNumber label="Sériové číslo:" number={serialNumber} />}
    >
      <View>
        <TextArea
          label="Popište závadu *"
          maxLength={1000}
          text={description}
          onChangeText={setDescription}
          focused={isDescriptionFocused}
          onFocused={() => setIsDescriptionFocused(true)}
          errorVisibleText={errorVisible ? 'Toto pole je povinné.' : undefined}
          containerStyle={styles.description}
        />
        <Selectbox {...select} />
      </View>
      <Button
        status="OUTLINED"
        variant={images.length < MOST_ATTACHMENTS ? ButtonVariant.NORMAL : ButtonVariant.DISABLED}
        IconComponent={IconUpload}
        onPress={() => void submitMedia()}
      >
        Nahrát fotografie nebo video
      </Button>
      {images.length > 0 ? (
        <View style={styles.attachments}>
          {images.map((asset, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same picture can be chosen twice
            <ComplaintAttachment key={`${asset.id} ${index}`} asset={asset} index={index} setImages={setImages} />
          ))}
        </View>
      ) : (
        <Typography center small>
          {ATTACHMENTS_HELP}
        </Typography>
      )}
      <Button variant={variant} enabledSuccessPressed={false} onPress={submitForm}>
        Reklamovat
      </Button>
    </GoodsForm>
  )
}

const ATTACHMENTS_HELP =
  'Přiložené soubory nám pomohou lépe posoudit oprávněnost reklamace a mohou urychlit její průběh. K vyřízení reklamace je vždy nutné donést zboží na pobočku, nebo zaslat poštou. Jako přílohu můžete nahrát maximálně 3 obrázky (JPG, JPEG, PNG), každý o max. velikosti 3 MB nebo 1 video (3GP, MP4, MPV, MOV, AVI, MPEG, WMV) o velikosti 200 MB.'

const styles = StyleSheet.create({
  description: { height: 148 },
  attachments: { flexDirection: 'row', flexWrap: 'wrap', gap: gap.gap12 },
})
