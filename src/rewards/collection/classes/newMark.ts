/** The red point on the cell of an item that the player has not yet tapped. */
import type { Node } from '@/engine';
import { Apps } from '@/model/Apps';
import { PromptRed } from '@/model/redDots/PromptRed';
import { itemRow } from '../entries';

export function showNewMark(mark: Node, propId: number): void {
  mark.active = PromptRed.Ins.getPropHaveRed(propId);
}

export function clearNewMark(mark: Node, propId: number): void {
  if (mark.active) Apps.redProxy.redPointAckProp(String(propId), itemRow(propId).propType ?? 0);
  mark.active = false;
}
