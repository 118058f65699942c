import { NavigationContext } from '@react-navigation/native'
import { Component, type PropsWithChildren, type ReactNode, useContext, useEffect, useState } from 'react'
import { type Middleware, SWRConfig } from 'swr'
import { dropReads, revalidateReads } from '@/api/readCache'
import { isArray } from '@/core/lists'
import { log } from '@/core/log'
import { isFunction } from '@/core/presence'
import { onScreenReturn } from '@/data/reading/screenPresence'
import { Button } from '../buttons/Button'
import { ErrorComponent } from './ErrorComponent'
import { TRY_AGAIN } from './pageErrors'
import { Template } from './Template'

type BoundaryProps = PropsWithChildren<{
  name: string
  renderFailure?: (retry: () => void) => ReactNode
  /** Asks the shop anew for what the children read. */
  readAgain?: () => void
}>

class Boundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false }
  private isReported = false

  static getDerivedStateFromError() {
    return { hasFailed: true }
  }

  override componentDidCatch(failure: Error) {
    // A part whose page is drawn often would report itself as often.
    if (!this.isReported) {
      this.isReported = true
      void log.error(`Could not draw ${this.props.name}`, failure)
    }
  }

  override componentDidUpdate({ children }: BoundaryProps) {
    if (this.state.hasFailed && children !== this.props.children) {
      this.setState({ hasFailed: false })
    }
  }

  override componentWillUnmount() {
    // Drop the answer, or the next page fails on it again: a broken part never asks for a new one.
    if (this.state.hasFailed) {
      this.props.readAgain?.()
    }
  }

  private retry = () => {
    this.props.readAgain?.()
    this.setState({ hasFailed: false })
  }

  override render() {
    const { renderFailure, children } = this.props
    return this.state.hasFailed ? renderFailure?.(this.retry) : children
  }
}

/** Leaves out a record that cannot be drawn, so that the others of its list stay. */
export const RecordBoundary = ({ children }: PropsWithChildren) => <Boundary name="a record">{children}</Boundary>

/** Notes which answers the parts below read. One that cannot be drawn has to leave the cache. */
const createReadNotes = () => {
  const urls = new Set<string>()
  const isNoted = (url: string) => urls.has(url)
  const note: Middleware = (useRead) => (key, fetcher, config) => {
    // An endless list gives the keys of its pages by a function.
    const given: unknown = isFunction(key) ? Reflect.apply(key, undefined, [0, null]) : key
    urls.add(String(isArray(given) ? given[0] : given))
    return useRead(key, fetcher, config)
  }
  const readAgain = () => {
    dropReads(isNoted)
    void revalidateReads(isNoted)
  }
  return { settings: { use: [note] }, readAgain }
}

type ReadingBoundaryProps = Omit<BoundaryProps, 'readAgain'>

const ReadingBoundary = (props: ReadingBoundaryProps) => {
  const [{ settings, readAgain }] = useState(createReadNotes)

  return (
    <SWRConfig value={settings}>
      <Boundary {...props} readAgain={readAgain} />
    </SWRConfig>
  )
}

const RetryOnReturn = ({ retry }: { retry: () => void }) => {
  const navigation = useContext(NavigationContext)
  useEffect(() => onScreenReturn(navigation, retry), [navigation, retry])
  return null
}

/** Draws nothing in place of a part that cannot be drawn, until its screen is looked at again. */
export const PartBoundary = ({ name, children }: PropsWithChildren<{ name: string }>) => (
  <ReadingBoundary name={name} renderFailure={(retry) => <RetryOnReturn retry={retry} />}>
    {children}
  </ReadingBoundary>
)

/** Shows the error page in place of a page that cannot be drawn. */
export const PageBoundary = ({ children }: PropsWithChildren) => (
  <ReadingBoundary
    name="a page"
    renderFailure={(retry) => (
      <Template scrollable={false}>
        <ErrorComponent>
          <Button onPress={retry}>{TRY_AGAIN}</Button>
        </ErrorComponent>
      </Template>
    )}
  >
    {children}
  </ReadingBoundary>
)
