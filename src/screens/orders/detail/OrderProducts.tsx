import { getRecords } from '@/api/getRecords'
import type { OrderRecord } from '@/api/records/order'
import { Typography } from '@/components/texts/Typography'
import { createLastPieceChecker, getPriceInfoFromOrderRow } from '@/shop/order/moneyInfo'
import { ProductInfo } from '@/shop/order/ProductInfo'

export const OrderProducts = ({ order }: { order: OrderRecord }) => {
  const { canceled, currencySymbol } = order
  const rows = getRecords(order.orderRows).filter(({ product, transport }) => product && !transport)
  const isLastPiece = createLastPieceChecker(rows)

  return (
    <>
      <Typography bold role="heading">
        Objednávka:
      </Typography>
      {rows.map((row, index) => (
        <ProductInfo
          // biome-ignore lint/suspicious/noArrayIndexKey: the same service can belong to several products
          key={`${row.product.id} ${index}`}
          item={{ product: row.product, count: row.quantity, stockItemAssemblyId: row.stockItemAssemblyId }}
          canceled={canceled || row.quantity === 0}
          currencySymbol={currencySymbol}
          moneyInfo={getPriceInfoFromOrderRow(row, currencySymbol)}
          isLastPieceOfSingleProduct={isLastPiece(index)}
        />
      ))}
    </>
  )
}
