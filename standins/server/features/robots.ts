import { Gender } from '@/net/api/friends';
import type { Account } from '../core/Accounts';
import { expOfLevel } from '../core/levels';
import type { Server } from '../core/Server';

const FIRST_ROBOT_ID = 9_000_001;
const ONE_VIP_IN = 4;
const FOR_GOOD = Date.UTC(2100, 0);
const { Male, Female } = Gender;

/** In the order of the portraits. */
const CAST: [nickname: string, gender: Gender, country: string][] = [
  ['Amira', Female, 'EG'],
  ['Omar', Male, 'SA'],
  ['Priya', Female, 'IN'],
  ['Ravi', Male, 'IN'],
  ['Layla', Female, 'AE'],
  ['Diego', Male, 'MX'],
  ['Sari', Female, 'ID'],
  ['Karim', Male, 'MA'],
  ['Chloé', Female, 'FR'],
  ['Budi', Male, 'ID'],
  ['Zara', Female, 'PK'],
  ['Leo', Male, 'BR'],
  ['Nadia', Female, 'BD'],
  ['Arjun', Male, 'IN'],
  ['Maya', Female, 'US'],
  ['Tariq', Male, 'JO'],
  ['Sofía', Female, 'ES'],
  ['Imran', Male, 'PK'],
  ['Luna', Female, 'AR'],
  ['Sultan', Male, 'KW'],
];

/** A robot that sits down at any table. The house's hosts play only those who invite them. */
export const isOfTheCast = ({ robot, host }: Account) => robot && !host;

/** The house's players. They have accounts like anyone, so they can be looked at, ranked and given gifts. */
export function robots({ accounts, chance }: Server) {
  const all = CAST.map(([nickname, gender, country], index) => {
    const userId = String(FIRST_ROBOT_ID + index);
    const skin = index % 4;
    const equipment = {
      avatar: 106001 + index,
      frame: 102000 + (index % 6),
      dice: 103000 + skin,
      board: 104000,
      token: 105000 + skin,
    };
    const standing = { coin: 20_000 + 7500 * index, exp: expOfLevel(3 + ((index * 7) % 23)) };
    const accountType = index % 3 === 1 ? 'facebook' : 'guest';
    const robot =
      accounts.find(userId) ??
      accounts.create({ userId, robot: true, accountType, nickname, gender, country, equipment, ...standing });
    if (index % ONE_VIP_IN === 1) robot.vipUntil = FOR_GOOD;
    return robot;
  });

  /** Different robots, at random. */
  const pick = (count: number, except: readonly Account[] = []) =>
    chance.shuffled(all.filter((robot) => !except.includes(robot))).slice(0, count);

  return { all, pick };
}
