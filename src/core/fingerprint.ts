import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/** Tells later whether a value is still the same, without keeping what it says. */
export const getFingerprint = (value: unknown) => bytesToHex(sha256(utf8ToBytes(JSON.stringify(value) ?? '')))
