import { Element, isDomElement, isDomText, type TRenderEngine } from '@native-html/render'

/** Blocks in one piece. More would keep a slow phone busy, fewer would lay the page out too often. */
const BLOCKS = 24

/** Elements without a look of their own: a text can be cut inside them. */
const FRAME = /^(body|div|section|article|main)$/

/** A text that draws nothing. A no-break space does: it makes a line of its own. */
const BLANK = /^[ \t\r\n]*$/

/**
 * Cuts a text into pieces that look the same when they are drawn below one another. A list, a table and a frame with a
 * style of its own stay whole.
 */
export const cutText = (engine: TRenderEngine, html: string, hasStyles = true) => {
  const models = engine.getHTMLElementsModels()
  const blocks: Element[] = []

  const take = ({ children }: Pick<Element, 'children'>) => {
    let words: Element | undefined
    for (const node of children) {
      if (isDomElement(node) && models[node.name]?.isTranslatableBlock()) {
        words = undefined
        if (FRAME.test(node.name) && !(hasStyles && node.attribs.style)) take(node)
        else blocks.push(node)
      } else if (words) {
        words.children.push(node)
      } else if (!isDomText(node) || !BLANK.test(node.data)) {
        words = new Element('div', {}, [node])
        blocks.push(words)
      }
    }
  }
  take(engine.parseDocument(html))

  const pieces: Element[] = []
  while (blocks.length > 0) pieces.push(new Element('html', {}, blocks.splice(0, BLOCKS)))
  return pieces
}
