import { type ComponentProps, useState } from 'react'
import { ScrollView, View } from 'react-native'
import type { UserProductList } from '@/api/records/userList'
import type { WatchDogItem } from '@/api/records/watchdog'
import { useModal } from '@/components/notices/Modal'
import { Template } from '@/components/page/Template'
import { objectKeysToArray } from '@/core/lists'
import { Popup } from '@/core/Popup'
import { noop, sleep } from '@/core/presence'
import { fakeApiCall, SuccessEmptyResult } from '@/core/results'
import { TimeUtils } from '@/core/TimeUtils'
import { BUILD_SETTINGS } from '@/platform/system/settings'
import { NextAddressForm } from '@/screens/basket/address/NextAddressForm'
import { TemporaryAddressForm } from '@/screens/basket/address/TemporaryAddressForm'
import { MyRyxAuthorizedPage } from '@/screens/profile/account/MyRyxAuthorizedPage'
import { MyRyxUnauthorizedPage } from '@/screens/profile/account/MyRyxUnauthorizedPage'
import {
  infoItems,
  type MenuActions,
  myRyxContentItems,
  myRyxMenuItems,
  myRyxMyPurchasesItems,
  myRyxPrivacyItems,
  myRyxSettingsItems,
} from '@/screens/profile/account/menus/accountMenus'
import { MyRyxContentPage } from '@/screens/profile/account/menus/MyRyxContentPage'
import { MyRyxMyPurchasesPage } from '@/screens/profile/account/menus/MyRyxMyPurchasesPage'
import { MyRyxPrivacyPage } from '@/screens/profile/account/menus/MyRyxPrivacyPage'
import { MyRyxSettingsPage } from '@/screens/profile/account/menus/MyRyxSettingsPage'
import { MarketingCommunication } from '@/screens/profile/account/settings/MarketingCommunication'
import { RyxClubSettings } from '@/screens/profile/account/settings/RyxClubSettings'
import { BillingAddressForm } from '@/screens/profile/addresses/BillingAddressForm'
import { DeliveryAddressForm, defaultDeliveryAddressValues } from '@/screens/profile/addresses/DeliveryAddressForm'
import { ProductTileComparison } from '@/screens/profile/comparison/ProductTileComparison'
import { UserProductListItem } from '@/screens/profile/lists/UserProductListItem'
import { AppleButton, FacebookButton, GoogleButton, MojeIdButton } from '@/screens/profile/signIn/outsideButtons'
import { SignInForm } from '@/screens/profile/signIn/SignInForm'
import { SignUpButton } from '@/screens/profile/signIn/SignUpButton'
import { SignUpForm } from '@/screens/profile/signIn/SignUpForm'
import { WatchDog } from '@/screens/profile/watchdogs/WatchDog'
import { AddProductsTo } from './account/AddProductsTo'
import { BenefitsRyxClub } from './account/BenefitsRyxClub'
import { HeaderRyxClub } from './account/HeaderRyxClub'
import { CatalogueCenterView, CatalogueScrollView, CatalogueView, stretched } from './frames'
import { FakeProduct } from './records'
import type { StoryGroup } from './registry'

const FakeWatchDogItem: WatchDogItem = {
  availability: 'STOCK',
  created: Date.UTC(2021, 9, 4, 9, 30),
  expired: Date.UTC(2022, 3, 4, 21, 59, 59),
  id: 'hlidanicenyabcdefghijkl001',
  lastPrice: 149,
  note: '',
  priceComparison: 79,
  product: FakeProduct,
  type: 'AVAILABILITY_STOCK',
  watcherPeriod: 'ONE_TIME',
}

const LIST = { title: 'Herní koutek', commentary: 'Na zimní večery' }
const LISTS: UserProductList[] = [
  { ...LIST, id: '1', visibility: 'PRIVATE', productsCount: 3 },
  { ...LIST, id: '2', visibility: 'PUBLIC' },
  { ...LIST, id: '3', visibility: 'HIDDEN' },
  { ...LIST, id: '4', visibility: 'PUBLIC', commentary: undefined },
]

const BILLING = {
  city: 'Horní Dolní',
  street: 'Dlouhá 12',
  email: 'jana@example.com',
  firstName: 'Jana',
  lastName: 'Nováková',
  telephone: '601 234 567',
  zipCode: '123 45',
}

