import { Notifier } from './Notifier';

/** A feature's lasting service and cache, found in the facade under its static `NAME`. */
export class BaseProxy extends Notifier {
  readonly proxyName: string;

  constructor(name?: string) {
    super();
    this.proxyName = name ?? new.target.NAME;
  }

  onRegister(): void {}

  onRemove(): void {}
}
