import type { Account } from '../core/Accounts';
import { expOfLevel } from '../core/levels';
import type { Server } from '../core/Server';

const FIRST_ROBOT_ID = 9_000_001;
const ONE_VIP_IN = 4;
const FOR_GOOD = Date.UTC(2100, 0);
const [MALE, FEMALE] = [1, 2];

/** In the order of the portraits. */
const CAST: [nickname: string, gender: number, country: string][] = [
  ['Amira', FEMALE, 'EG'],
  ['Omar', MALE, 'SA'],
  ['Priya', FEMALE, 'IN'],
  ['Ravi', MALE, 'IN'],
  ['Layla', FEMALE, 'AE'],
  ['Diego', MALE, 'MX'],
  ['Sari', FEMALE, 'ID'],
  ['Karim', MALE, 'MA'],
  ['Chloé', FEMALE, 'FR'],
  ['Budi', MALE, 'ID'],
  ['Zara', FEMALE, 'PK'],
  ['Leo', MALE, 'BR'],
  ['Nadia', FEMALE, 'BD'],
  ['Arjun', MALE, 'IN'],
  ['Maya', FEMALE, 'US'],
  ['Tariq', MALE, 'JO'],
  ['Sofía', FEMALE, 'ES'],
  ['Imran', MALE, 'PK'],
  ['Luna', FEMALE, 'AR'],
  ['Sultan', MALE, 'KW'],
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
