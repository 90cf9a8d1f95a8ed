import type { Component } from './Component';

type Base<C extends Component> = (abstract new () => C) & Pick<typeof Component, 'cloned'>;

/**
 * A base class with plain settings: a property for each first value. Clones take them over, and `onSetting` hears
 * of every new value.
 */
export function withSettings<C extends Component, Settings extends Record<string, unknown>>(
  type: Base<C>,
  first: Settings,
): Base<C & Settings> {
  abstract class Configurable extends (type as Base<Component>) {
    static override readonly cloned: readonly string[] = Object.keys(first);

    // Private to this very class, so a subclass may have settings of its own.
    readonly #values: Record<string, unknown> = { ...first };

    static {
      for (const name of Object.keys(first)) {
        Object.defineProperty(Configurable.prototype, name, {
          get(this: Configurable) {
            return this.#values[name];
          },
          set(this: Configurable, value: unknown) {
            if (value === this.#values[name]) return;
            this.#values[name] = value;
            this.onSetting?.(name);
          },
        });
      }
    }
  }
  return Configurable as unknown as Base<C & Settings>;
}
