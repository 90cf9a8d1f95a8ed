import { type LocalStore, localStore } from '@/engine/localStore';
import { settingIsOn } from '../settings';
import { EncryptUtil } from './EncryptUtil';

type MissingKey = null | undefined;

function isGiven(key: string | MissingKey): key is string {
  if (key == null) console.error('存储的key不能为空');
  return key != null;
}

function asText(value: unknown): string | undefined {
  if (typeof value === 'function') {
    console.error('储存的值不能为方法');
    return undefined;
  }
  try {
    return typeof value === 'object' ? JSON.stringify(value) : String(value);
  } catch {
    console.error(`解析失败，str = ${value}`);
    return undefined;
  }
}

/** The device's key-value store, `veltro.storage`: hashed keys, encrypted values. A damaged entry reads as absent. */
export class StorageManager {
  /** Put before every entry's name, so that several identities can share one device. */
  prefix = '';
  private secret: { key: string; iv: string } | undefined;
  private userId = '';

  /** A preview build (`LUDO_PREVIEW`) keeps everything in the clear, for inspection. */
  constructor(
    private readonly store: LocalStore = localStore,
    private readonly encrypted = !settingIsOn('PREVIEW'),
  ) {}

  init(key: string, iv: string): void {
    EncryptUtil.initCrypto(key, iv);
    if (this.encrypted) this.secret = { key: EncryptUtil.md5(key), iv: EncryptUtil.md5(iv) };
  }

  /** From now on, entries belong to this user and not to the device. */
  setUser(id?: string | null): void {
    this.userId = id ?? '';
  }

  /**
   * Records are stored as JSON, anything else as its text. An absent value removes the entry. False when a full device
   * did not take the value, which then lasts until the game ends.
   */
  set(key: string | MissingKey, value: unknown): boolean {
    if (!isGiven(key)) return false;
    if (value == null) {
      console.warn('存储的值为空，则直接移除该存储');
      this.remove(key);
      return true;
    }
    const text = asText(value);
    if (text === undefined) return false;
    const { secret } = this;
    return this.store.setItem(this.entryName(key), secret ? EncryptUtil.aesEncrypt(text, secret.key, secret.iv) : text);
  }

  get(key: string, fallback?: string): string;
  get(key: string | MissingKey, fallback?: string): string | undefined;
  get(key: string | MissingKey, fallback = ''): string | undefined {
    if (!isGiven(key)) return undefined;
    const stored = this.store.getItem(this.entryName(key));
    const { secret } = this;
    return (stored && secret ? EncryptUtil.aesDecrypt(stored, secret.key, secret.iv) : stored) ?? fallback;
  }

  getNumber(key: string, fallback = 0): number {
    const text = this.get(key);
    return text === '0' ? 0 : Number(text) || fallback;
  }

  getBoolean(key: string): boolean {
    return this.get(key)?.toLowerCase() === 'true';
  }

  /** `T` is the caller's word for what it stored. A stored 0, false or null gives the fallback too. */
  getJson<T>(key: string, fallback: T): T;
  getJson<T = unknown>(key: string): T | undefined;
  getJson(key: string, fallback?: unknown): unknown {
    try {
      return JSON.parse(this.get(key)) || fallback;
    } catch {
      return fallback;
    }
  }

  remove(key: string | MissingKey): void {
    if (isGiven(key)) this.store.removeItem(this.entryName(key));
  }

  /** Empties the whole store, whoever wrote to it. */
  clear(): void {
    this.store.clear();
  }

  private entryName(key: string): string {
    const name = this.userId ? `${this.userId}_${key}` : key;
    return this.prefix + (this.encrypted ? EncryptUtil.md5(name) : name);
  }
}
