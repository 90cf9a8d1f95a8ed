/** What a room's row in the lobby shows, and what its PLAY does. */
import type { Node } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Money } from '@/model/EnumLocator';
import { Notices } from '@/model/Notices';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { TableUtils } from '@/model/tables/TableUtils';
import { GameStatus } from '@/model/wire/ludo';
import type { RoomRecord } from '@/net/api/rooms';
import { enterRoom } from '@/ui/match/enterRoom';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { addView } from '@/ui/view/addView';
import { joinKnownRoom } from '../lookUpRoom';
import { reportVipButton } from '../reports';
import { HeadViewReflex } from './HeadViewReflex';
import type { RowNodes } from './roomRow.layout';

const { indent } = Utils.Tool;
const SMALL_ICON = 1;

/**
 * Sets each changing part anew, because the list reuses a row for other rooms and the earlier
 * room's values are still in it.
 */
export function drawRoom(row: RowNodes, { entranceId, gameStatus, playerList }: RoomRecord): void {
  // The defaults cover columns that an entrance lacks: a stake of 0 in gold, and no seats.
  const {
    winAwardList,
    gameMode,
    entranceFee = 0,
    entranceFeeType = Money.Gold,
    entranceNum = 0,
  } = entranceOf(entranceId);
  const isGaming = gameStatus === GameStatus.GAMING;
  row.winnerTxt.string = indent(winAwardList?.[0] ?? 0);
  row.arrowTxt.string = TableUtils.Alias.mode(gameMode);
  row.betTxt.string = indent(entranceFee);
  // Not awaited, so the rest of the row is drawn without waiting for the icon.
  void showWhenLoaded(row.goldSpr, ResCtrl.Ins.getAssetsFlagSpriteAsync(entranceFeeType, SMALL_ICON));
  row.playTxt.string = LanguageData.getLangByID(isGaming ? 'vip_row_gaming' : 'vip_row_play');
  row.playBtn.interactable = !isGaming;
  const heads = row.headsMc.getComponentsInChildren(HeadViewReflex);
  // splice keeps the first entranceNum heads in the array and returns the others. With four heads
  // and two seats, two are destroyed, two redrawn and none added; with two heads and four seats,
  // two are redrawn and two added.
  for (const surplus of heads.splice(entranceNum)) surplus.node.destroy();
  // Past the end of playerList this passes undefined, which draws an empty seat.
  for (const [seat, head] of heads.entries()) head.show(playerList[seat]);
  for (let seat = heads.length; seat < entranceNum; seat++) addView(row.headsMc, HeadViewReflex, playerList[seat]);
}

/** Nobody can watch a room's match yet, and the row says so. */
export const tellWatching = (): void => veltro.gui.toast('coming_soon', true);

/** `mayAsk` is a last check before the server is asked. */
export async function joinRoom(row: Node, room: RoomRecord | undefined, mayAsk = () => true): Promise<void> {
  // Reported first, so a tap that leads nowhere counts as well.
  reportVipButton('vip_join_room', 'join_room');
  if (!room?.roomId) return;
  const { roomId, entranceId, fakeRoom } = room;
  // Comes before mayAsk, so a placeholder gives the same toast without a working socket.
  if (fakeRoom === 1) return veltro.gui.toast('translate_360', true);
  if (!mayAsk()) return;
  await enterRoom(row, joinKnownRoom(roomId), { entranceId }).catch((refusal) => {
    // A rejection with no reason ends quietly. Any other sends the notice on which VIPMediator
    // searches again, since the list no longer matches what the server allows. Neither reaches the
    // caller.
    if (refusal !== undefined) Apps.facade.sendNotification(Notices.Room.APP_ROOM_UPDATE_LIST);
  });
}
