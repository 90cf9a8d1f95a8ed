import { instantiate, type Node, Prefab } from '@/engine';
import { Frame } from '../frame/Frame';
import { LevelLogger } from '../log/LevelLogger';

/** Finds nodes by path, and makes them from prefabs. */
export class UITools {
  static seekChildByPath(node?: Node | null, path?: string): Node | null {
    return node && path ? node.child(path) : null;
  }

  /** Hands over a new instance of a prefab of the default bundle. */
  static loadPrefab(path: string, callback: (error: Error | null, instance: Node | null) => void): void {
    Frame.res.loadResAsync(path, Prefab).then(
      (prefab) => callback(null, instantiate(prefab)),
      (error) => {
        LevelLogger.error(`[UITools] 加载prefab失败: ${path}`);
        callback(error, null);
      },
    );
  }
}

/** Marker classes for the two bundles. */
export const UIMax = { RES: class RES {}, RESOURCES: class RESOURCES {} } as const;
