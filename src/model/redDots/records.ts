/** The four records that red dots are bound to. Layouts name these fields, so they are a format. */

import { CollectType } from '../EnumLocator';
import type { FriendApplyRecord } from '../records/players';
import type { RedMark } from './marks';

/** Each category of the collection: its count in `red`, its list of item marks, and its name on the wire. */
export const COLLECTIONS = [
  { type: CollectType.Dice, count: 'diceCollectionPoint', list: 'dicePoints', wireName: 'DICE' },
  { type: CollectType.Token, count: 'pieceCollectionPoint', list: 'piecePoints', wireName: 'PIECE' },
  { type: CollectType.Board, count: 'chessboardCollectionPoint', list: 'chessboardPoints', wireName: 'CHESSBOARD' },
  { type: CollectType.Frame, count: 'frameCollectionPoint', list: 'framePoints', wireName: 'FRAME' },
  {
    type: CollectType.Avatar,
    count: 'presetAvatarCollectionPoint',
    list: 'presetAvatarPoints',
    wireName: 'PRESET_AVATAR',
  },
] as const;

export type ItemListName = (typeof COLLECTIONS)[number]['list'];

export const collectionOf = (itemClass: number) => COLLECTIONS.find(({ type }) => type === itemClass);

export const unmarked = (module: string): RedMark => ({ module, remain: false, remainTimes: 0 });

/** Tag `RED`. */
export class RedCounts {
  /** Null until it has been read from the server. */
  apply_friends: FriendApplyRecord[] | null = null;
  apply_friends_length = 0;
  /** The sum of the five collection counts. */
  apply_collect = 0;
  signRedPoint = 0;
  battlePassPoint = 0;
  friendPoint = 0;
  diceCollectionPoint = 0;
  frameCollectionPoint = 0;
  chessboardCollectionPoint = 0;
  pieceCollectionPoint = 0;
  presetAvatarCollectionPoint = 0;
}

/** Tag `REDPOINT`. */
export class RedMarks {
  readonly avaiableOfficalGroupCoinRedPoint = unmarked('officialGroup');
  readonly battlePassPoint = unmarked('battlePass');
  readonly chessboardCollectionPoint = unmarked('collection.CHESSBOARD');
  readonly diceCollectionPoint = unmarked('collection.DICE');
  readonly frameCollectionPoint = unmarked('collection.FRAME');
  readonly friendPoint = unmarked('friend');
  readonly pieceCollectionPoint = unmarked('collection.PIECE');
  readonly presetAvatarCollectionPoint = unmarked('collection.PRESET_AVATAR');
  readonly signRedPoint = unmarked('sign');
  readonly vipRedPoint = unmarked('vip');
  readonly chestRedPoint = unmarked('chest');
  readonly adRedPoint = unmarked('ad');
  readonly levelPackRedPoint = unmarked('levelPack');
  readonly rankPackRedPoint = unmarked('rankPack');
  readonly dailyTaskRedPoint = unmarked('dailyTask');
  readonly dailyMatchTaskRedPoint = unmarked('dailyMatchTask');
}

/** Tag `REDPOINTEXTEND`. An item's mark has the item's id as its `module`. */
export class RedItems {
  dicePoints: RedMark[] = [];
  piecePoints: RedMark[] = [];
  chessboardPoints: RedMark[] = [];
  framePoints: RedMark[] = [];
  presetAvatarPoints: RedMark[] = [];
  dicePointsNum = 0;
  piecePointsNum = 0;
  chessboardPointsNum = 0;
  framePointsNum = 0;
  presetAvatarPointsNum = 0;
  /** The sum of the five lengths. */
  collectPoints = 0;
  /** Every item that a list has ever named, by id. */
  collectPropList: Record<string, RedMark> = {};
}

/** Tag `REDSOCIAL`: unread messages. */
export class RedUnread {
  chatPublic = 0;
  chatMessage = 0;
  chatCrushMessage = 0;
  /** Public and private together. The hall zeroes `social` while its friends page shows; `chat` stays. */
  social = 0;
  chat = 0;
}
