import '../../../../tests/fakeShop'
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native'
import { POPUP } from '@/core/Popup'
import { toast } from '@/platform/dialogs/toast'
import { openFakeShop, pass, setLoggedIn } from '../../../../tests/fakeShop'
import { navigation, openPages } from '../../../../tests/openPages'
import { HeaderRemoveReview } from '../HeaderRemoveReview'
import { AddReviewPage } from './AddReviewPage'
import { ReviewUpdatePage } from './ReviewUpdatePage'

const Nothing = () => null
const RemovedReview = () => <HeaderRemoveReview reviewId="r1" />
const CHECK = 'GET 1.0/user/review/check/p1'
const CREATE = 'POST 1.0/products/p1/review'
const PRODUCT = 'GET 1.2/products/p1'
const REVIEW = 'GET 1.0/review/r1'
const SAVE = 'PUT 1.0/review/r1'

const press = async (name: string) => {
  await userEvent.press(screen.getByRole('button', { name }))
  await pass(100)
}
/** The second press comes before the first one is answered. */
const pressTwice = async (name: string) => {
  const button = screen.getByRole('button', { name })
  await userEvent.press(button)
  await userEvent.press(button)
}
const type = async (label: string, text: string) => {
  await fireEvent.changeText(screen.getByLabelText(label), text)
  await pass(100)
}
const getToasts = () => jest.mocked(toast.show).mock.calls.map(([text]) => text)
const getRoute = () => navigation.getCurrentRoute()?.name
const isSaveEnabled = () => !screen.getByRole('button', { name: 'Uložit recenzi' }).props.accessibilityState?.disabled

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  await setLoggedIn(true)
})
afterEach(() => jest.useRealTimers())

