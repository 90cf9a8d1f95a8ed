import type { BaseProxy } from '../mvc/BaseProxy';
import type { CommandClass } from '../mvc/Command';
import type { NoticeName } from '../mvc/Notification';
import { Frame } from './Frame';

/** The commands that are waiting to be bound in `Frame.facade`. */
export const CommandRegistry = new Map<NoticeName, CommandClass>();

const proxyMakers: (() => BaseProxy)[] = [];

export function RegisterCommand<N extends NoticeName>(name: N) {
  return (command: CommandClass<N>): void => void CommandRegistry.set(name, command);
}

export function InitAllCommands(): void {
  for (const [name, command] of CommandRegistry) Frame.facade.registerCommand(name, command);
}

/** Without a name, the proxy goes by its class's `NAME`. */
export function RegisterProxy(name?: string) {
  return (type: new (name?: string) => BaseProxy): void => void proxyMakers.push(() => new type(name));
}

export function InitAllProxies(): void {
  for (const make of proxyMakers) Frame.facade.registerProxy(make());
}
