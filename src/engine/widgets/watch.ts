/** Makes plain fields tell when they take a new value, so that a widget with many settings needs no setter for each. */
export function watch<T extends object>(target: T, keys: readonly (keyof T)[], changed: () => void): void {
  for (const key of keys) {
    let value = target[key];
    Object.defineProperty(target, key, {
      get: () => value,
      set(next: T[keyof T]) {
        if (next === value) return;
        value = next;
        changed();
      },
    });
  }
}
