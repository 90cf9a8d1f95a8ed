import { UPLOADED } from '@assets/art/catalog/people';
import { OnlineStatus } from '@/model/records/players';
import { Gender } from '@/net/api/friends';
import type { Account } from '../core/Accounts';
import { expOfLevel } from '../core/levels';
import type { Server } from '../core/Server';
import { presence } from '../features/friends/presence';
import { greetingOf, pngOf } from './media';

const FIRST_HOST_ID = 9_100_001;
const { InHall, InMatch, Offline } = OnlineStatus;

export const ALWAYS_DECLINES = 'Greta';

/** Those without a preset portrait are in the order of the uploaded ones. */
const CAST: [nickname: string, country: string, status: OnlineStatus, preset?: number][] = [
  ['Valeria', 'MX', InHall],
  ['Noor', 'AE', InHall],
  ['Fiona', 'GB', InMatch],
  ['Ananya', 'IN', InHall],
  ['Imani', 'KE', InHall],
  [ALWAYS_DECLINES, 'DE', InHall],
  ['Mei', 'SG', Offline],
  ['Ayesha', 'PK', InHall],
  ['Camila', 'CO', InHall],
  ['Elif', 'TR', Offline],
  ['Naomi', 'BR', InHall],
  ['Dewi', 'ID', InHall],
  ['Salma', 'EG', InMatch],
  ['Margot', 'FR', InHall],
  ['Lucía', 'ES', Offline],
  ['Tania', 'BD', InHall],
  ['Adaeze', 'NG', InHall],
  ['Yasmin', 'MA', Offline],
  ['Isabel', 'PT', InHall, 106013],
  ['Paloma', 'PE', InHall, 106015],
  ['Robin', 'CA', Offline, 106017],
  ['Astrid', 'SE', InHall, 106019],
];

/** The hosts of paid matches: the house's own, and the people who have become one. */
export function hosts(server: Server) {
  const { api, accounts } = server;
  const { setPastime } = server.use(presence);
  let origin = 'http://127.0.0.1';

  /** Serves a file that is made at its first download, and gives its address. */
  function publish(path: string, make: () => Uint8Array): string {
    let file: Uint8Array | undefined;
    if (!api.files.has(path)) api.files.set(path, () => (file ??= make()));
    return origin + path;
  }

  const ofTheHouse = CAST.map(([nickname, country, status, preset = 0], index) => {
    const userId = String(FIRST_HOST_ID + index);
    const details = { userId, nickname, country, gender: Gender.Female, exp: expOfLevel(6 + ((index * 11) % 24)) };
    const host = accounts.find(userId) ?? accounts.create({ ...details, robot: true, host: true });
    host.equipment.avatar = preset;
    setPastime(host, status);
    return host;
  });

  function publishPortraits(): void {
    for (const [index, host] of ofTheHouse.entries()) {
      const person = UPLOADED[index];
      if (person) host.avatar = publish(`/hosts/${host.userId}.png`, () => pngOf(person));
    }
  }

  publishPortraits();
  api.located.on((address) => {
    origin = address;
    publishPortraits();
  });

  /** People come first, so that they find themselves on the first page. */
  const all = () => [...accounts.all().filter(({ host, robot }) => host && !robot), ...ofTheHouse];
  const voiceUrlOf = ({ userId }: Account) => publish(`/hosts/${userId}.wav`, () => greetingOf(userId));

  return { all, voiceUrlOf };
}
