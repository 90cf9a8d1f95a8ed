/*
 * Reads which boards the players of a room have equipped and applies two of them. The player's own
 * board becomes the skin of LudoAgent, while the host's board picks the backdrop on view. A player
 * who is not in the data changes neither.
 */
import { Sprite } from '@/engine';
import { LudoSkin } from '@/game/board/LudoSkin';
import { LudoAgent } from '@/game/offline/client/LudoAgent';
import { ModelLocator } from '@/model/ModelLocator';
import { Exceptionals } from '@/model/tables/Exceptionals';
import type { RoomPlayerGameData } from '@/model/wire/ludo';
import type { RelatedRoomView } from './RoomView.layout';

/** Dresses the room like the board of `hostId`. For a board that this version lacks, the plain backdrop shows. */
export function showBoardOf(view: RelatedRoomView, hostId: string | undefined, players: RoomPlayerGameData): void {
  const { playerGameData = [], playerEquipInfo = [] } = players;
  const indexOf = (id?: string) => playerGameData.findIndex(({ userId }) => userId === id);
  // The two lists match by position. An id that is not found gives index -1, which holds no
  // equipment, so the default board stands in.
  const boardOf = (id?: string) => playerEquipInfo[indexOf(id)]?.chessboardEquip ?? Exceptionals.DEFAULT_BOARD_EQUIP;
  if (indexOf(ModelLocator.userId) < 0) return;
  LudoAgent.inst.skin = new LudoSkin(boardOf(ModelLocator.userId));

  const boardId = boardOf(hostId);
  const shown = view.background.child(`board-${boardId}`);
  for (const board of view.background.children) board.active = board === shown;
  const sprite = shown?.child(`bg-${boardId}`)?.getComponent(Sprite);
  const uncover = () => {
    if (!shown || shown.active) view.plainBg.active = !sprite?.spriteFrame;
  };
  // Runs now and again after the load, so the plain backdrop covers the wait; the check on
  // shown.active keeps a late load from touching another board's backdrop.
  uncover();
  if (sprite && !sprite.spriteFrame) new LudoSkin(boardId).loadImage(sprite, 'room', uncover);
}