const ClubSettings = () => {
  const [isMember, setIsMember] = useState(true)
  const [isInformed, setIsInformed] = useState(true)
  const setBoth = (isOn: boolean) => {
    setIsMember(isOn)
    setIsInformed(isOn)
  }
  return (
    <RyxClubSettings
      ryxClubMemberChecked={isMember}
      toggleRyxClubMemberCheck={setBoth}
      sendRyxClubInfoChecked={isInformed}
      toggleSendRyxClubInfoCheck={() => setIsInformed(!isInformed)}
    />
  )
}

const Consents = () => {
  const [consents, setConsents] = useState({ email: true, sms: false, questionnaires: true, magazine: true })
  const flip = (name: keyof typeof consents) => () => setConsents({ ...consents, [name]: !consents[name] })
  return (
    <MarketingCommunication
      userEmail={BILLING.email}
      userTelephone={BILLING.telephone}
      emailChecked={consents.email}
      smsOffersChecked={consents.sms}
      questionnairesChecked={consents.questionnaires}
      plimMagazineChecked={consents.magazine}
      toggleEmailCheck={flip('email')}
      toggleSmsOffersCheck={flip('sms')}
      toggleQuestionnairesCheck={flip('questionnaires')}
      togglePlimMagazineCheck={flip('magazine')}
    />
  )
}

const AddProducts = () => {
  const dialog = useModal(true)
  return <AddProductsTo isVisible={dialog.isVisible} close={dialog.close} addToList={fakeApiCall} />
}

const showSent = async () => Popup.show('Form submitted')

const SignUp = () => {
  const submit = async () => {
    Popup.show('Form submitted')
    return SuccessEmptyResult
  }
  return <SignUpForm onSubmit={submit} onSubmitDuplicateMail={submit} duplicateMail={useModal()} toLoginPage={noop} />
}

const ClubHeader = ({ isLoggedIn }: { isLoggedIn: boolean }) => (
  <HeaderRyxClub
    numberOfPoints={100}
    isLoggedIn={isLoggedIn}
    onRegistrationPress={() => Popup.show('Registration pressed.')}
  />
)

/** A press on a row shows its key. */
const createActions = <Key extends string>(rows: Record<Key, unknown>, text: string) =>
  Object.fromEntries(
    objectKeysToArray(rows).map((key) => [key, { onPress: () => Popup.show(`${text} ${key}`) }]),
  ) as MenuActions<Key>

const INFO_ACTIONS = createActions(infoItems, 'Clicked info item')
const CONTENT_ACTIONS = createActions(myRyxContentItems, 'Clicked content item')

const Customer = (props: Partial<ComponentProps<typeof MyRyxAuthorizedPage>>) => (
  <ScrollView>
    <MyRyxAuthorizedPage
      ryxItems={createActions(myRyxMenuItems, 'Clicked menu item')}
      infoItems={INFO_ACTIONS}
      onLogoutPress={() => Popup.show('Clicked on logout')}
      userName="Jana Nováková"
      email={BILLING.email}
      {...props}
    />
  </ScrollView>
)

