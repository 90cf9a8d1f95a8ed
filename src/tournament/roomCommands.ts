/** The ways into a tournament room and out of it. */
import { clock } from '@/engine/clock';
import { LanguageData } from '@/framework/language/LanguageData';
import { Command } from '@/framework/mvc/Command';
import type { Notification } from '@/framework/mvc/Notification';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { leaveSeries } from '@/model/player/newcomerSeries';
import { UIID } from '@/model/UIID';
import { MsgId, TournamentTransferStatusEnum as Status, type TourRoomDataNotifyResp } from '@/model/wire/ludo';
import { Routing } from '@/net/api/Routing';
import { askQuietly } from '@/net/http/ask';
import { ProtoUtil } from '@/net/ProtoUtil';
import { noteAccount } from '@/net/proxies/forgetAccount';
import { isAtBoard, isSeated } from '@/ui/match/backToHall';
import { whileOnScreen } from '@/ui/match/whileHere';
import { completedRoomOf } from './completedRoom';
import { RaceHttpErrCodeDefine as Code, withRaceTip } from './RaceTipsDefine';

const { getLangByID } = LanguageData;
const { apis } = Routing;
/** What leads to a room, and goes when one is entered. */
const LOBBIES = [UIID.RaceRoomList, UIID.RaceHostRoomList, UIID.RaceJoinedRoomList];
const SPINNER_AFTER_MS = 1000;
/** The refusals to one who is out already, as when the answer to an earlier request was lost. */
const GONE: unknown[] = [Code.USER_NOT_IN_TOURNAMENT_ROOM, Code.TOURNAMENT_ROOM_NOT_EXISTS];

function showRoom(data: TourRoomDataNotifyResp, readOnly: boolean): void {
  const room = Apps.raceMainProxy;
  room.raceRoomStatus = data.tourTransferStatus || Status.RECRUITING;
  room.autoStartOrDisbandTime = data.recruitEndTime;
  room.beginTime = data.startTime;
  room.racePlayNo = data.battleId ?? '';
  room.raceId = data.tournamentRoomId ?? '';
  room.raceName = data.tournamentName ?? '';
  room.raceCfgId = Number(data.tournamentId) || 0;
  room.viewCompleteRoom = readOnly;
  if (data.tourRoomPlayerGameData) room.playerGameData = data.tourRoomPlayerGameData;
  // After a lost connection the room is open already, and may have missed anything.
  if (veltro.gui.has(UIID.RaceMain)) veltro.message.dispatchEvent(GameEvent.RaceRoomDataUpdate);
  else veltro.gui.open(UIID.RaceMain);
}

export function closeRoom(): void {
  Apps.raceMainProxy.clear();
  veltro.gui.remove(UIID.RaceMain);
}

/** Says in the words of this key that the tournament is no more. The one button leaves its room. */
export function tellOfDisbanding(key: string): void {
  // The question whether to leave the room would keep this from showing.
  veltro.gui.remove(UIID.GeneralDialog);
  const room = Apps.raceMainProxy;
  const { raceId } = room;
  veltro.gui.open(UIID.GeneralDialog, {
    title: getLangByID('common_prompt_title_sys'),
    content: getLangByID(key),
    okWord: getLangByID('common_prompt_ok'),
    hideCancel: true,
    // By then, the player may have entered another.
    okFunc: () => room.raceId === raceId && Apps.facade.sendNotification(Notices.Race.APP_RACE_REQ_LEAVE_ROOM, raceId),
  });
}

/** The room opens when the server answers with its data. A newcomer has left their first matches for it. */
export class ReqEnterRaceRoomCmd extends Command<'APP_RACE_REQ_ENTER_ROOM'> {
  execute({ body: { battleId, roomId } }: Notification<'APP_RACE_REQ_ENTER_ROOM'>): void {
    leaveSeries();
    void ProtoUtil.send(MsgId.TourEnterRoom, { userId: ModelLocator.user.userId, battleId, gRoomId: roomId });
  }
}

