import { instantiate, type Node, Prefab } from '@/engine';
import { veltro } from '../veltro';

/** Makes nodes from the prefabs of the default bundle. */
export class ViewUtil {
  /** Throws when the prefab is not loaded. */
  static createPrefabNode(path: string): Node {
    const prefab = veltro.res.get(path, Prefab);
    if (!prefab) throw new Error(`The prefab "${path}" is not loaded`);
    return instantiate(prefab);
  }
}
