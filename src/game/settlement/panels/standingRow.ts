/** A row of the one-screen results, which have their places laid out in advance. */
import { Label, type Node } from '@/engine';
import type { GamePlayerResult } from '@/net/proto/ludo';
import { COLORS, group, label, plate } from '@/ui/kit';
import { componentAt, nodeAt } from '../../board/nodeAt';
import { ROW, rematchRefusal, rematchWish } from '../look/frame';
import { hasPlace, isOwn } from '../outcome';
import { offerFriendship, showAvatar } from '../rows/fellowPlayers';
import { AVATAR_SCALE, bankruptMark, COLUMN, coinIcon, friendButton, medal, nameLabel } from '../rows/rowParts';

/**
 * The row, its 'Win' group and its 'AddFriend' button start hidden. `fillPlate` turns the row on
 * and `showCoins` the coins. Both find their nodes by the names given here, so a renamed node must
 * be renamed there too.
 */
export const standingRow = (name: string, place: number) =>
  plate(
    name,
    { ...ROW, color: place === 1 ? COLORS.cream : COLORS.lilac, active: false },
    medal('Medal', place, { x: COLUMN.place }),
    group('Avatar', { x: COLUMN.avatar, scale: AVATAR_SCALE }),
    nameLabel('Name', 176),
    group(
      'Win',
      { x: 94, active: false },
      coinIcon('Coin'),
      label('Amount', { size: 28, color: '#FEDF23', outline: 'night', align: 'left', x: 78, w: 112 }),
    ),
    friendButton('AddFriend', { x: COLUMN.like, y: 2, active: false }),
    bankruptMark('Bankrupt', 'translate_230', { x: COLUMN.avatar, y: -42 }),
    rematchWish('Wish'),
    rematchRefusal('Refusal'),
  );

/**
 * Keeps a player together with the row it was put in, so later steps such as coins and taps need
 * no matching by index.
 */
export interface Standing {
  row: Node;
  player: GamePlayerResult;
}

/** Puts the players in a plate's rows, as far as those go. */
export function fillPlate(
  plate: Node,
  players: readonly GamePlayerResult[],
  idOf: (userId: string) => string | number = String,
): Standing[] {
  plate.active = true;
  // The rows set the limit. Four rows and two players give two standings and leave the last two
  // rows untouched; five players on four rows lose the fifth.
  return plate.children.flatMap((row, index) => {
    const player = players[index];
    if (!player) return [];
    row.active = true;
    nodeAt(row, 'Medal').active = hasPlace(player);
    componentAt(row, 'Name', Label).string = player.nickName ?? '';
    showAvatar(nodeAt(row, 'Avatar'), player);
    // The player's own row gets no offer. The others are not awaited, so the standings return at
    // once and a button may change later.
    if (!isOwn(player)) void offerFriendship(nodeAt(row, 'AddFriend'), idOf(player.userId ?? ''));
    return { row, player };
  });
}

export function showCoins(row: Node, amount: string): Label {
  nodeAt(row, 'Win').active = true;
  // `Object.assign` returns its target, so the caller receives the label itself and can go on
  // styling it.
  return Object.assign(componentAt(row, 'Win/Amount', Label), { string: amount });
}

/** What changes sides in a right-to-left language. */
export const cellsOf = ({ row }: Standing): Node[] => [
  ...row.children,
  ...['Win', 'Wish', 'Refusal'].flatMap((name) => nodeAt(row, name).children),
];
