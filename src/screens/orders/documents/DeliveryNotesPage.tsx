import type { ScreenProps } from '@/navigation/routes'
import { DeliveryNotePage } from './DeliveryNoteLists'
import { useNoteListProps, useUserDeliveryNotesInfinite } from './deliveryNotes'

export const DeliveryNotesPage = ({ navigation }: ScreenProps<'UserDeliveryNotes'>) => (
  <DeliveryNotePage {...useNoteListProps(useUserDeliveryNotesInfinite(), navigation)} />
)
