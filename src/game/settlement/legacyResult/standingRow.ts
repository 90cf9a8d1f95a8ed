/** A row of the one-screen results, which have their places laid out in advance. */

import { Label, type Node, Sprite } from '@/engine';
import type { GamePlayerResult } from '@/model/wire/ludo';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { COLORS, group, label, plate } from '@/ui/kit';
import { componentAt, nodeAt } from '../../board/nodeAt';
import { ROW, rematchRefusal, rematchWish } from '../look/frame';
import { isOwn } from '../outcome';
import { offerFriendship } from '../rows/fellowPlayers';
import {
  AVATAR_SCALE,
  bankruptMark,
  COLUMN,
  coinIcon,
  friendButton,
  MEDALS,
  medal,
  nameLabel,
  TAKINGS,
} from '../rows/rowParts';
import type { RowNames } from './rowNames';

/** Only so many places show what they have won. */
export const PAID_PLACES = 2;

/**
 * What depends on the player starts hidden: the row itself, the winnings and the friend button.
 * The medal set from the index is provisional, and `Standing` replaces it with that of the
 * player's rank.
 */
export const standingRow = (names: RowNames, index: number) =>
  plate(
    names.row,
    { ...ROW, color: index === 0 ? COLORS.cream : COLORS.lilac, active: false, turns: 'children' },
    medal(names.medal, index + 1, { x: COLUMN.place }),
    group(names.avatar, { x: COLUMN.avatar, scale: AVATAR_SCALE }),
    nameLabel(names.nickname, 176),
    group(
      names.win,
      { x: 94, active: false, turns: 'children' },
      coinIcon(names.coin),
      label(names.amount, { size: 28, color: TAKINGS.gain.color, outline: 'night', align: 'left', x: 78, w: 112 }),
    ),
    friendButton(names.addFriend, { x: COLUMN.like, y: 2, active: false }),
    bankruptMark(names.bankrupt, 'translate_230', { x: COLUMN.avatar, y: -42, caption: names.bankruptWord }),
    rematchWish(names.wish),
    rematchRefusal(names.refusal),
  );

/** A player in their row. */
export class Standing {
  /**
   * Making a standing already draws it: the constructor shows the row and writes into its nodes,
   * so there should be one for each row in use.
   */
  constructor(
    readonly player: GamePlayerResult,
    private readonly row: Node,
    private readonly names: RowNames,
  ) {
    // Ranks count from 1 and the pictures from 0, so rank 4 takes the picture at 3. A missing rank
    // looks at -1, finds nothing, and the medal is hidden below.
    const picture = MEDALS[(player.rank ?? 0) - 1];
    row.active = true;
    this.part('medal').active = picture !== undefined;
    if (picture) componentAt(row, names.medal, Sprite).picture = picture;
    componentAt(row, names.nickname, Label).string = player.nickName ?? '';
    showAvatar(this.part('avatar'), { ...avatarOf(player), interactive: true });
  }

  part(role: 'medal' | 'avatar' | 'win' | 'addFriend' | 'bankrupt' | 'wish' | 'refusal'): Node {
    return nodeAt(this.row, this.names[role]);
  }

  /**
   * The label and coin are handed back so that a caller can go on to change them. Both are looked
   * up inside the `win` group, not in the row.
   */
  showCoins(text: string): { amount: Label; coin: Node } {
    const win = this.part('win');
    const amount = componentAt(win, this.names.amount, Label);
    win.active = true;
    amount.string = text;
    return { amount, coin: nodeAt(win, this.names.coin) };
  }
}

/** Puts the players in a plate's rows, as far as those go. `idOf` gives the id by which a profile is asked for. */
export function fillPlate(
  plate: Node,
  rows: readonly RowNames[],
  players: readonly GamePlayerResult[],
  idOf: (userId: string) => string | number = String,
): Standing[] {
  // Rows beyond the players stay hidden, and players beyond the rows are left out. As the players
  // fill the rows from the top without gaps, an index in the returned list is also the row's
  // index, which the friend buttons rely on.
  return rows.flatMap((names, index) => {
    const player = players[index];
    if (!player) return [];
    const standing = new Standing(player, nodeAt(plate, names.row), names);
    // Not awaited, so the standings are returned before the profile has answered and the button
    // may appear later. The player's own row is never asked about.
    if (!isOwn(player)) void offerFriendship(standing.part('addFriend'), idOf(player.userId ?? ''));
    return standing;
  });
}
