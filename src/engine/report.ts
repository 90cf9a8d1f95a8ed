export type FaultKind = 'exception' | 'missing-asset';
export type FaultListener = (kind: FaultKind, detail: unknown) => void;

const listeners = new Set<FaultListener>();

/** Tells of something that went wrong but must not stop the game. */
export function report(kind: FaultKind, detail: unknown): void {
  console.error(`[${kind}]`, detail);
  for (const listener of listeners) listener(kind, detail);
}

/** Hears every report; tests and the gallery fail on them. Returns the way to stop. */
export function onFault(listener: FaultListener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Runs somebody else's callback, so that its exception costs that callback alone. */
export function guard(callback: () => unknown): void {
  try {
    const result = callback();
    if (result instanceof Promise) result.catch((error) => report('exception', error));
  } catch (error) {
    report('exception', error);
  }
}
