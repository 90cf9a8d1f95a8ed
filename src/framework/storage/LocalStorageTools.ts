import { clock } from '@/engine';
import { localStore } from '@/engine/localStore';
import { LevelLogger } from '../log/LevelLogger';

const EXPIRY_KEY_SUFFIX = '_expiry';

/** JSON values under plain keys, without encryption, each with an optional lifetime. */
export class LocalStorageTools {
  /** Without `seconds`, an earlier expiry of the key stays in force. A map is stored as its list of pairs. */
  static set(key: string, value: unknown, seconds?: number): void {
    if (!key) return;
    try {
      localStore.setItem(key, JSON.stringify(value instanceof Map ? [...value] : value) ?? '');
    } catch (error) {
      LevelLogger.error(`LocalStorageTools.set error: ${error}`);
    }
    if (seconds) localStore.setItem(key + EXPIRY_KEY_SUFFIX, String(clock.now() + seconds * 1000));
  }

  /** Null for what is absent, expired or unreadable. */
  static get(key: string): unknown {
    if (!key) return null;
    const expiry = localStore.getItem(key + EXPIRY_KEY_SUFFIX);
    if (expiry && clock.now() > Number.parseInt(expiry, 10)) LocalStorageTools.remove(key);
    try {
      return JSON.parse(localStore.getItem(key) || 'null');
    } catch {
      return null;
    }
  }

  static remove(key: string): void {
    if (!key) return;
    localStore.removeItem(key);
    localStore.removeItem(key + EXPIRY_KEY_SUFFIX);
  }

  /** Empties the whole store, the encrypted entries included. */
  static clear(): void {
    localStore.clear();
  }

  static batchSet(values: Record<string, unknown>, seconds?: number): void {
    for (const [key, value] of Object.entries(values)) LocalStorageTools.set(key, value, seconds);
  }

  static batchGet(keys: readonly string[]): Record<string, unknown> {
    return Object.fromEntries(keys.map((key) => [key, LocalStorageTools.get(key)]));
  }

  static cleanExpiredData(): void {
    LocalStorageTools.batchGet(localStore.keys().filter((key) => !key.endsWith(EXPIRY_KEY_SUFFIX)));
  }
}
