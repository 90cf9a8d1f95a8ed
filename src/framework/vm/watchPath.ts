type Watchers = Set<() => void>;

const watchersByRecord = new WeakMap<object, Map<string, Watchers>>();

/** Lists count too. */
const hasFields = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

function descriptorOf(record: object | null, key: string): PropertyDescriptor | undefined {
  if (!record) return undefined;
  return Object.getOwnPropertyDescriptor(record, key) ?? descriptorOf(Object.getPrototypeOf(record), key);
}

/** Turns a field into an accessor that tells of writes, so that its record keeps its identity and its plain use. */
function intercept(record: object, key: string, onWrite: () => void): void {
  const { get, set, value: initial, enumerable = true } = descriptorOf(record, key) ?? {};
  if (get && !set) return;
  let value: unknown = initial;
  // Answers false, and changes nothing, for what cannot be watched: a frozen record, a list's length.
  Reflect.defineProperty(record, key, {
    configurable: true,
    enumerable,
    get: get ?? (() => value),
    set(next: unknown) {
      if (set) set.call(record, next);
      else value = next;
      onWrite();
    },
  });
}

function watchersOf(record: object, key: string): Watchers {
  const fields = watchersByRecord.get(record) ?? new Map<string, Watchers>();
  watchersByRecord.set(record, fields);
  const known = fields.get(key);
  if (known) return known;
  const watchers: Watchers = new Set();
  fields.set(key, watchers);
  intercept(record, key, () => {
    for (const watcher of [...watchers]) if (watchers.has(watcher)) watcher();
  });
  return watchers;
}

export function readPath(root: unknown, path: string): unknown {
  return path.split('.').reduce((value, key) => (hasFields(value) ? value[key] : undefined), root);
}

/**
 * Calls back, within the write itself, whenever a field along a dotted path is written.
 * A record on the way may be missing at first, or replaced later. Returns the way to stop.
 */
export function watchPath(root: object, path: string, onWrite: (value: unknown) => void): () => void {
  const joined: Watchers[] = [];
  const leave = () => {
    for (const watchers of joined.splice(0)) watchers.delete(written);
  };
  const follow = () => {
    let value: unknown = root;
    for (const key of path.split('.')) {
      if (!hasFields(value)) return undefined;
      joined.push(watchersOf(value, key).add(written));
      value = value[key];
    }
    return value;
  };
  function written() {
    leave();
    onWrite(follow());
  }
  follow();
  return leave;
}