/** Takes over the room's data and shows the room in place of the lobby. */
export class RespEnterRaceRoomCmd extends Command<'APP_RACE_RESP_ENTER_ROOM'> {
  execute({ body }: Notification<'APP_RACE_RESP_ENTER_ROOM'>): void {
    // A match that has begun meanwhile goes on. After it, the hall leads here again.
    if (isAtBoard()) return;
    const { racePlayNo, raceRoomStatus } = Apps.raceMainProxy;
    const knewItsEnd = racePlayNo === body.battleId && raceRoomStatus === Status.DISMISSED;
    showRoom(body, false);
    for (const id of LOBBIES) veltro.gui.remove(id);
    // Disbanded while the player was away, the room would stand there without a word.
    if (body.tourTransferStatus === Status.DISMISSED && !knewItsEnd) tellOfDisbanding('translate_515');
  }
}

/** Shows a finished tournament, read-only, above the list that it was picked from. */
export class OpenCompleteRaceMainCmd extends Command<'APP_RACE_OPEN_COMPLETE_ROOM'> {
  async execute({ body: tournamentPlayNo }: Notification<'APP_RACE_OPEN_COMPLETE_ROOM'>): Promise<void> {
    const isSameAccount = noteAccount();
    const isListOpen = whileOnScreen();
    const spinner = clock.setTimeout(() => veltro.gui.waitOpen(), SPINNER_AFTER_MS);
    const request = askQuietly(apis.tournamentRoomDetailInfo, { tournamentPlayNo }, withRaceTip);
    const detail = await request.catch(() => undefined);
    clock.clear(spinner);
    veltro.gui.waitClose();
    // Meanwhile the player may have closed the list, or a match or a room may have called.
    if (detail && isSameAccount() && isListOpen() && !isSeated()) showRoom(completedRoomOf(detail), true);
  }
}

/** Leaves the room in the way that its stage asks for. */
export class ReqLeaveRaceRoomCmd extends Command<'APP_RACE_REQ_LEAVE_ROOM'> {
  execute({ body: code }: Notification<'APP_RACE_REQ_LEAVE_ROOM'>): void {
    const { viewCompleteRoom, racePlayNo: battleId, raceRoomStatus: status } = Apps.raceMainProxy;
    if (viewCompleteRoom || !battleId) {
      closeRoom();
    } else if (status === Status.RECRUITING) {
      this.confirmWithdrawal(code);
    } else if (status === Status.COMPLETED || status === Status.DISMISSED) {
      closeRoom();
      void ProtoUtil.send(MsgId.TourRoomQuitGame, { battleId });
    } else if (status >= Status.READY_TO_START && status <= Status.RUNNING_FINAL) {
      void ProtoUtil.send(MsgId.TourRoomQuitGame, { battleId });
    }
  }

  private confirmWithdrawal(tournamentRoomId: string): void {
    const withdraw = async () => {
      const { userId } = ModelLocator.user;
      const isOut = await askQuietly(apis.tournamentLeave, { tournamentRoomId, userId }, withRaceTip).then(
        () => true,
        (code) => GONE.includes(code),
      );
      // By then, the player may have entered another.
      if (isOut && Apps.raceMainProxy.raceId === tournamentRoomId) closeRoom();
    };
    veltro.gui.open(UIID.GeneralDialog, {
      title: getLangByID('common_prompt_title_sys'),
      content: getLangByID('translate_516'),
      okWord: getLangByID('btn_ok'),
      cancelWord: getLangByID('btn_cancel'),
      needCancel: true,
      leaves: true,
      okFunc: withdraw,
    });
  }
}

/** Closes a running room once the server has let the player go. */
export class RespLeaveRaceRoomCmd extends Command<'APP_RACE_RESP_QUIT_ROOM'> {
  execute({ body: { respCode } }: Notification<'APP_RACE_RESP_QUIT_ROOM'>): void {
    if (respCode && (respCode.errCode ?? 'SUCC') === 'SUCC') closeRoom();
  }
}
