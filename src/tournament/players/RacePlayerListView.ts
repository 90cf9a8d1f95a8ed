/*
 * Shows the registered players of the current room in a pop-up, with the layout and the views
 * together. The list reads the players once from the race proxy and adds one row view for each to
 * the scrolled column. A row marks the player's own entry, and a touch on its head area swaps the
 * list for that player's profile.
 */
import { Mask, ScrollView, type Touch } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import type { TourPlayerData } from '@/model/wire/ludo';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { COLORS, column, dimmer, fullScreen, group, label, link, plate, prefab, use } from '@/ui/kit';
import { addView } from '@/ui/view/addView';
import { bindingOf, popUpOf } from '@/ui/view/bindingOf';
import { FRAME_HEADING, gilded, heading, hollow } from '../look/arena.layout';

const ROW = { w: 520, h: 96 };
/**
 * Eight rows with their gaps take 8 * 96 + 7 * 8 = 824 units and just fit; a ninth makes the list
 * scroll.
 */
const LIST = { w: ROW.w, h: 830 };
const NAME = { x: 54, w: 372, size: 32, align: 'left' } as const;

/**
 * The two name labels lie in the same place, dark for the cream plate and light for the hollow.
 * The row view shows one of them.
 */
const item = prefab(
  'RacePlayerItem',
  ROW,
  hollow('Row', ROW),
  plate('lightNode', { ...ROW, color: COLORS.cream }),
  group('head', { x: -200, w: 160, h: 132, scale: 0.72 }),
  label('nameSelfTxt', { ...NAME, color: COLORS.ink }),
  label('nameOtherTxt', NAME),
);

/**
 * The content hangs by its top edge from the top of the view, at 830 / 2 = 415, so that it grows
 * downwards.
 */
const list = fullScreen(
  'RacePlayeListView',
  dimmer('mask'),
  gilded(
    { w: 584, h: 950, y: -10 },
    group(
      'scrollView',
      { ...LIST, y: -16, with: [use(ScrollView, { content: link('view/content') })] },
      group('view', { ...LIST, with: [use(Mask)] }, column('content', { ...LIST, y: LIST.h / 2, anchor_y: 1, gap: 8 })),
    ),
    heading({ text: 'translate_523', ...FRAME_HEADING }),
  ),
);

export class RelatedRacePlayerItem extends bindingOf(item)<TourPlayerData> {}
export class RelatedRacePlayeListView extends popUpOf(list, 'container')<undefined> {}

/** One registered player. */
export class RacePlayerItemReflex extends RelatedRacePlayerItem {
  private userId = '';

  override initUI(player: TourPlayerData): void {
    this.userId = player.userId ?? '';
    // Compared as text, since the player's id is kept as a string here. A missing id becomes an
    // empty string.
    const isOwn = this.userId === String(ModelLocator.user.userId);
    this.lightNode.active = isOwn;
    this.nameSelfTxt.node.active = isOwn;
    this.nameOtherTxt.node.active = !isOwn;
    (isOwn ? this.nameSelfTxt : this.nameOtherTxt).string = player.nickName ?? '';
    showAvatar(this.head, { ...avatarOf(player), interactive: true });
  }

  override initEvent(on: boolean): void {
    this.wire(on, this.head, 'touch-end', this.onTouchHead);
  }

  /** A tap on the avatar itself passes by here too, but the avatar answers it and the list stays. */
  private onTouchHead({ target }: Touch): void {
    // Touches that began on a child, such as the avatar, arrive here with that child as target.
    if (target !== this.head) return;
    veltro.gui.open(UIID.PlayerInfoNew, { viewedUserId: Number(this.userId) });
    veltro.gui.remove(UIID.RacePlayerListView);
  }
}

/** The room's players, as they were when the list opened. */
export class RacePlayerListView extends RelatedRacePlayeListView {
  override initUI(): void {
    // Without game data the list opens with no rows. Nothing here listens for changes, so later
    // arrivals do not appear.
    for (const player of Apps.raceMainProxy.playerGameData?.tourPlayerData ?? [])
      addView(this.content, RacePlayerItemReflex, player);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { mask: this.uiAniClose });
  }
}
