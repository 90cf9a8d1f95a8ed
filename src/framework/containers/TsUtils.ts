function emptyLike(value: object): object {
  if (value instanceof Date) return new Date(value);
  if (value instanceof RegExp) return new RegExp(value);
  if (value instanceof Map) return new Map();
  if (value instanceof Set) return new Set();
  return Array.isArray(value) ? [] : Object.create(Object.getPrototypeOf(value));
}

/** Copies of values. */
export class TsUtils {
  /** Any object becomes a plain record of its own fields. */
  static shallowClone<T>(value: T): T {
    return typeof value === 'object' && value !== null ? { ...value } : value;
  }

  /** Keeps classes, shared parts and cycles. */
  static deepClone<T>(value: T, seen = new Map<object, object>()): T {
    if (typeof value !== 'object' || value === null) return value;
    if (seen.has(value)) return seen.get(value) as T;
    const copy = emptyLike(value);
    const clone = (inner: unknown) => TsUtils.deepClone(inner, seen);
    seen.set(value, copy);
    if (value instanceof Map && copy instanceof Map) for (const [key, item] of value) copy.set(clone(key), clone(item));
    if (value instanceof Set && copy instanceof Set) for (const item of value) copy.add(clone(item));
    for (const [key, item] of Object.entries(value)) {
      // Defined, not assigned: a parsed key "__proto__" must stay a field.
      Object.defineProperty(copy, key, { value: clone(item), writable: true, enumerable: true, configurable: true });
    }
    return copy as T;
  }
}
