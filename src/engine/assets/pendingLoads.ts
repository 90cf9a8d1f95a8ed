const pending = new Set<Promise<unknown>>();

/** Notes a load until it ends, one way or the other. */
export function tracked<T>(load: Promise<T>): Promise<T> {
  const end = () => pending.delete(load);
  pending.add(load);
  load.then(end, end);
  return load;
}

/** Resolves when the loads now under way have ended; nothing when there are none. */
export function pendingLoads(): Promise<unknown> | undefined {
  return pending.size > 0 ? Promise.allSettled([...pending]) : undefined;
}
