import type { Account } from '../core/Accounts';
import type { Server } from '../core/Server';

type Visit = (person: Account) => void;

/** What the house does unasked, so that one person finds a living game. It passes over accounts that are `leftAlone`. */
export function company(server: Server) {
  const { accounts, sockets, chance } = server;
  const welcomesOf = accounts.state('welcomes', () => ({ given: [] as string[] }));

  /** At a person's socket login, once ever for each `name`. */
  function welcome(name: string, visit: Visit): void {
    sockets.online.on((person) => {
      const { given } = welcomesOf(person);
      if (person.leftAlone || given.includes(name)) return;
      given.push(name);
      visit(person);
    });
  }

  /** About every `ms` while a person is online. */
  function nowAndThen(ms: number, visit: Visit): void {
    const waits = new Map<Account, () => void>();
    const wait = (person: Account) => {
      const cancel = server.after(chance.between(0.5 * ms, 1.5 * ms), () => {
        wait(person);
        visit(person);
      });
      waits.set(person, cancel);
    };
    sockets.online.on((person) => {
      if (!person.leftAlone && !waits.has(person)) wait(person);
    });
    sockets.offline.on((person) => {
      waits.get(person)?.();
      waits.delete(person);
    });
  }

  return { welcome, nowAndThen };
}
