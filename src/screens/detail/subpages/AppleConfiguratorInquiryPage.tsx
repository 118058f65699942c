import { zodResolver } from '@hookform/resolvers/zod'
import { useState } from 'react'
import { useForm } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import type { ConfigurationGroup } from '@/api/records/productDetail'
import { Button } from '@/components/buttons/Button'
import { Pressable } from '@/components/buttons/Pressable'
import { FormTextInput, useFormFields } from '@/components/forms/formFields'
import { getSendButtonVariantAndText } from '@/components/forms/submitting'
import { Template } from '@/components/page/Template'
import { Typography } from '@/components/texts/Typography'
import { Popup } from '@/core/Popup'
import { PromiseStatus } from '@/core/results'
import { useSingleRun } from '@/core/useSingleRun'
import { useUserData } from '@/data/userData'
import type { ScreenProps } from '@/navigation/routes'
import { ProductPicture } from '@/shop/product/ProductPicture'
import { gap } from '@/theme/tokens'
import { CreateAppleConfigurationFormSchema, type InquiryContact, sendAssemblyRequest } from './configuratorInquiry'

export const AppleConfiguratorInquiryPage = ({ route, navigation }: ScreenProps<'RootAppleConfiguratorInquiry'>) => {
  const { id, uri, productName, configuration } = route.params
  const { email, telephone } = useUserData().data ?? {}
  const [isSent, setIsSent] = useState(false)

  const send = async (contact: InquiryContact) => {
    const result = await sendAssemblyRequest(id, contact, configuration)
    if (result.status === PromiseStatus.SUCCESS) {
      setIsSent(true)
      return
    }
    Popup.show(result.error, 'LONG')
    if (navigation.isFocused()) {
      navigation.goBack()
    }
  }

  return (
    <Template fullscreen padding>
      {isSent ? (
        <FinishedAppleConfigurator uri={uri} productName={productName} onBackPress={navigation.goBack} />
      ) : (
        <AppleConfiguratorForm
          uri={uri}
          productName={productName}
          configuration={configuration}
          initialPropValues={email && telephone ? { email, phone: telephone } : { email: '', phone: '' }}
          onSubmit={send}
        />
      )}
    </Template>
  )
}

type ProductProps = { uri?: string; productName: string }

type FormProps = ProductProps & {
  configuration: ConfigurationGroup[]
  initialPropValues: InquiryContact
  onSubmit: (contact: InquiryContact) => Promise<void>
}

export const AppleConfiguratorForm = ({ uri, productName, configuration, initialPropValues, onSubmit }: FormProps) => {
  const form = useForm({
    defaultValues: initialPropValues,
    resolver: zodResolver(CreateAppleConfigurationFormSchema),
  })
  const fields = useFormFields(form)
  const { run: send, isRunning } = useSingleRun(form.handleSubmit(onSubmit))
  const [variant] = getSendButtonVariantAndText(false, isRunning)

  return (
    <>
      <View style={styles.product}>
        <ProductPicture uri={uri} width={73} height={47} />
        <Typography style={styles.name}>{productName}</Typography>
      </View>
      <Typography semibold marginTop={gap.gap16} marginBottom={gap.gap8} role="heading">
        Vaše konfigurace
      </Typography>
      {configuration.map(({ name, groupProducts }) => (
        <Typography key={name} height={24}>
          {name}:{' '}
          {groupProducts
            .filter(({ selected }) => selected)
            .map((option) => option.name)
            .join(', ')}
        </Typography>
      ))}
      <Typography semibold marginTop={gap.gap16} marginBottom={gap.gap12} role="heading">
        Kontakt
      </Typography>
      <FormTextInput fields={fields} name="email" label="E-mail" keyboardType="email-address" autoComplete="email" />
      <FormTextInput
        fields={fields}
        name="phone"
        label="Telefon"
        keyboardType="phone-pad"
        autoComplete="tel"
        isErrorLate
        style={styles.phone}
      />
      <View style={styles.space} />
      <Button onPress={send} variant={variant} style={styles.send}>
        Odeslat poptávku
      </Button>
    </>
  )
}

export const FinishedAppleConfigurator = ({
  uri,
  productName,
  onBackPress,
}: ProductProps & { onBackPress: () => void }) => (
  <>
    <Pressable role="button" onPress={onBackPress} style={styles.product}>
      <ProductPicture uri={uri} width={73} height={47} />
      <Typography link style={styles.name}>
        {productName}
      </Typography>
    </Pressable>
    <Typography semibold marginTop={gap.gap16} role="heading">
      Děkujeme za důvěru!
    </Typography>
    <Typography height={24} marginTop={gap.gap8}>
      Poptávka individuální konfigurace byla v pořádku odeslána.
    </Typography>
    <Typography height={24} marginTop={gap.gap24}>
      Nejpozději následující pracovní den vás kontaktujeme s cenovou nabídkou.
    </Typography>
    <View style={styles.space} />
    <Button onPress={onBackPress} style={styles.back}>
      Zpět na detail produktu
    </Button>
  </>
)

const styles = StyleSheet.create({
  product: { flexDirection: 'row', alignItems: 'center', marginTop: gap.gap20 },
  name: { flex: 1, marginLeft: gap.gap16 },
  phone: { marginTop: gap.gap4 },
  space: { flexGrow: 1 },
  send: { marginTop: gap.gap16 },
  back: { marginTop: gap.gap24, marginBottom: gap.gap40 },
})
