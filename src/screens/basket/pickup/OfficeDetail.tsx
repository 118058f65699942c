import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { Shop } from '@/api/records/shop'
import { Button, getVariant } from '@/components/buttons/Button'
import { InnerListItem } from '@/components/lists/InnerListItem'
import { ListItem } from '@/components/lists/ListItem'
import { Timeline } from '@/components/lists/Timeline'
import { Typography } from '@/components/texts/Typography'
import { openNavigation, openURL } from '@/core/links'
import { isFulfilledArray } from '@/core/lists'
import { removeWhiteSpace } from '@/core/texts'
import { OpenHourChanges, OpeningHours } from '@/shop/pickup/OpeningHours'
import { ShopMap } from '@/shop/pickup/ShopMap'
import { usePickupPointInfo } from '@/state/delivery/pickupPointHooks'
import { gap, sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'
import { getOfficeSvgIcon } from './networkIcons'
import { Photos } from './Photos'

type OfficeDetailProps = {
  shop: Shop
  /** The place can be chosen for pickup here. */
  isShowSelection: boolean
  onPickupHerePress: () => void
}

const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.block}>
    <Typography h3 bold role="heading" marginBottom={gap.gap8}>
      {title}
    </Typography>
    {children}
  </View>
)

const PickHereButton = ({ id, onPress }: { id: string; onPress: () => void }) => {
  const point = usePickupPointInfo(id)
  const isAvailable = !!point && !point.temporarilyClosed && !point.unavailable
  return (
    <Button variant={getVariant(false, !isAvailable)} onPress={onPress} style={styles.pick}>
      Vyzvednout zde
    </Button>
  )
}

const Contacts = ({ managerEmail, email, phone }: Pick<Shop, 'managerEmail' | 'email' | 'phone'>) => {
  const linkColor = useColors()['text-link']
  return (
    <Block title="Kontakty">
      {!!managerEmail && (
        <View style={styles.contact}>
          <Timeline title="Vedoucí" content={managerEmail} />
        </View>
      )}
      {!!email && (
        <Timeline
          title="E-mail"
          content={email}
          colorRight={linkColor}
          onRightPress={() => openURL(`mailto:${email}`)}
        />
      )}
      {!!phone && (
        <Timeline
          title="Telefon"
          content={phone}
          colorRight={linkColor}
          onRightPress={() => openURL(`tel:${removeWhiteSpace(phone)}`)}
        />
      )}
    </Block>
  )
}

export const OfficeDetail = ({ shop, isShowSelection, onPickupHerePress }: OfficeDetailProps) => {
  const { id, name, street, zip, city, latitude, longitude, description, photos, detailPhotos } = shop
  const openHours = getRecords(shop.openHours)
  const openHourChanges = getRecords(shop.openHourChanges)
  const services = getRecords(shop.services)
  const town = [zip, city].filter(Boolean).join(' ')

  return (
    <>
      <View style={styles.inset}>
        <ListItem SvgComponent={getOfficeSvgIcon(shop)} withLeftMargin={false}>
          <InnerListItem title={name} subtitle={[street, town].filter(Boolean).join(', ')} selectable />
        </ListItem>
        {isShowSelection && <PickHereButton id={id} onPress={onPickupHerePress} />}
      </View>
      <ShopMap shop={shop} showAddressBox={false} onPressAction="navigate" />
      <View style={styles.inset}>
        {!isShowSelection && <Button onPress={() => openNavigation(latitude, longitude, name)}>Navigovat</Button>}
        {!!description && (
          <Typography caption marginVertical={gap.gap12}>
            {description}
          </Typography>
        )}
      </View>
      {openHourChanges.length > 0 && <OpenHourChanges hours={openHourChanges} />}
      <View style={styles.inset}>
        {openHours.length > 0 && <OpeningHours hours={openHours} style={styles.block} />}
        <Contacts {...shop} />
        {services.length > 0 && (
          <Block title="Služby pro zákazníka">
            {services.map((service) => (
              <Typography key={service.name} h4 style={styles.service}>
                {service.name}
              </Typography>
            ))}
          </Block>
        )}
        {isFulfilledArray(photos) && (
          <Block title="Jak to u nás vypadá">
            <Photos photos={photos} detailPhotos={detailPhotos} />
          </Block>
        )}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  inset: { paddingHorizontal: sizes.screenHorizontalPadding },
  pick: { marginVertical: gap.gap12 },
  block: { marginTop: gap.gap16 },
  // As high as the contacts that can be pressed.
  contact: { minHeight: 44, justifyContent: 'center' },
  service: { paddingVertical: gap.gap2 },
})
