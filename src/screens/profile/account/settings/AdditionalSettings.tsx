import { StyleSheet, View } from 'react-native'
import type { MarketingSettings } from '@/api/records/marketing'
import { PageContainer } from '@/components/page/PageContainer'
import { useAddressState } from '@/data/AddressProvider'
import { gap } from '@/theme/tokens'
import { MarketingCommunication } from './MarketingCommunication'
import { useMarketingCommunication } from './marketingSettings'
import { RyxClubSettings } from './RyxClubSettings'

/** Membership of the club and the marketing consents. Each press is saved at once. */
export const AdditionalSettings = () => {
  const { read, modify } = useMarketingCommunication()
  const { activeOrderAddress } = useAddressState()
  const settings = read.data

  const change = (changed: Partial<MarketingSettings>) => settings && modify(settings, changed)
  const flip = (flag: keyof MarketingSettings) => () => void change({ [flag]: !settings?.[flag] })
  // Joining the club also subscribes to its news, and leaving it ends them.
  const setMember = (ryxClubMember: boolean) => void change({ ryxClubMember, sendRyxClubInfo: ryxClubMember })

  return (
    <PageContainer swr={read} isForCustomers padding scrollable onRefresh={false} animate={false}>
      {settings && (
        <View style={styles.boxes}>
          <RyxClubSettings
            ryxClubMemberChecked={settings.ryxClubMember}
            sendRyxClubInfoChecked={settings.sendRyxClubInfo}
            toggleRyxClubMemberCheck={setMember}
            toggleSendRyxClubInfoCheck={flip('sendRyxClubInfo')}
          />
          <MarketingCommunication
            userEmail={activeOrderAddress?.email}
            userTelephone={activeOrderAddress?.telephone}
            emailChecked={settings.email}
            smsOffersChecked={settings.sms}
            questionnairesChecked={settings.questionnaires}
            plimMagazineChecked={settings.plimMagNews}
            toggleEmailCheck={flip('email')}
            toggleSmsOffersCheck={flip('sms')}
            toggleQuestionnairesCheck={flip('questionnaires')}
            togglePlimMagazineCheck={flip('plimMagNews')}
          />
        </View>
      )}
    </PageContainer>
  )
}

const styles = StyleSheet.create({ boxes: { gap: gap.gap24 } })
