/*
 * Redraws one seat of the start view from its record, or as a free seat when there is none. Each
 * call sets name, lock, ready mark and portrait anew, so a seat can pass from one player to the
 * next without being cleared. If the layout lacks one of these parts, the seat is left untouched.
 */
import { Label, type Node, Sprite } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { ModelLocator } from '@/model/ModelLocator';
import type { SeatInfo } from '@/model/records/modelRecords';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { isReady } from '../room/RoomSeats';
import { PORTRAIT } from './StartView.layout';

const NAME_COLORS = { own: '#FFEA00', other: '#FCFFE6' };

/** Fills one seat of the start view. */
export function drawSeat(seat: Node, record: Partial<SeatInfo> = {}): void {
  const { userId = '', nickName = '', avatar, isMaster, lockStatus } = record;
  const catalog = ResCtrl.Ins;
  const portrait = seat.child('mask/sp-avatar')?.getComponent(Sprite);
  const name = seat.child('lab-nickname')?.getComponent(Label);
  const mark = seat.child('sp-ready')?.getComponent(Sprite);
  const lock = seat.child('sp-lock');
  if (!portrait || !name || !mark || !lock) return;

  name.string = userId ? Utils.Tool.formatNickname(nickName) : '';
  name.color = userId === ModelLocator.userId ? NAME_COLORS.own : NAME_COLORS.other;
  // A player in the seat wins over the lock.
  lock.active = !userId && lockStatus === 1;
  mark.node.active = userId !== '' && isReady(record);
  if (mark.node.active)
    void showWhenLoaded(mark, isMaster ? catalog.getAvatarMasterAsync() : catalog.getAvatarVisitorAsync());

  // Resets the size a former picture may have left. The default avatar follows, and is all that a
  // free seat gets.
  Object.assign(portrait.node, { scale: 1, w: PORTRAIT, h: PORTRAIT });
  void showWhenLoaded(portrait, catalog.getDefaultAvatarAsync());
  if (userId) void catalog.renderAvatar(portrait, userId, avatar);
}
