import { getSession } from './clientSession'

/** Staff may type anything. A browser would complete what names no host with that of the page. */
const WITH_HOST = /^https?:\/\/[^/]+\//i

/**
 * A call can stand in line while staff change the environment: the new shop must not hear of it, nor the old one see the new
 * session.
 */
export const isForThisShop = (url: string) => {
  const environmentUrl = getSession().getEnvironmentUrl()
  return WITH_HOST.test(environmentUrl) && url.startsWith(environmentUrl)
}

const abandoning = new Set<() => void>()

/** For all calls under way when staff leave their shop: nobody waits for it any more, and its late answers are none. */
export const abandonCalls = () => {
  for (const abandon of abandoning) abandon()
}

export const untilAbandoned = <Answer>(call: Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    const abandon = () => reject(new Error('The shop was left'))
    abandoning.add(abandon)
    void call.then(resolve, reject).finally(() => abandoning.delete(abandon))
  })
