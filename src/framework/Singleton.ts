/** Keyed by class, so that a subclass never inherits its parent's instance. */
const instances = new WeakMap<object, unknown>();

function instanceOf<T>(type: object, create: () => T, init?: (instance: T) => void): T {
  if (!instances.has(type)) {
    const instance = create();
    instances.set(type, instance);
    init?.(instance);
  }
  return instances.get(type) as T;
}

/** Base of a process-wide service that is made on first use. */
export class Singleton {
  static getInstance<T>(this: new () => T): T {
    // biome-ignore lint/complexity/noThisInStatic: `this` is the subclass that was asked
    return instanceOf(this, () => new this());
  }
}

/** A singleton that takes arguments, and whose `init` runs once after it is made. */
export class SingletonBase {
  static getInstance<T extends SingletonBase, Args extends unknown[]>(
    this: new (
      ...args: Args
    ) => T,
    ...args: Args
  ): T {
    // biome-ignore-start lint/complexity/noThisInStatic: `this` is the subclass that was asked
    return instanceOf(
      this,
      () => new this(...args),
      (instance) => instance.init(),
    );
    // biome-ignore-end lint/complexity/noThisInStatic: see above
  }

  init(): void {}
}

/** Gives a class that has another base the same static `getInstance`. */
export function SingletonDecorator<Class extends new () => object>(type: Class) {
  return Object.assign(type, { getInstance: () => instanceOf(type, () => new type() as InstanceType<Class>) });
}
