import { type ComponentType, useEffect, useState } from 'react'

type Source<Part> = { loadedPart?: Part; load: () => Promise<Part> }

type LatePartProps<Props> = {
  source: Source<ComponentType<Props>>
  StandIn?: ComponentType<Props>
  props: Props
}

const LatePart = <Props extends object>({ source, StandIn, props }: LatePartProps<Props>) => {
  const [LoadedPart, setLoadedPart] = useState(() => source.loadedPart)
  const [failure, setFailure] = useState<unknown>()

  useEffect(() => {
    source.load().then((part) => setLoadedPart(() => part), setFailure)
  }, [source])

  if (LoadedPart) return <LoadedPart {...props} />
  if (StandIn) return <StandIn {...props} />
  if (failure) throw failure
  return null
}

/**
 * A part whose code is loaded when it is first drawn. Once it is there it is drawn at once: React's own `lazy` would hold
 * it back for a third of a second. When it cannot be loaded, its stand-in stays, or else the boundary around it takes
 * over; drawing the part anew tries again, which `lazy` never does.
 */
export const createLatePart = <Props extends object, Part extends ComponentType<Props>>(
  load: () => Promise<Part & ComponentType<Props>>,
  StandIn?: ComponentType<Props>,
) => {
  let loading: Promise<Part> | undefined

  const source: Source<Part> = {
    load: () => {
      loading ??= load().then(
        (part) => {
          source.loadedPart = part
          return part
        },
        (failure) => {
          loading = undefined
          throw failure
        },
      )
      return loading
    },
  }

  const Loader = (props: Props) => <LatePart source={source} StandIn={StandIn} props={props} />
  return Object.assign(Loader, { load: source.load })
}
