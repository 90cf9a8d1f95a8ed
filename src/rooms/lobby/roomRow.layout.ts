/*
 * Describes a room's row once and builds it under three names, so that each binding class has its
 * own prefab with the same nodes. RowNodes takes its field names from one of them, which lets the
 * same drawing code fill a row of whichever class.
 */
import type { Node } from '@/engine';
import { badge, button, COLORS, kitPicture, label, picture, prefab, row, well } from '@/ui/kit';
import { bindingOf, type Fields } from '@/ui/view/bindingOf';
import { commonPicture, ROOM_LOOKS } from '../roomArt';

/**
 * The lobby's layout takes the widths of its list, banner and filter from here.
 */
export const ROW = { w: 672, h: 236 };
const FACTS_Y = 72;

/**
 * Only the root's name may differ, as RowNodes counts on the same inner names. The heads grow to
 * the right from x -314: four of 108 with gaps of 2 take 438 and end at 124, short of the play
 * button's left edge at 140.
 */
const rowPrefab = (name: string) =>
  prefab(
    name,
    ROW,
    picture(
      'vip-currency-bg',
      { src: commonPicture(ROOM_LOOKS.vip.panel), fit: 'stretch', ...ROW, turns: 'children' },
      badge('Mode', { caption: 'arrowTxt', tone: 'pink', w: 132, h: 44, x: -244, y: FACTS_Y }),
      label('teamTxt', { text: 'vip_row_team', x: -128, y: FACTS_Y, w: 94, size: 21, color: COLORS.mist }),
      well(
        'betMc',
        { w: 140, h: 42, x: -8, y: FACTS_Y, turns: 'children' },
        picture('goldSpr', { src: kitPicture('coin'), size: 44, x: -50 }),
        label('betTxt', { x: 18, w: 88, size: 26 }),
      ),
      label('winnerLab', {
        text: 'label_winner',
        x: 128,
        y: FACTS_Y,
        w: 120,
        size: 22,
        align: 'right',
        color: COLORS.mist,
      }),
      label('winnerTxt', { x: 254, y: FACTS_Y, w: 112, size: 36, align: 'left', color: COLORS.gold, outline: 'night' }),
      row('headsMc', { x: -314, y: -24, anchor_x: 0, gap: 2 }),
      button('playBtn', { caption: 'playTxt', w: 172, h: 76, x: 226, y: 4, greyWhenDisabled: true }),
      button('watchBtn', {
        caption: 'watchTxt',
        text: 'vip_row_watch',
        tone: 'violet',
        w: 172,
        h: 46,
        size: 22,
        x: 226,
        y: -66,
      }),
    ),
  );

export const viewRowLayout = rowPrefab('VIPViewListItem');

/** The nodes of a room's row, whichever class holds them. */
export type RowNodes = Fields<NonNullable<typeof viewRowLayout.blueprint.names>[number]> & { node: Node };

export class RelatedVIPViewListItem extends bindingOf(viewRowLayout) {}
export class RelatedVIPListItem extends bindingOf(rowPrefab('VIPListItem')) {}
export class RelatedRoomVIPItem extends bindingOf(rowPrefab('RoomVIPItem')) {}
