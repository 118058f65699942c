import { getRecords } from '@/api/getRecords'
import { Empty } from '@/components/notices/Empty'
import { PageContainer } from '@/components/page/PageContainer'
import { useAddressData } from '@/data/AddressProvider'
import type { ScreenProps } from '@/navigation/routes'
import { DeliveryAddressContent } from './DeliveryAddressContent'

export const DeliveryAddressPage = ({ navigation }: ScreenProps<'DeliveryAddress'>) => {
  const addresses = useAddressData()
  const items = getRecords(addresses.data?.items)

  return (
    <PageContainer swr={addresses} isForCustomers fullscreen padding={items.length > 0} scrollable={items.length > 0}>
      {items.length > 0 ? (
        <DeliveryAddressContent addresses={items} />
      ) : (
        <Empty
          title="Zde můžete vytvořit novou adresu"
          subtitle="Nemáte žádnou další dodací adresu, pro Vaše objednávky se používá adresa fakturační."
          action={{ title: 'Přidat adresu', onPress: () => navigation.navigate('AddDeliveryAddress') }}
        />
      )}
    </PageContainer>
  )
}
