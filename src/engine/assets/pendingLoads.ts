class Loads {
  private readonly underWay = new Set<Promise<unknown>>();

  /** Notes a load until it ends, one way or the other. */
  readonly note = <T>(load: Promise<T>): Promise<T> => {
    const end = () => this.underWay.delete(load);
    this.underWay.add(load);
    load.then(end, end);
    return load;
  };

  get all(): Promise<unknown>[] {
    return [...this.underWay];
  }
}

const everything = new Loads();
/** Without sounds, players' own pictures, and whole folders, which are loaded ahead of need. */
const art = new Loads();

export const tracked = everything.note;
export const trackedArt = art.note;

/** Resolves when the loads now under way have ended; nothing when there are none. */
export function pendingLoads(): Promise<unknown> | undefined {
  const loads = everything.all;
  return loads.length > 0 ? Promise.allSettled(loads) : undefined;
}

/** Whether something that is about to be shown is still being loaded. */
export const isArtPending = (): boolean => art.all.length > 0;
