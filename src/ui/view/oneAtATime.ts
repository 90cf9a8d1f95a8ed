/** A tap's handler that does nothing while a promise that it gave is pending. */
export function oneAtATime(handler: () => unknown): () => unknown {
  let isPending = false;
  return () => {
    if (isPending) return undefined;
    const result = handler();
    if (!(result instanceof Promise)) return undefined;
    isPending = true;
    return result.finally(() => {
      isPending = false;
    });
  };
}
