import { useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { getRecords } from '@/api/getRecords'
import type { TransportAvailability } from '@/api/records/productDetail'
import { Pressable } from '@/components/buttons/Pressable'
import { Spacer } from '@/components/layout/Spacer'
import { ListItem } from '@/components/lists/ListItem'
import { BlueBox } from '@/components/notices/boxes'
import { PageContainer } from '@/components/page/PageContainer'
import { Typography } from '@/components/texts/Typography'
import type { ScreenProps } from '@/navigation/routes'
import { useProductsAvailabilityData } from '@/shop/product/productData'
import { sizes } from '@/theme/tokens'
import { useColors } from '@/theme/useColors'

const SHORTENED_COUNT = 5

export const ProductDetailAvailabilityPage = ({ route }: ScreenProps<'RootProductDetailAvailability'>) => {
  const availability = useProductsAvailabilityData(route.params.productId)
  const [isShorten, setIsShorten] = useState(true)
  const list = useRef<ScrollViewInstance>(null)
  const personalTakings = getRecords(availability.data?.personalTakings)
  const other = getRecords(availability.data?.other)

  const toggleContentSize = () => {
    setIsShorten(!isShorten)
    if (!isShorten) {
      list.current?.scrollTo({ y: 0 })
    }
  }

  return (
    <PageContainer swr={availability} fullscreen scrollable={false}>
      <ScrollView ref={list} contentContainerStyle={styles.content}>
        {personalTakings.length > 0 && (
          <PersonalDelivery
            isShorten={isShorten}
            personalTakings={personalTakings}
            toggleContentSize={toggleContentSize}
          />
        )}
        {other.length > 0 && <OtherDelivery other={other} />}
      </ScrollView>
    </PageContainer>
  )
}

type PersonalDeliveryProps = {
  isShorten: boolean
  personalTakings: TransportAvailability[]
  toggleContentSize: () => void
}

const PersonalDelivery = ({ isShorten, personalTakings, toggleContentSize }: PersonalDeliveryProps) => (
  <>
    <Heading title="Osobní odběr" />
    <TransportList transports={isShorten ? personalTakings.slice(0, SHORTENED_COUNT) : personalTakings} />
    <Pressable role="button" aria-expanded={!isShorten} hitSlop={10} onPress={toggleContentSize} style={styles.toggle}>
      <Typography h3 color={useColors()['text-price-history-inactive']}>
        {isShorten ? 'Rozbalit vše' : 'Sbalit'}
      </Typography>
    </Pressable>
    <BlueBox text="Jakmile bude objednané zboží nachystáno k odběru, oznámíme vám to SMS zprávou, případně emailem." />
  </>
)

const OtherDelivery = ({ other }: { other: TransportAvailability[] }) => (
  <>
    <Heading title="Přepravní služby" />
    <TransportList transports={other} />
    <BlueBox text="Termíny dodání jsou platné, pokud zboží objednáte nyní." />
    <Spacer />
  </>
)

const Heading = ({ title }: { title: string }) => (
  <ListItem bottomBorder withLeftMargin={false}>
    <Typography bold size={15} role="heading">
      {title}
    </Typography>
  </ListItem>
)

const TransportList = ({ transports }: { transports: TransportAvailability[] }) =>
  transports.map((transport) => <TransportListItem key={transport.transportName} {...transport} />)

const TransportListItem = ({ availability, transportName }: TransportAvailability) => (
  <ListItem bottomBorder withLeftMargin={false} withVerticalPadding>
    <View style={styles.texts}>
      <Typography size={15} numberOfLines={2}>
        {transportName}
      </Typography>
      <Typography size={13} numberOfLines={2}>
        {availability?.includes('zjistit') ? 'zjišťujeme' : availability}
      </Typography>
    </View>
  </ListItem>
)

const styles = StyleSheet.create({
  content: { paddingHorizontal: sizes.screenHorizontalPadding },
  texts: { flex: 1 },
  toggle: { alignSelf: 'flex-start', marginTop: 15, marginBottom: 10 },
})
