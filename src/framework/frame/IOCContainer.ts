import { LevelLogger } from '../log/LevelLogger';
import { SingletonBase } from '../Singleton';

/** A class that stands for a service. Resolved without a binding, it gives an instance of itself. */
export type Token<Service = unknown> = new () => Service;

/** An empty class of that name, as the key of a service that is bound elsewhere. */
export function token<Service>(name: string): Token<Service> {
  return Object.defineProperty(class {}, 'name', { value: name }) as Token<Service>;
}

/** Maps tokens to classes, and hands out one instance for each token, made on first request. */
export class IOCContainer extends SingletonBase {
  private readonly bindings = new Map<Token, Token>();
  private readonly instances = new Map<Token, unknown>();

  /** With `unique`, an earlier binding stays. */
  bind<Service>(key: Token<Service>, implementation: new () => NoInfer<Service>, unique = true): void {
    if (unique && this.bindings.has(key)) {
      LevelLogger.error(`[IOCContainer:bind] ${key.name} 已存在绑定`);
      return;
    }
    this.bindings.set(key, implementation);
    LevelLogger.info(`[IOCContainer:bind] ${key.name} -> ${implementation.name}`);
  }

  resolve<Service>(key: Token<Service>): Service {
    if (!this.instances.has(key)) this.instances.set(key, new (this.bindings.get(key) ?? key)());
    return this.instances.get(key) as Service;
  }

  isBound(key: Token): boolean {
    return this.bindings.has(key);
  }

  hasInstance(key: Token): boolean {
    return this.instances.has(key);
  }

  removeInstance(key: Token): boolean {
    return this.instances.delete(key);
  }

  /** An instance that was already made stays. */
  unbind(key: Token): boolean {
    return this.bindings.delete(key);
  }

  clear(): void {
    this.instances.clear();
    this.bindings.clear();
  }
}

/** Binds a service as its module loads: `Injectable(IHttp)(HttpEx)`. */
export function Injectable<Service>(key?: Token<Service>) {
  return (implementation: new () => Service): void => {
    if (key) IOCContainer.getInstance().bind(key, implementation);
  };
}
