import { JSESSIONID, LOAD_BALANCER_COOKIE, USER_TOKEN } from '@/api/calls/headers'
import { secureStorage } from '@/platform/storage/secureStorage'
import { storage } from '@/platform/storage/storage'
import type { KeyValueStorage } from '@/platform/storage/storage.types'

export const cookieNames = [JSESSIONID, USER_TOKEN, LOAD_BALANCER_COOKIE] as const

const choose = (key: string) => (cookieNames.some((name) => key.includes(name)) ? secureStorage : storage)

/** Keys that name a session cookie lie in secure storage, all others in plain storage. */
export const MixedStateStorage: KeyValueStorage = {
  getItem: async (key) => choose(key).getItem(key),
  setItem: async (key, text) => choose(key).setItem(key, text),
  removeItem: async (key) => choose(key).removeItem(key),
}
