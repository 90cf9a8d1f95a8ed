import type { UIID } from '@/model/UIID';
import type { LayerManager } from './LayerManager';

/** For each screen, the screen that it is reached from. */
export type UIMapData = Partial<Record<UIID, { parent?: UIID }>>;

/** The screens as a tree, for moving between two of them along its branches. */
export class UIMap {
  private manager?: LayerManager;
  private data: UIMapData = {};

  init(manager: LayerManager, data: UIMapData): void {
    this.manager = manager;
    this.data = data;
  }

  /** Closes the screens from `from` up to the common ancestor, and opens those down to `to`. */
  pathFinding(from: UIID, to: UIID): { closed: UIID[]; opened: UIID[] } {
    const up = this.lineage(from);
    const down = this.lineage(to);
    const closed = up.filter((id) => !down.includes(id));
    const opened = down.filter((id) => !up.includes(id)).reverse();
    for (const id of closed) this.manager?.remove(id, true);
    for (const id of opened) this.manager?.request(id);
    return { closed, opened };
  }

  private lineage(start: UIID): UIID[] {
    const line: UIID[] = [];
    for (let id: UIID | undefined = start; id && !line.includes(id); id = this.data[id]?.parent) line.push(id);
    return line;
  }
}
