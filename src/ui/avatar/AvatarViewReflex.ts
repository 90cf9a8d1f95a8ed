/*
 * Fills the avatar's nodes from a record of parameters and keeps them right when the record
 * changes. initUI passes through updateInfo, which normalises the record, resets the portrait for
 * a new user and then loads portrait and frame side by side. The last user and frame shown are
 * remembered, to tell a new player from a refresh. The turn ring is driven separately by showCD
 * and updateCD.
 */
import { Button, Skeleton, setSubject } from '@/engine';
import { veltro } from '@/framework/veltro';
import { CollectType } from '@/model/EnumLocator';
import { isInNewcomerMatch } from '@/model/player/newcomerTable';
import { TableUtils } from '@/model/tables/TableUtils';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { isOwnAvatar, ResCtrl } from '../res/ResCtrl';
import { showProp } from '../rewards/showProp';
import { type AvatarViewParams, RelatedAvatarView } from './AvatarView.layout';

export type { AvatarViewParams };

export const NO_FRAME = -1;

/**
 * A function, so that the table is read when a default frame is needed and not at import.
 */
const defaultFrame = () =>
  Number(TableUtils.Query.keysResult('PropsList', [{ propType: CollectType.Frame }, { default: 1 }]));

/** A player: portrait, frame and turn ring. A tap opens the player's card. */
export class AvatarViewReflex extends RelatedAvatarView {
  /**
   * After updateInfo this is the caller's own object, not a copy.
   */
  cfg: AvatarViewParams = {};
  inited = false;

  /** Kept apart from `cfg`, since a host may reuse one record for the next player. */
  private shownUser = '';
  /**
   * Undefined at first, so that even frame 0 counts as a change.
   */
  private shownFrame: number | undefined;

  override initUI(params: AvatarViewParams = {}): void {
    this.inited = true;
    void this.updateInfo(params, true);
  }

  override initEvent(on: boolean): void {
    this.wireTap(on, this.node, this.openCard);
  }

  /** Shows another player, or the same one changed. It does nothing before the widget has started. */
  async updateInfo(params: AvatarViewParams, first = false): Promise<void> {
    if (!this.inited || !this.isValid) return;
    const { userId, avatar, interactive } = params;
    // Text that is no number becomes 0: 'abc' gives no preset, '106002' gives 106002. A frame of
    // -1 is kept.
    const [locally, frame] = [Number(params.locally) || 0, Number(params.frame) || 0];
    this.cfg = Object.assign(params, { locally, frame });
    // The string '0' is truthy, hence the separate check for zero.
    this.node.getOrAddComponent(Button).interactable = Boolean(interactive && userId && Number(userId) !== 0);

    const user = String(userId ?? '');
    // A new user gets the default portrait at once, so the previous face doesn't stay up during
    // the load. The same user keeps the current one until the next is ready.
    if (first || user !== this.shownUser)
      void ResCtrl.Ins.showPortrait(this.avatarSpr, ResCtrl.Ins.getDefaultPortrait());
    this.shownUser = user;
    setSubject(this.node, user);
    const portrait = locally > 0 ? this.showPreset(locally) : avatar?.startsWith('http') && this.avatarImage();
    await Promise.all([portrait, this.showFrame(frame)]);
  }

  avatarImage(): Promise<void> {
    const { avatar } = this.cfg;
    const catalog = ResCtrl.Ins;
    // A picture already in the map is reused; an address that isOwnAvatar turns down gives null
    // and no probe.
    const source = isOwnAvatar(avatar) ? (catalog.avatarMaps.get(avatar) ?? catalog.probeAvatar(avatar)) : null;
    return catalog.showPortrait(this.avatarSpr, source);
  }

  /** Switches to a preset portrait, or with 0 back to the address. */
  updateLocally(id: number): Promise<void> {
    this.cfg.locally = id;
    return id === 0 ? this.avatarImage() : this.showPreset(id);
  }

  /** `fill` is the share of the turn that is left. */
  showCD(showRing: boolean, showText: boolean, text: number | string, fill: number): void {
    this.timeSpr.node.active = showRing;
    this.timeTxt.node.active = showText;
    this.timeShade.active = showText;
    this.updateCD(text, fill);
  }

  /**
   * Leaves visibility alone, so it can be called over and over during a turn.
   */
  updateCD(text: number | string, fill: number): void {
    this.timeSpr.fillRange = fill;
    this.timeTxt.string = String(text);
  }

  private showPreset(id: number): Promise<void> {
    const catalog = ResCtrl.Ins;
    return catalog.showPortrait(this.avatarSpr, catalog.getAvatarPortrait(id) ?? catalog.getAvatarPortraitAsync(id));
  }

  private async showFrame(frame: number): Promise<void> {
    // The frame is noted before the load is awaited, so a repeated call for it doesn't start
    // again.
    if (frame === this.shownFrame) return;
    this.shownFrame = frame;
    // Both kinds of frame are cleared first, as the next may be still where the last was animated.
    this.aniSp.getOrAddComponent(Skeleton).skeletonData = null;
    this.frameSpr.spriteFrame = null;
    this.aniSp.active = false;
    this.frameSpr.node.active = frame !== NO_FRAME;
    if (frame === NO_FRAME) return;
    const slots = { iconSpr: this.frameSpr, iconSpine: this.aniSp };
    // Frame 0 is falsy and so becomes the default frame.
    await showProp(slots, frame || defaultFrame());
  }

  private openCard(): void {
    const { userId, source, onLineStatus } = this.cfg;
    veltro.gui.open(UIID.PlayerInfoNew, { viewedUserId: Number(userId), source, onLineStatus });
    FirebaseAnalysis.analytics('avatar_click');
    if (isInNewcomerMatch()) {
      FirebaseAnalysis.analytics(FirebaseEventNames.newPlayer_avatar_click);
    }
  }
}
