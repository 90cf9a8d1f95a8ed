/*
 * Passes notices on to the room's view, or to its seats and voice, taking out of each payload what
 * the receiver needs. The game configuration is the exception: it goes into ModelLocator and the
 * view is not told. No state is kept here.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import type { RoomView } from './RoomView';

const { Game, Player, Room } = Notices;

/** Brings the room screen what the server pushes, and the word of the phone's voice engine. */
export class RoomMediator extends Mediator<RoomView> {
  protected readonly handlers: NoticeHandlers = {
    [Room.APP_ROOM_ENTER_ROOM_RESP]: (reply) => this.view.onEntry(reply),
    [Room.APP_ROOM_GAME_PLAYER_DATA_RESP]: (data) => this.view.onPlayerData(data),
    [Room.APP_ROOM_READY_STATUS_RESP]: ({ playerSeatInfo }) => this.view.onReadyState(playerSeatInfo),
    [Room.APP_ROOM_KICKEDOUTROOM]: ({ tips }) => this.view.onRemoval(tips),
    // Any other status gives false and leaves the room screen as it is.
    [Game.APP_GAME_STATUS_NOTIFY_RESP]: ({ status }) => status === 'GAMING' && this.view.handOver(),
    [Game.APP_GAME_CHAT_MESSAGE_RESP]: (message) => this.view.seats.say(message),
    [Game.APP_GAME_ROOM_DATA_NOTIFY_RESP]: ({ imData }) => this.view.voice.startUp(imData),
    [Game.APP_GAME_CONF_RESP]: (config) => Object.assign(ModelLocator, { GameConfig: config }),
    [Player.APP_PLAYER_VOICE_CHAT]: (push) => this.view.voice.onPush(push),
    [Room.APP_ROOM_VOICE_USING]: () => this.view.voice.followChannel(),
  };
}
