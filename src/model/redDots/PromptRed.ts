/*
 * Keeps the counts, marks, marked items and unread totals behind the red dots in one shared
 * instance. `joggle` merges a server reply into the marks, copies the counted ones into `red`, and
 * then recomputes the sums and the per-item index. Local changes come in through the accessors and
 * `appearPropRed`, which refresh the totals that depend on them. Code that writes to the records
 * directly has to call the matching update method itself.
 */
import type { FriendApplyRecord } from '../records/players';
import type { RedMark, RedPoints } from './marks';
import { COLLECTIONS, collectionOf, RedCounts, RedItems, RedMarks, RedUnread, unmarked } from './records';

/**
 * The names found in both records, such as `signRedPoint`; `vipRedPoint` has a mark but no count.
 */
type CountName = keyof RedCounts & keyof RedMarks;

const keysOf = <T extends object>(record: T) => Object.keys(record) as (keyof T)[];

/** The counts by their short names. Writing one also brings the collection's sum up to date. */
const COUNTS = {
  dice: 'diceCollectionPoint',
  frame: 'frameCollectionPoint',
  chessboard: 'chessboardCollectionPoint',
  piece: 'pieceCollectionPoint',
  avatar: 'presetAvatarCollectionPoint',
  sign: 'signRedPoint',
} as const;

/** The store of every red dot. Screens are bound to its four records, so these change only in place. */
export class PromptRed {
  static readonly Ins = new PromptRed();

  /**
   * `declare` emits no field. A real one could create an own property on the instance and hide the
   * prototype accessors defined below.
   */
  declare dice: number;
  declare frame: number;
  declare chessboard: number;
  declare piece: number;
  declare avatar: number;
  declare sign: number;

  /** How often the server's red points have been read. */
  readings = 0;
  readonly red = new RedCounts();
  readonly RedPoint = new RedMarks();
  readonly RedPointExtend = new RedItems();
  readonly RedSocial = new RedUnread();

  /**
   * Runs once, after `Ins` has been built. That order works because the accessors live on the
   * prototype and the constructor does not use them.
   */
  static {
    for (const name of keysOf(COUNTS)) {
      Object.defineProperty(PromptRed.prototype, name, {
        get(this: PromptRed) {
          return this.red[COUNTS[name]];
        },
        set(this: PromptRed, count: number) {
          this.red[COUNTS[name]] = count;
          this.updateApplyCollect();
        },
      });
    }
  }

  get RedChatPublic(): number {
    return this.RedSocial.chatPublic;
  }

  set RedChatPublic(count: number) {
    this.setUnread('chatPublic', count);
  }

  get RedChatMessage(): number {
    return this.RedSocial.chatMessage;
  }

  set RedChatMessage(count: number) {
    this.setUnread('chatMessage', count);
  }

  get RedChatCrushMessage(): number {
    return this.RedSocial.chatCrushMessage;
  }

  set RedChatCrushMessage(count: number) {
    this.RedSocial.chatCrushMessage = count;
  }

  get applyFriends(): FriendApplyRecord[] | null {
    return this.red.apply_friends;
  }

  /**
   * Null gives a length of 0, the same as an empty list, so only `apply_friends` itself tells "not
   * read yet" from "no requests".
   */
  set applyFriends(requests: FriendApplyRecord[] | null) {
    this.red.apply_friends = requests;
    this.red.apply_friends_length = requests?.length ?? 0;
  }

  /** Merges the server's red points. What the reply leaves out keeps its value. */
  joggle(reply: RedPoints | undefined): void {
    if (!reply) return;
    this.readings++;
    for (const name of keysOf(this.RedPoint)) {
      const mark = reply[name];
      if (!mark) continue;
      const entry = this.RedPoint[name];
      // The name survives a reply without one: `{ remainTimes: 3 }` for `diceCollectionPoint`
      // keeps 'collection.DICE' and sets both the mark and the count to 3.
      entry.module = mark.module ?? entry.module;
      entry.remain = mark.remain;
      entry.remainTimes = mark.remainTimes;
      if (this.isCounted(name)) this.red[name] = entry.remainTimes;
    }
    // An empty list does replace the old one; only an absent list keeps it.
    for (const { list } of COLLECTIONS) this.RedPointExtend[list] = reply[list] ?? this.RedPointExtend[list];
    this.updateApplyCollect();
    this.updateRedPointExtend();
  }

  updateApplyCollect(): void {
    this.red.apply_collect = COLLECTIONS.reduce((sum, { count }) => sum + this.red[count], 0);
  }

  updateRedPointExtend(): void {
    const items = this.RedPointExtend;
    items.collectPoints = COLLECTIONS.reduce((sum, { list }) => sum + items[list].length, 0);
    for (const { list } of COLLECTIONS) {
      items[`${list}Num`] = items[list].length;
      for (const mark of items[list]) this.setCollectPropList(mark);
    }
  }

  setCollectPropList({ module, remainTimes }: RedMark): void {
    const known = this.RedPointExtend.collectPropList;
    // A known entry is reused, so whoever holds it sees the new number. It is separate from the
    // list's own mark, and `remain` is not copied.
    const entry = this.entryOf(module) ?? unmarked(module);
    entry.remainTimes = remainTimes;
    known[module] = entry;
  }

  getPropHaveRed(itemId: number | string): boolean {
    return (this.entryOf(itemId)?.remainTimes ?? 0) > 0;
  }

  /** Clears one item's mark. `itemClass` is a `CollectType`. */
  appearPropRed(itemId: number | string, itemClass: number): void {
    const items = this.RedPointExtend;
    const entry = this.entryOf(itemId);
    // Has to be done here, because the refresh at the end visits only items still listed and would
    // pass over the removed one.
    if (entry) entry.remainTimes = 0;
    const list = collectionOf(itemClass)?.list;
    const index = list ? items[list].findIndex(({ module }) => module === String(itemId)) : -1;
    if (list && index >= 0) items[list] = items[list].toSpliced(index, 1);
    this.updateRedPointExtend();
  }

  /** Clears every mark, so that the next account sees none of this one's. */
  reset(): void {
    Object.assign(this.red, new RedCounts());
    Object.assign(this.RedPointExtend, new RedItems());
    Object.assign(this.RedSocial, new RedUnread());
    const fresh = new RedMarks();
    // The marks are readonly fields, so their contents are overwritten and the bound objects stay.
    for (const name of keysOf(fresh)) Object.assign(this.RedPoint[name], fresh[name]);
  }

  private entryOf(itemId: number | string): RedMark | undefined {
    const known = this.RedPointExtend.collectPropList;
    // The own-property check keeps an id such as 'constructor' from finding something inherited.
    return Object.hasOwn(known, itemId) ? known[itemId] : undefined;
  }

  private isCounted(name: keyof RedMarks): name is CountName {
    return name in this.red;
  }

  private setUnread(name: 'chatPublic' | 'chatMessage', count: number): void {
    const unread = this.RedSocial;
    unread[name] = count;
    // With 2 public and 3 private messages both totals become 5; crush messages are not included.
    unread.social = unread.chatPublic + unread.chatMessage;
    unread.chat = unread.social;
  }
}
