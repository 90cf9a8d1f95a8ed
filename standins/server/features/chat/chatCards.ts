import { WireMsgType } from '@/model/records/chatRecords';
import { parseRecord } from '@/model/wire/json';
import type { ImMessage, InviteMessageData, TourMessageData } from '@/model/wire/ludo';
import type { Account } from '../../core/Accounts';
import { id, list } from '../../core/checks';
import type { Server } from '../../core/Server';
import { startup } from '../startup';

/** How the cards of one kind of place are filled. */
export interface CardSource<Data> {
  /** The place that `battleId` names, if this player may invite others to it. */
  shared(sender: Account, battleId: string): Data | undefined;
  /** A place by the id on its card, as it is now. Nothing once it has closed, which expires the card. */
  open(id: string): Data | undefined;
  /** Some place of the house that a player could join, for robots to invite to. */
  anyOfHouse?(): Data | undefined;
}

export const roomCard = (inviteMessageData: InviteMessageData) =>
  ({ messageType: WireMsgType.RoomInvite, inviteMessageData }) as const;

export const tournamentCard = (tourMessageData: TourMessageData) =>
  ({ messageType: WireMsgType.RaceInvite, tourMessageData }) as const;

/** Only the server sends this one. */
export const PLAY_CARD = { messageType: WireMsgType.Play } as const;

export type Card = ReturnType<typeof roomCard | typeof tournamentCard> | typeof PLAY_CARD;

const NOWHERE: CardSource<never> = { shared: () => undefined, open: () => undefined };

/** The invitation cards of the chat. Rooms and tournaments each put their own source in place. */
export function chatCards(server: Server) {
  server.use(startup).config.obtainPublicChatConfig = { obtainSwitchFlag: 1, updateRoomTimeBase: 5 };

  /** The codes on the cards that have been sent. Of other places the refresh tells nothing, or it would find any by its code. */
  const sent = new Set<string>();
  const offer = {
    rooms: NOWHERE as CardSource<InviteMessageData>,
    tournaments: NOWHERE as CardSource<TourMessageData>,
    sharedBy,
    noteSent({ inviteMessageData, tourMessageData }: Pick<ImMessage, 'inviteMessageData' | 'tourMessageData'>) {
      sent.add(inviteMessageData?.roomId ?? tourMessageData?.tourRoomId ?? '');
    },
  };

  /** The card that a player's message asks for, if the player may send it. */
  function sharedBy(sender: Account, messageType: number | undefined, content: string): Card | undefined {
    const battleId = parseRecord(content)?.battleId;
    if (typeof battleId !== 'string' && typeof battleId !== 'number') return undefined;
    const room = messageType === WireMsgType.RoomInvite && offer.rooms.shared(sender, String(battleId));
    if (room) return roomCard(room);
    const tournament = messageType === WireMsgType.RaceInvite && offer.tournaments.shared(sender, String(battleId));
    return tournament ? tournamentCard(tournament) : undefined;
  }

  const placesOf = <Data>(source: CardSource<Data>, codes: string[]): Data[] =>
    codes.flatMap((code) => (sent.has(code) && source.open(code)) || []);

  server.api.route(
    '/game/v2/batchQueryRooms',
    { roomIdList: list(id), tournamentRoomIdList: list(id) },
    ({ body }) => ({
      roomList: placesOf(offer.rooms, body.roomIdList).map(({ roomId = '', inviteSeatData }) => ({
        roomId,
        playerList: inviteSeatData?.map(({ userId = 0 }) => ({ userId })),
      })),
      tournamentRoomList: placesOf(offer.tournaments, body.tournamentRoomIdList).map(
        ({ tourRoomId = '', tournamentId = '', playerNum = 0, playerLimit = 0 }) => ({
          tournamentRoomId: tourRoomId,
          tournamentId,
          playerNum,
          playerLimit,
        }),
      ),
    }),
  );

  return offer;
}
