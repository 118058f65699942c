export type PhoneSystem = 'ios' | 'android'
