/*
 * Sells gifts from a fixed catalogue and keeps a tally of them for each receiver. A purchase runs
 * through checks, then payment, then delivery, which raises the tally and emits the gift to
 * whoever listens on `sent`. The same tally feeds the gift record page and the gifts region of a
 * profile. `deliver` is handed out as well, so a gift can also arrive without a purchase.
 */
import { Money } from '@/model/EnumLocator';
import { type GiftConfigItem, GiftMotion, Region } from '@/net/api/friends';
import type { Account } from '../core/Accounts';
import { id, optional, positive } from '../core/checks';
import { refuse } from '../core/Refusal';
import { money } from '../core/rewards';
import type { Server } from '../core/Server';
import { Signal } from '../core/Signal';
import { wordsFor } from './hall/wordings';
import { GIFT_RECORD_PAGE, giftRecordPage, receiverIdIn } from './profile/giftRecordPage';
import { giftsBefore } from './profile/pasts';
import { profiles } from './profiles';

/**
 * The limit itself is allowed: an order of 999 passes and one of 1000 is refused.
 */
const MOST_AT_ONCE = 999;

/**
 * The order counts, because the translated names below are matched to these entries by position
 * alone. A gift put in the middle needs its name at the same place in each language.
 */
export const GIFTS = [
  { id: '100001', giftName: 'Rose', giftWorth: 50, worthType: Money.Gold, aniType: 0 },
  { id: '100002', giftName: 'Tomato', giftWorth: 50, worthType: Money.Gold, aniType: GiftMotion.Spins },
  { id: '100003', giftName: 'Coffee', giftWorth: 100, worthType: Money.Gold, aniType: 0 },
  { id: '100004', giftName: 'Bomb', giftWorth: 200, worthType: Money.Gold, aniType: GiftMotion.Spins },
  { id: '100005', giftName: 'Cake', giftWorth: 500, worthType: Money.Gold, aniType: 0 },
  { id: '100006', giftName: 'Heart', giftWorth: 5, worthType: Money.Diamond, aniType: 0 },
  { id: '100007', giftName: 'Crown', giftWorth: 20, worthType: Money.Diamond, aniType: GiftMotion.BurstsInCentre },
  { id: '100008', giftName: 'Rocket', giftWorth: 50, worthType: Money.Diamond, aniType: GiftMotion.BurstsInCentre },
] satisfies GiftConfigItem[];

/** In the catalogue's order. */
const NAMES = {
  en: GIFTS.map(({ giftName }) => giftName),
  ar: ['وردة', 'طماطم', 'قهوة', 'قنبلة', 'كعكة', 'قلب', 'تاج', 'صاروخ'],
  hi: ['गुलाब', 'टमाटर', 'कॉफ़ी', 'बम', 'केक', 'दिल', 'ताज', 'रॉकेट'],
  ur: ['گلاب', 'ٹماٹر', 'کافی', 'بم', 'کیک', 'دل', 'تاج', 'راکٹ'],
  id: ['Mawar', 'Tomat', 'Kopi', 'Bom', 'Kue', 'Hati', 'Mahkota', 'Roket'],
  bn: ['গোলাপ', 'টমেটো', 'কফি', 'বোমা', 'কেক', 'হৃদয়', 'মুকুট', 'রকেট'],
  es: ['Rosa', 'Tomate', 'Café', 'Bomba', 'Pastel', 'Corazón', 'Corona', 'Cohete'],
  fr: ['Rose', 'Tomate', 'Café', 'Bombe', 'Gâteau', 'Cœur', 'Couronne', 'Fusée'],
};

/**
 * The room and battle ids are only passed on to listeners; nothing in this feature reads them.
 */
export interface SentGift {
  sender: Account;
  receiver: Account;
  giftId: string;
  giftNum: number;
  roomId?: string;
  battleId?: string;
}

/** The gift catalogue, and gifts paid for and received. */
export function gifts(server: Server) {
  const { api, accounts, wallet } = server;
  const sent = new Signal<[gift: SentGift]>();
  // Counts are keyed by gift id and start from what `giftsBefore` supplies for the account.
  const receivedBy = accounts.state('gifts', (account) => giftsBefore(account, GIFTS));
  // One value for all senders on this server. If two gifts are sent while the clock reads 1000,
  // the replies carry 1000 and 1001.
  let lastTimestamp = 0;

  // Takes no payment and makes no checks, so the caller must have done both. The tally is raised
  // before the signal goes out, so a listener that reads it finds this gift included.
  function deliver(gift: SentGift): void {
    const counts = receivedBy(gift.receiver);
    counts[gift.giftId] = (counts[gift.giftId] ?? 0) + gift.giftNum;
    sent.emit(gift);
  }

  api.route('/gift/listGiftConfig', {}, ({ headers }) => {
    // A list with fewer names than the catalogue falls back to the English name for the gifts at
    // its end.
    const names = wordsFor(headers, NAMES);
    return { giftConfigs: GIFTS.map((gift, index) => ({ ...gift, giftName: names[index] ?? gift.giftName })) };
  });

  const order = { giftId: id, receiverId: id, giftNum: positive, roomId: optional(id), battleId: optional(id) };
  api.route('/gift/sendGift', order, ({ account, body: { receiverId, ...gift } }) => {
    // `refuse` must not return here, since there would be nothing to take the price from.
    const { worthType, giftWorth } = GIFTS.find((one) => one.id === gift.giftId) ?? refuse('There is no such gift.');
    if (gift.giftNum > MOST_AT_ONCE) refuse('That is too many gifts at once.');
    const receiver = accounts.get(receiverId);
    if (receiver === account) refuse('You cannot send a gift to yourself.');
    // Payment comes before delivery, so if it throws, nothing is counted or announced. Three
    // coffees at 100 cost 300 gold.
    wallet.spend(account, money(worthType, giftWorth * gift.giftNum));
    deliver({ sender: account, receiver, ...gift });
    // The client takes balances only from a reply that is newer than the last.
    lastTimestamp = Math.max(server.now(), lastTimestamp + 1);
    // The balances are read after the spending, so they already include this purchase.
    return { timestamp: lastTimestamp, coin: account.coin, diamond: account.diamond };
  });

  /** Every gift has its line, since an open card only counts on those that it already shows. */
  const tallyOf = (account: Account) =>
    GIFTS.map((gift) => ({ ...gift, totalCount: receivedBy(account)[gift.id] ?? 0 }));

  // Only a host's gifts are shown. An unknown id and a player who is no host both give the page
  // `undefined`.
  api.pages.set(GIFT_RECORD_PAGE, (_method, query) => {
    const receiver = accounts.find(receiverIdIn(query));
    return giftRecordPage(receiver?.host ? tallyOf(receiver) : undefined);
  });

  server.use(profiles).regions.set(Region.Gifts, (viewed) => ({
    userGiftInfo: {
      giftStatsList: tallyOf(viewed).map(({ id: giftId, totalCount }) => ({ giftId, totalCount })),
    },
  }));

  return { sent, deliver };
}
