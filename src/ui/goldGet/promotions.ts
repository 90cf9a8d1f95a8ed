import type { Node } from '@/engine';
import type { PackGroups } from '@/net/api/shop';

/** The promotion pages belong to a later room, so start-up puts the way to show them here. */
export const promotions: { show?: (parent: Node, data: PackGroups) => Promise<unknown> } = {};
