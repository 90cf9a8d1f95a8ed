/** What the server tells of a tournament as it goes on. */
import { say } from '@/framework/language/say';
import { Command } from '@/framework/mvc/Command';
import type { Notification } from '@/framework/mvc/Notification';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { GameStatus, TournamentTransferStatusEnum as Status, type TourPlayerData } from '@/model/wire/ludo';
import { openMatch } from '@/ui/match/openMatch';
import { tellOfDisbanding } from './roomCommands';

/**
 * An absent battleType is read as this value too, so a result counts as the final's just when the
 * message carries another number.
 */
const GROUP_GAME = 0;

/**
 * Changes the proxy before the event goes out, so that a listener that reads the players from the
 * proxy finds the new state. A notice without a player changes nothing and leaves a warning; a
 * player without a nickName gives a toast with an empty name.
 */
function changePlayers(
  player: TourPlayerData | undefined,
  change: 'playerJoinRaceRoom' | 'playerLeaveRaceRoom',
  toastKey: string,
): void {
  if (!player) {
    console.warn('A tournament notice names no player');
    return;
  }
  Apps.raceMainProxy[change](player);
  veltro.message.dispatchEvent(GameEvent.RaceRoomPlayerChange);
  veltro.gui.toast(say(toastKey, player.nickName ?? ''));
}

const announceBracket = ({ isFinal }: { isFinal: boolean }) =>
  veltro.message.dispatchEvent(GameEvent.RaceRoomBracketInfoUpdate, isFinal);

/** A player has registered. */
export class RacePlayerEnterNotifyCmd extends Command<'APP_RACE_PLAYER_ENTER_ROOM'> {
  execute({ body }: Notification<'APP_RACE_PLAYER_ENTER_ROOM'>): void {
    changePlayers(body.tourPlayerData, 'playerJoinRaceRoom', 'translate_520');
  }
}

/** A player has withdrawn. */
export class RacePlayerLeaveNotifyCmd extends Command<'APP_RACE_PLAYER_LEAVE_ROOM'> {
  execute({ body }: Notification<'APP_RACE_PLAYER_LEAVE_ROOM'>): void {
    changePlayers(body.tourPlayerData, 'playerLeaveRaceRoom', 'translate_521');
  }
}

/** Takes over each status as it comes, in whatever order. */
export class RaceRoomStatusUpdateCmd extends Command<'APP_RACE_ROOM_UPDATE_STATUS'> {
  execute({ body: { status } }: Notification<'APP_RACE_ROOM_UPDATE_STATUS'>): void {
    const room = Apps.raceMainProxy;
    if (!status) console.warn('A tournament notice names no status');
    // Without a racePlayNo no room is held, so a status that comes after the player has left or
    // signed out is dropped.
    if (!status || !room.racePlayNo) return;
    // Reads the old status, so it has to stand before the assignment below; after it the
    // comparison with RECRUITING could not hold.
    if (status === Status.DISMISSED && room.raceRoomStatus === Status.RECRUITING) tellOfDisbanding('translate_517');
    room.raceRoomStatus = status;
    // The stamp is the moment at which the notice came, on the server's clock; the room's
    // countdown is reckoned from it.
    if (status === Status.READY_TO_START || status === Status.READY_FINAL)
      room.readyStartNotifyTime = Apps.httpProxy.serverTime;
    veltro.message.dispatchEvent(GameEvent.RaceRoomStatusUpdate);
  }
}

/** The draw of the groups or of the final; the room's status says which half of the message counts. */
export class RaceRoomBracketInfoNotifyCmd extends Command<'APP_RACE_BRACKET_INFO_NOTIFY'> {
  execute({ body: { groupBracket, finalsBracket } }: Notification<'APP_RACE_BRACKET_INFO_NOTIFY'>): void {
    const room = Apps.raceMainProxy;
    // Relies on the order of the status values, and on the status notice coming before the draw it
    // belongs to. At READY_TO_START a message with just a finalsBracket falls through to the
    // return, and no event goes out.
    const isFinal = room.raceRoomStatus >= Status.READY_FINAL;
    if (isFinal && finalsBracket) room.updateFinalsBracketInfos(finalsBracket);
    else if (!isFinal && groupBracket?.length) room.updateGroupBracketInfos(groupBracket);
    else return;
    announceBracket({ isFinal });
  }
}

/** The result of one group's game, or of the final. */
export class RaceRoomBattleResultNotifyCmd extends Command<'APP_RACE_ROOM_BATTLE_GAME_DATA_NOTIFY'> {
  execute({ body }: Notification<'APP_RACE_ROOM_BATTLE_GAME_DATA_NOTIFY'>): void {
    const { battleType = GROUP_GAME, battleId = '', tourPlayerGameData = [], status = GameStatus.GAMING } = body;
    // The message itself names its round, so unlike the draw this does not depend on the room's
    // status.
    const isFinal = battleType !== GROUP_GAME;
    if (isFinal) Apps.raceMainProxy.updateFinalsBracketInfo(tourPlayerGameData);
    else Apps.raceMainProxy.updateGroupBracketInfo(battleId, tourPlayerGameData, status);
    announceBracket({ isFinal });
  }
}

/** Takes the player into a game of the tournament. The room stays held meanwhile. */
export class RaceRoomStartNotifyCmd extends Command<'APP_RACE_ROOM_GAME_START_NOTIFY'> {
  execute({ body }: Notification<'APP_RACE_ROOM_GAME_START_NOTIFY'>): void {
    // A missing or empty id ends the command silently, before a match is opened.
    if (!body.battleId || !body.gRoomId || !body.entranceId) return;
    openMatch(body);
  }
}
