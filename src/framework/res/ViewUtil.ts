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

  /** Every node below `root` by its name. Of two with one name, the later wins. */
  static nodeTreeInfoLite(root: Node): Map<string, Node> {
    return new Map([...root.walk()].slice(1).map((node) => [node.name, node]));
  }
}
