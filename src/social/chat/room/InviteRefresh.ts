/*
 * Polls the server for the rooms and tournaments behind a chat's invitation cards and writes the
 * answers into the messages. update counts a timer down by dt; when it runs out, the invitations
 * still open go to ask, which queries, applies the news to each message and then redraws. One
 * request runs at a time. The wait grows with the requests made since the last reset, which takes
 * it back to the base.
 */
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { type ChatMsg, MsgType } from '@/model/records/chatRecords';
import type { InvitedRooms } from '@/net/api/chat';
import { isExpired, keepChange, seatsOf } from '../invitations';

const FIRST_WAIT_SECONDS = 5;

/**
 * Zero for another kind of message and NaN for a missing id. Both are falsy, so idsOf and update
 * drop them.
 */
const roomIdOf = ({ MsgType: kind, Data }: ChatMsg) => (kind === MsgType.ShareHero ? Number(Data?.roomId) : 0);
const tourIdOf = ({ MsgType: kind, Data }: ChatMsg) => (kind === MsgType.RaceInvite ? Number(Data?.tourRoomId) : 0);
const idsOf = (messages: ChatMsg[], idOf: typeof roomIdOf) => [...new Set(messages.map(idOf).filter(Boolean))];

/** What the answer says of an invitation. Nothing when its place is gone. */
function newsOf(message: ChatMsg, { roomList = [], tournamentRoomList = [] }: InvitedRooms = {}): ChatMsg['Data'] {
  if (message.MsgType === MsgType.ShareHero) {
    const room = roomList.find(({ roomId }) => Number(roomId) === roomIdOf(message));
    // A room that is gone gives undefined. One without players gives an empty object, which is
    // truthy, so the card stays valid and keeps its old data.
    return room && (room.playerList?.length ? { inviteSeatData: seatsOf(room.playerList) } : {});
  }
  const tournament = tournamentRoomList.find((entry) => Number(entry.tournamentRoomId) === tourIdOf(message));
  if (!tournament) return undefined;
  const { playerNum, playerLimit, tournamentRoomId, tournamentId } = tournament;
  return { playerNum, playerLimit, tourRoomId: String(tournamentRoomId), tournamentId: String(tournamentId) };
}

function apply(answer: InvitedRooms | undefined, message: ChatMsg): void {
  const news = newsOf(message, answer);
  if (news) message.Data = { ...message.Data, ...news };
  else message.Param = { invalid: true };
  keepChange(message);
}

/** Keeps the invitation cards of a room's rows true, asking ever less often while the room lies untouched. */
export class InviteRefresh {
  private readonly updateInviteSwitchFlag: boolean;
  private readonly updateInviteMsgTimeBase: number;
  /** After so many requests the wait grows by the base. */
  private readonly updateRoomChatTimesBase = 10;
  /**
   * Unless reset comes first, the first request waits 5 seconds whatever the base is. From then on
   * ask sets the wait.
   */
  private updateInviteMsgTime = FIRST_WAIT_SECONDS;
  private updateInviteMsgTimer = FIRST_WAIT_SECONDS;
  private updateRoomChatReqTimes = 0;
  private updateInviteCanReq = true;

  constructor(
    private readonly messagesOfRows: () => ChatMsg[],
    private readonly redraw: () => void,
  ) {
    const { obtainSwitchFlag, updateRoomTimeBase } = ModelLocator.defaultInitCfg.obtainPublicChatConfig;
    this.updateInviteSwitchFlag = obtainSwitchFlag === 1;
    this.updateInviteMsgTimeBase = updateRoomTimeBase > 0 ? updateRoomTimeBase : FIRST_WAIT_SECONDS;
  }

  update(dt: number): void {
    if (!this.updateInviteSwitchFlag) return;
    this.updateInviteMsgTimer -= dt;
    if (this.updateInviteMsgTimer > 0) return;
    // Wound up again even when nothing gets asked, so the rows are gathered once per wait and not
    // on every update.
    this.updateInviteMsgTimer = this.updateInviteMsgTime;
    const open = this.messagesOfRows().filter(
      (message) => !isExpired(message) && (roomIdOf(message) || tourIdOf(message)),
    );
    if (this.updateInviteCanReq && open.length > 0) void this.ask(open);
  }

  /** The player is using the room. */
  reset(): void {
    this.updateRoomChatReqTimes = 0;
    this.updateInviteMsgTime = this.updateInviteMsgTimeBase;
    this.updateInviteMsgTimer = this.updateInviteMsgTimeBase;
  }

  private async ask(invitations: ChatMsg[]): Promise<void> {
    this.updateInviteCanReq = false;
    // With a base of 5 seconds, requests 1 to 9 set a wait of 5, 10 to 19 one of 10, and 20 to 29
    // one of 15.
    const steps = Math.floor(++this.updateRoomChatReqTimes / this.updateRoomChatTimesBase);
    this.updateInviteMsgTime = this.updateInviteMsgTimeBase * (1 + steps);
    const answer = await Apps.httpProxy
      .batchQueryRoomsV2(idsOf(invitations, roomIdOf), idsOf(invitations, tourIdOf))
      .catch(() => null);
    this.updateInviteCanReq = true;
    // Counted afresh from the answer, so a slow reply does not lead straight into the next
    // request.
    this.updateInviteMsgTimer = this.updateInviteMsgTime;
    // Null means that the request failed, and the cards stay as they are. An undefined answer goes
    // on, and marks the invitations invalid.
    if (answer === null) return;
    for (const message of invitations) apply(answer, message);
    this.redraw();
  }
}
