import { PlainText } from '@/platform/views/plain'
import { useTileStyles } from './tileStyles'

type TileNameProps = { name: string; lines?: number; color?: string }

/** A product's name in the middle of its tile. */
export const TileName = ({ name, lines = 2, color }: TileNameProps) => {
  const { cardName } = useTileStyles()
  return (
    <PlainText
      isCentered
      numberOfLines={lines}
      style={color ? [cardName, { color }] : cardName}
      testID="testIDProductItemName"
    >
      {name}
    </PlainText>
  )
}