describe('a new review', () => {
  const open = (answers: object) => {
    const shop = openFakeShop<string>({
      [CHECK]: { body: 'ANO' },
      [PRODUCT]: { body: { product: { id: 'p1' } } },
      ...answers,
    })
    const item = { id: 'p1', name: 'Konvice', thumbUrl: 'https://shop.test/1.png' }
    const pages = { RootTabNavigator: Nothing, RootProductDetailAddReview: AddReviewPage, RootSignIn: Nothing }
    return openPages(pages, 'RootProductDetailAddReview', { item }).then(() => shop)
  }

  it.each([
    { answer: { status: 403 }, text: /^Je nám líto, ale hodnocení produktu je vyhrazeno/ },
    { answer: { status: 429 }, text: POPUP.rateLimitingError, isAskedAgain: true },
    { answer: { status: 500 }, text: POPUP.createReviewError, isAskedAgain: true },
    { answer: 'OFFLINE', text: POPUP.networkError, isAskedAgain: true },
  ])('is not begun when the check is answered by $answer', async ({ answer, text, isAskedAgain }) => {
    jest.spyOn(console, 'error').mockImplementation(() => {})
    const answers = { [CHECK]: answer as object }
    await open({ [CHECK]: () => answers[CHECK] })
    expect(screen.getByText(text)).toBeTruthy()
    expect(screen.queryByText('Vaše hodnocení')).toBeNull()

    answers[CHECK] = {}
    if (isAskedAgain) {
      await press('Opakovat')
      expect(screen.getByText('Vaše hodnocení')).toBeTruthy()
    }
  })

  it('goes out once with all that was filled in, after a refusal has left it as it was', async () => {
    let answer: object = { status: 409, body: { message: 'Sprostá slova.' } }
    const shop = await open({ [CREATE]: () => answer })
    expect(isSaveEnabled()).toBe(false)
    await type('Text recenze', '   ')
    expect(isSaveEnabled()).toBe(false)
    await type('Text recenze', ' Slouží. ')
    await type('Klady (volitelné)', 'tichá')
    await type('Zápory (volitelné)', 'těžká')
    await type('Zápory (volitelné)', '')
    await fireEvent.press(screen.getByRole('radio', { name: '2,5 z 5' }))
    expect(screen.getByText('50%')).toBeTruthy()
    await press('Uložit recenzi')
    expect(getToasts()).toEqual([POPUP.createReviewError])
    expect(screen.getByDisplayValue(' Slouží. ')).toBeTruthy()

    answer = { body: { id: 'r1' }, delay: 500 }
    await pressTwice('Uložit recenzi')
    await pass(5000)
    expect(getToasts().at(-1)).toBe(POPUP.newReviewAdd)
    expect(getRoute()).toBe('RootTabNavigator')
    const bodies = shop.calls.flatMap(({ name, body }) => (name === CREATE ? [body] : []))
    const sent = { title: '', pros: ['tichá'], cons: [], content: ' Slouží. ', reviewResultInStars: 2.5 }
    expect(bodies).toEqual([sent, sent])
  })

  it.each([
    { when: 'its answer gets lost, but the shop has it', answer: { status: 502 }, isKept: true },
    { when: 'its answer gets lost, and the shop has nothing', answer: { status: 502 }, isKept: false },
    { when: 'it is accepted without an id, but the shop has it', answer: { body: { ok: true } }, isKept: true },
    { when: 'it is accepted without an id, and the shop has nothing', answer: { body: { ok: true } }, isKept: false },
  ])('counts by what the shop holds when $when', async ({ answer, isKept }) => {
    jest.spyOn(console, 'error').mockImplementation(() => {})
    let currentUserReviewId: string | undefined
    await open({
      [PRODUCT]: () => ({ body: { product: { id: 'p1', currentUserReviewId } } }),
      [CREATE]: () => {
        currentUserReviewId = isKept ? 'r1' : undefined
        return answer
      },
      [REVIEW]: { body: { id: 'r1', content: 'Slouží.' } },
    })
    await type('Text recenze', 'Slouží.')
    await press('Uložit recenzi')
    await pass(5000)
    expect(getToasts()).toEqual([isKept ? POPUP.newReviewAdd : POPUP.createReviewError])
    expect(getRoute()).toBe(isKept ? 'RootTabNavigator' : 'RootProductDetailAddReview')
  })

  it('that arrived without an answer is changed to the words typed since, however many presses that takes', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => {})
    let stored: { content: string } | undefined
    let isBroken = false
    let isSaving = false
    await open({
      [PRODUCT]: () =>
        isBroken ? 'OFFLINE' : { body: { product: { id: 'p1', currentUserReviewId: stored && 'r1' } } },
      [CREATE]: ({ body }: { body: string }) => {
        if (stored) return { status: 403 }
        stored = { id: 'r1', ...JSON.parse(body) }
        isBroken = true
        return 'OFFLINE'
      },
      [REVIEW]: () => ({ body: stored }),
      // This shop drops blanks, and its answer gets lost.
      [SAVE]: ({ body }: { body: string }) => {
        if (isSaving) stored = { ...JSON.parse(body), content: JSON.parse(body).content.trim() }
        return { status: 500 }
      },
    })
    await type('Text recenze', 'Slouží.')
    await press('Uložit recenzi')
    await pass(5000)
    expect(getToasts()).toEqual([POPUP.networkError])

    isBroken = false
    await type('Text recenze', 'Slouží dobře. ')
    await press('Uložit recenzi')
    await pass(5000)
    expect(getToasts().at(-1)).toBe(POPUP.updateReviewError)

    isSaving = true
    await press('Uložit recenzi')
    await pass(5000)
    expect(getToasts().at(-1)).toBe(POPUP.newReviewAdd)
    expect(stored?.content).toBe('Slouží dobře.')
  })

  it('waits while its author, whose session has ended, signs in again', async () => {
    const shop = await open({})
    await type('Text recenze', 'Slouží.')
    await setLoggedIn(false)
    await press('Uložit recenzi')
    expect(getRoute()).toBe('RootSignIn')
    await setLoggedIn(true)
    await act(async () => navigation.goBack())
    expect(screen.getByDisplayValue('Slouží.')).toBeTruthy()
    expect(shop.count(CREATE)).toBe(0)
  })
})