export const accountStories: StoryGroup[] = [
  { title: 'RyxClubSettings', frame: CatalogueView, stories: { default: ClubSettings } },
  { title: 'MarketingCommunication', frame: CatalogueView, stories: { default: Consents } },
  {
    title: 'ProductTileComparison',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <Template>
          <ProductTileComparison
            product={FakeProduct}
            variant="NORMAL"
            onPress={noop}
            remove={() => Popup.show('Clicked.')}
            onAddPress={() => Popup.show('Clicked.')}
          />
        </Template>
      ),
    },
  },
  {
    title: 'SignInForm',
    frame: CatalogueView,
    stories: {
      default: () => (
        <SignInForm
          onSubmit={async ({ username }) => {
            Popup.show(`Received values: ${JSON.stringify({ username })}`)
            await sleep(5 * TimeUtils.second)
            return SuccessEmptyResult
          }}
        />
      ),
      error: () => (
        <SignInForm
          initialValues={{ username: 'Click on login to see the error', password: 'heslo' }}
          onSubmit={async () => ({ ok: false, error: 'Přihlášení se nezdařilo. Zkontrolujte svoje údaje.' })}
        />
      ),
    },
  },
  { title: 'UserProductLists', frame: CatalogueCenterView, stories: { AddProductTo: AddProducts } },
  {
    title: 'UserProductLists',
    frame: CatalogueCenterView,
    style: stretched,
    stories: {
      UserProductListItem: () => (
        <View>
          {LISTS.map((list, index) => (
            <UserProductListItem
              key={list.id}
              list={list}
              onListPress={noop}
              withBorderBottom={index < LISTS.length - 1}
            />
          ))}
        </View>
      ),
    },
  },
  {
    title: 'AppleButton',
    frame: CatalogueCenterView,
    stories: { default: () => <AppleButton title="Apple button" />, 'with default title': () => <AppleButton /> },
  },
  {
    title: 'FacebookButton',
    frame: CatalogueCenterView,
    stories: {
      default: () => <FacebookButton title="facebook button" />,
      'with default title': () => <FacebookButton />,
    },
  },
  {
    title: 'GoogleButton',
    frame: CatalogueCenterView,
    stories: { default: () => <GoogleButton title="google button" />, 'with default title': () => <GoogleButton /> },
  },
  {
    title: 'MojeIdButton',
    frame: CatalogueCenterView,
    stories: {
      default: () => (
        <MojeIdButton
          loginExternal={async () => {
            Popup.show('Login pressed')
            return SuccessEmptyResult
          }}
        />
      ),
    },
  },
  {
    title: 'SignUpButton',
    frame: CatalogueCenterView,
    stories: { default: () => <SignUpButton onPress={() => Popup.show('Click on button')} /> },
  },
  {
    title: 'WatchDog',
    frame: CatalogueView,
    stories: { default: () => <WatchDog item={FakeWatchDogItem} remove={noop} /> },
  },
  {
    title: 'AddressPages',
    frame: CatalogueScrollView,
    stories: {
      'billing address form': () => <BillingAddressForm initialValues={BILLING} onSubmit={showSent} />,
      'delivery address form': () => (
        <DeliveryAddressForm subject="story" start={{ empty: defaultDeliveryAddressValues }} onSubmit={showSent} />
      ),
      'next user form': () => <NextAddressForm onSubmit={showSent} />,
      'new temporary form': () => <TemporaryAddressForm onSubmit={showSent} />,
    },
  },
  {
    title: 'BenefitsRyxClub',
    frame: CatalogueView,
    stories: {
      default: () => (
        <BenefitsRyxClub
          onSalePress={() => Popup.show('Sale pressed.')}
          onDeliveryPress={() => Popup.show('Delivery pressed.')}
          onVouchersPress={() => Popup.show('Vouchers pressed.')}
          onConditionsPress={() => Popup.show('Conditions pressed.')}
        />
      ),
    },
  },
  {
    title: 'HeaderRyxClub',
    frame: CatalogueView,
    stories: {
      'not logged in': () => <ClubHeader isLoggedIn={false} />,
      'logged in': () => <ClubHeader isLoggedIn />,
    },
  },
  {
    title: 'MyRyxPages',
    frame: CatalogueView,
    stories: {
      'authorized without avatar': () => <Customer isInProgressLogout />,
      'authorized with avatar': () => <Customer avatarUri={`${BUILD_SETTINGS.imageHost}/obrazek/osoba/1`} />,
      'my content': () => (
        <MyRyxContentPage
          items={{ ...CONTENT_ACTIONS, favorites: { ...CONTENT_ACTIONS.favorites, badge: 3, type: 'classic' } }}
        />
      ),
      privacy: () => <MyRyxPrivacyPage items={createActions(myRyxPrivacyItems, 'Clicked privacy item')} />,
      'my purchases': () => (
        <MyRyxMyPurchasesPage items={createActions(myRyxMyPurchasesItems, 'Clicked content item')} />
      ),
      settings: () => <MyRyxSettingsPage items={createActions(myRyxSettingsItems, 'Clicked settings item')} />,
      unauthorized: () => (
        <MyRyxUnauthorizedPage
          onLoginPress={() => Popup.show('Clicked on login')}
          onSignUpPress={() => Popup.show('Clicked on sign up')}
          menuActions={INFO_ACTIONS}
        />
      ),
    },
  },
  { title: 'MyRyxPages', frame: CatalogueScrollView, stories: { 'sign up form': SignUp } },
]
