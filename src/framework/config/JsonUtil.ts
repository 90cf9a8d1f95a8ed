import { JsonAsset } from '@/engine';
import { Frame } from '../frame/Frame';
import { setting } from '../settings';
import { veltro } from '../veltro';
import { GameResPath } from './Config';

const tables = new Map<string, unknown>();

/** The cache of the tables under "config/game/". Every reader gets the same object. */
export class JsonUtil {
  /** Never loads. */
  static get(name: string): unknown {
    return tables.get(name);
  }

  /** A cached table is handed over within the call. One that cannot be loaded is null, and is tried again next time. */
  static load(name: string, done: (table: unknown) => void): void {
    if (tables.has(name)) {
      done(tables.get(name));
      return;
    }
    veltro.res.load(GameResPath.getConfigPath(name), JsonAsset, (error, asset) => {
      if (asset) tables.set(name, asset.json);
      else console.warn(error?.message);
      done(asset?.json ?? null);
    });
  }

  static loadAsync(name: string): Promise<unknown> {
    return new Promise((resolve) => JsonUtil.load(name, resolve));
  }

  /** Fetches a table from the folder `LUDO_REMOTE_CONFIG_URL`, in place of the one that shipped. */
  static async loadRemoteJson(name: string): Promise<unknown> {
    const url = `${setting('REMOTE_CONFIG_URL', 'https://static.ludo.example/config/')}${name}.json`;
    const table = await Frame.http.loadJson(url);
    if (!table) throw new Error(`加载远端json数据失败: ${url}`);
    tables.set(name, table);
    return table;
  }

  static release(name: string): void {
    tables.delete(name);
    veltro.res.release(GameResPath.getConfigPath(name));
  }
}
