import { Typography } from '@/components/texts/Typography'
import type { Stories } from './registry'

const TEXT = 'Příliš žluťoučký kůň úpěl ďábelské ódy'

export const stories: Stories = {
  sizes: () => (
    <>
      <Typography title>title</Typography>
      <Typography h1>h1</Typography>
      <Typography h2>h2</Typography>
      <Typography header>header</Typography>
      <Typography subtitle>subtitle</Typography>
      <Typography h3>h3</Typography>
      <Typography h4>h4</Typography>
      <Typography caption>caption</Typography>
      <Typography small>small</Typography>
    </>
  ),
  faces: () => (
    <>
      <Typography light>{TEXT}</Typography>
      <Typography regular>{TEXT}</Typography>
      <Typography medium>{TEXT}</Typography>
      <Typography semibold>{TEXT}</Typography>
      <Typography bold>{TEXT}</Typography>
    </>
  ),
  colours: () => (
    <>
      <Typography>text-primary</Typography>
      <Typography link>link</Typography>
      <Typography error>error</Typography>
      <Typography success>success</Typography>
      <Typography warning>warning</Typography>
      <Typography info>info</Typography>
      <Typography gray>gray</Typography>
    </>
  ),
}
