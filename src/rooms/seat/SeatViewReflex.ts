/*
 * Runs one seat on the room screen. The caller sets it up once with a seat number, then reports
 * who sits there, whether they are ready and what they say. Filling and clearing the seat go
 * through one private step, so the stored user id and the invite parts change together. The info
 * and kick taps read that id at the moment of the tap. A kick is only asked for here, through a
 * dialog; the seat stays as it is until its caller updates or clears it.
 */
import { type Node, setSubject, tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import { PlayerChatReflex } from '@/game/match/chat/PlayerChatReflex';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import type { GameRoomChatNotifyResp, PlayerEquipInfo, PlayerGameData } from '@/model/wire/ludo';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { tips } from '@/ui/dialogs/tips';
import { swapSides } from '@/ui/kit';
import { reportInRoom } from '../reports';
import { roomPicture } from '../roomArt';
import { RelatedSeatView } from './SeatView.layout';

const MARK_SECONDS = 0.25;

/** One seat of the room screen. Empty, it invites; taken, it shows its player, and offers the owner to remove them. */
export class SeatViewReflex extends RelatedSeatView {
  seatNo = 0;
  /** Empty while nobody sits here. */
  userId = '';

  get __voiceNode(): Node {
    return this.voice;
  }

  get __voiceToggle(): Node {
    return this.voiceTog;
  }

  /**
   * Looked up at each use, and may be null. The optional calls then drop the message instead of
   * throwing.
   */
  private get bubble(): PlayerChatReflex | null {
    return this.playerChat.getComponentInChildren(PlayerChatReflex);
  }

  override initUI(seatNo: number): void {
    const { layoutMc, readyMc, optionsBtn, options, vipHomeowner } = this;
    this.seatNo = seatNo;
    this.chairSpr.picture = roomPicture(`seat-${seatNo}`);
    this.bubble?.initDir(seatNo);
    // A seat at or left of the UI root's x origin keeps the layout as drawn; one to the right is
    // mirrored. Negating the badge's angle is relative, so a second run on the same nodes would
    // turn it back.
    if (veltro.gui.ui.toLocal(this.node.worldPosition).x <= 0) return;
    for (const node of [layoutMc, readyMc, optionsBtn.node, options, vipHomeowner]) swapSides(node);
    vipHomeowner.angle = -vipHomeowner.angle;
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      seatBtn: this.invite,
      optionsBtn: this.toggleOptions,
      infoBtn: () => veltro.gui.open(UIID.PlayerInfoNew, { viewedUserId: Number(this.userId) }),
      kickBtn: this.askToKick,
    });
  }

  updatePlayer(player: PlayerGameData, equip: PlayerEquipInfo = {}, ownerId = ''): void {
    const { userId = '', avatar, nickName = '' } = player;
    // The default ownerId is empty, and so is the userId of a free seat. Without the first test
    // the two would match, and a free seat would wear the owner's badge.
    const isOwnersSeat = ownerId !== '' && userId === ownerId;
    const mayKick = ownerId !== '' && ownerId === ModelLocator.userId && !isOwnersSeat;
    // Has to run before occupy overwrites this.userId, or the comparison would always hold and a
    // menu opened for one player would stay open for the next. The &&= can close the menu but
    // never open it.
    this.options.active &&= mayKick && userId === this.userId;
    this.occupy(userId, nickName);
    const looks = { userId, avatar, locally: equip.avatarEquip, frame: equip.frameEquip, interactive: true };
    showAvatar(this.avatarMc, looks);
    this.vipHomeowner.active = isOwnersSeat;
    this.optionsBtn.node.active = mayKick;
  }

  updateReady(ready: boolean): void {
    const { readyMc } = this;
    // Only the change from hidden to shown pops the mark, so a repeated report doesn't restart the
    // tween.
    if (ready && !readyMc.active)
      tween(readyMc).set({ scale: 0 }).to(MARK_SECONDS, { scale: 1 }, { easing: 'backOut' }).start();
    readyMc.active = ready;
  }

  clearPlayer(): void {
    this.occupy('', '');
    showAvatar(this.avatarMc, undefined);
    for (const node of [this.readyMc, this.voice, this.vipHomeowner, this.optionsBtn.node, this.options])
      node.active = false;
  }

  say(message: GameRoomChatNotifyResp): void {
    this.bubble?.showMessage(message);
  }

  private occupy(userId: string, nickname: string): void {
    const isEmpty = userId === '';
    this.userId = userId;
    setSubject(this.node, userId);
    this.nicknameTxt.string = nickname;
    this.seatBtn.interactable = isEmpty;
    this.vacancy.active = isEmpty;
    this.inviteHint.active = isEmpty;
  }

  private invite(): void {
    reportInRoom('seat_invite');
    veltro.gui.open(UIID.RoomInviteDialog, undefined, tips.getPopCommonEffect());
  }

  private toggleOptions(): void {
    this.options.active = !this.options.active;
  }

  private askToKick(): void {
    const { roomId, gameType } = ModelLocator;
    const player = { playerUserId: this.userId, playerNickName: this.nicknameTxt.string };
    veltro.gui.open(UIID.KickPopUp, { roomId, gameType, ...player });
  }
}