describe('a changed review', () => {
  const STORED = {
    id: 'r1',
    title: 'Dobrá',
    pros: ['tichá'],
    cons: [],
    content: 'Slouží.',
    reviewResultInStars: 4,
    reviewResultInPercent: 80,
    votesPositive: 3,
    product: { id: 'p1', name: 'Konvice' },
  }

  const open = async (answer: object, stored: object = STORED) => {
    const shop = openFakeShop<string>({ [REVIEW]: { body: stored }, [SAVE]: answer })
    const pages = { RootTabNavigator: Nothing, ReviewUpdate: ReviewUpdatePage, RootSignIn: Nothing }
    await openPages(pages, 'ReviewUpdate', { reviewId: 'r1' })
    return shop
  }

  it.each([
    { when: 'the shop agrees', answer: {}, isLeft: false, route: 'RootTabNavigator', text: POPUP.updateReviewSuccess },
    { when: 'its page was left', answer: {}, isLeft: true, route: 'RootSignIn', text: POPUP.updateReviewSuccess },
    {
      when: 'the shop refuses',
      answer: { status: 500 },
      isLeft: false,
      route: 'ReviewUpdate',
      text: POPUP.updateReviewError,
    },
  ])('is sent once as a whole when $when', async ({ answer, isLeft, route, text }) => {
    jest.spyOn(console, 'error').mockImplementation(() => {})
    const shop = await open({ ...answer, delay: 1000 })
    expect(isSaveEnabled()).toBe(false)
    await type('Text recenze', 'Už neslouží.')
    await pressTwice('Uložit recenzi')
    if (isLeft) {
      await act(async () => navigation.navigate('RootSignIn'))
    }
    await pass(4000)

    expect(shop.calls.filter(({ name }) => name === SAVE)).toEqual([
      { name: SAVE, body: { ...STORED, content: 'Už neslouží.' } },
    ])
    expect(getRoute()).toBe(route)
    expect(getToasts()).toEqual([text])
  })

  it('goes out whole although the shop leaves out what its author has not filled in', async () => {
    const shop = await open({}, { ...STORED, title: undefined, pros: null })
    await type('Text recenze', 'Už neslouží.')
    await press('Uložit recenzi')
    expect(shop.calls.find(({ name }) => name === SAVE)?.body).toEqual({
      ...STORED,
      title: '',
      pros: [],
      content: 'Už neslouží.',
    })
  })

  it('can be taken back when nobody knows whether it has arrived', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => {})
    await open({})
    await type('Text recenze', 'Už neslouží.')
    const lost = openFakeShop<string>({
      [REVIEW]: (): 'OFFLINE' | object => (lost.count(SAVE) > 0 ? 'OFFLINE' : { body: STORED }),
      [SAVE]: 'OFFLINE',
    })
    await press('Uložit recenzi')
    await type('Text recenze', STORED.content)
    const shop = openFakeShop<string>({ [REVIEW]: { body: { ...STORED, content: 'Už neslouží.' } }, [SAVE]: {} })
    await press('Uložit recenzi')
    expect(shop.calls.find(({ name }) => name === SAVE)?.body).toEqual(STORED)
  })

  it('is what the next change starts from, also when it cannot be read again', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => {})
    let isBroken = false
    openFakeShop<string>({
      [REVIEW]: () => (isBroken ? { status: 500 } : { body: STORED }),
      [SAVE]: () => {
        isBroken = true
        return {}
      },
    })
    await openPages({ RootTabNavigator: Nothing, ReviewUpdate: ReviewUpdatePage }, 'ReviewUpdate', {
      reviewId: 'r1',
    })
    await type('Text recenze', 'Už neslouží.')
    await press('Uložit recenzi')
    await pass(1000)
    expect(getRoute()).toBe('RootTabNavigator')

    await act(async () => navigation.navigate('ReviewUpdate', { reviewId: 'r1' }))
    await pass(1000)
    expect(screen.getByDisplayValue('Už neslouží.')).toBeTruthy()
  })

  it('starts from what was changed elsewhere since the page was last open', async () => {
    let content = STORED.content
    openFakeShop<string>({ [REVIEW]: () => ({ body: { ...STORED, content }, delay: 500 }) })
    await openPages({ RootTabNavigator: Nothing, ReviewUpdate: ReviewUpdatePage }, 'ReviewUpdate', {
      reviewId: 'r1',
    })
    await pass(1000)
    await act(async () => navigation.goBack())
    await pass(120_000)
    content = 'Z webu.'
    await act(async () => navigation.navigate('ReviewUpdate', { reviewId: 'r1' }))
    await pass(1000)
    expect(screen.getByDisplayValue('Z webu.')).toBeTruthy()
  })
})

it('a removed review is called removed although the answer gets lost', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  let isThere = true
  openFakeShop<string>({
    [REVIEW]: () => (isThere ? { body: { id: 'r1' } } : { status: 404 }),
    'DELETE 1.0/review/r1': () => {
      isThere = false
      return { status: 502 }
    },
  })
  await openPages({ Reviews: Nothing, ReviewUpdate: RemovedReview }, 'ReviewUpdate', { reviewId: 'r1' })
  await press('Smazat recenzi')
  await press('Smazat')
  await pass(5000)
  expect(getToasts()).toEqual([])
  expect(getRoute()).toBe('Reviews')
})
