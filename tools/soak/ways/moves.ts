/** What a player does on the way. */
import { EditBox, hitTest, type Node } from '@/engine';
import { centreOf, tap } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { centredCard } from '@/hall/modes/modes.fixture';
import { findNodes, textOf } from '@/ui/testing/startUi';
import type { Player } from './players';

export interface Move {
  /** What has to be in reach for it. Without it nothing has. */
  find?(): Node | undefined;
  make(player: Player, node?: Node): unknown;
}

export interface Way {
  /** Brings a player to where it begins. */
  from(): Promise<Player>;
  /** What begins it, if that is no tap. */
  begin?(player: Player): unknown;
  /** A text is the name of a control, or the end of its path. */
  moves?: (string | Move)[];
  /** What the player sees once it is done. */
  until(player: Player): unknown;
}

/** Whether a tap in the middle of it would reach it, or the control that it is a part of. */
export function takesTaps(node: Node): boolean {
  const hit = hitTest(centreOf(node));
  return !!hit && (hit.isWithin(node) || (node.isWithin(hit) && hit.parent !== veltro.gui.root));
}

export const inReach = (path: string): Node | undefined => findNodes(path).findLast(takesTaps);

const tapNode = (_player: Player, node?: Node) => node && tap(node);

export const press = (path: string): Move => ({ find: () => inReach(path), make: tapNode });

/** A part of the row that shows this text. */
export const pressIn = (row: string, text: string, part: string): Move => ({
  find: () =>
    findNodes(row)
      .filter((node) => textOf(node).includes(text))
      .flatMap((node) => findNodes(part, node))
      .find(takesTaps),
  make: tapNode,
});

export const write = (path: string, text: string | ((player: Player) => string)): Move => ({
  find: () => inReach(path),
  make(player, node) {
    const box = node?.getComponentInChildren(EditBox);
    if (!box) return;
    box.focus();
    box.string = '';
    box.type(typeof text === 'string' ? text : text(player));
  },
});

/** Others do something, once. */
export const meanwhile = (happen: (player: Player) => unknown): Move => ({ make: happen });

/** The button of the table in the middle of mode selection. */
export const play: Move = {
  find: () => findNodes('playBtn', centredCard()?.node).findLast(takesTaps),
  make: tapNode,
};
