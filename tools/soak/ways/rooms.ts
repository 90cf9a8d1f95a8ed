/** Rooms and tournaments, alone and with friends. */
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { inReach, type Move, meanwhile, press, type Way, write } from './moves';
import {
  atRoomResult,
  dropLine,
  inOwnRoom,
  inTournament,
  isOnline,
  isPlaying,
  LONG_TURNS,
  opens,
  plan,
  sees,
  WIN,
} from './places';
import { AMIRA, after, OMAR, type Player } from './players';

/**
 * The planned win is set before the room opens. The returned value becomes the player's `room`,
 * which the join way later types into `codeIpt` as the code.
 */
function omarOpensRoom({ controls }: Player): string {
  controls.planMatch(WIN);
  return controls.openRoom(OMAR, '40001');
}

/** Only a full room can. */
const start: Move = { ...press('actionBtn'), find: () => (inReach('vacancy') ? undefined : inReach('actionBtn')) };
/**
 * Takes the room from the player, so the way that uses it must start with one. It comes before
 * `actionBtn` in that way, because the match needs a second seat taken.
 */
const robotJoins = meanwhile(({ controls, room }) => {
  controls.planMatch(WIN);
  controls.seatRobot(room);
});
/**
 * Plans long turns, since its way ends as soon as play is on. The moves that plan `WIN` belong to
 * ways that run on to a settlement.
 */
const amiraInvites = meanwhile(({ controls, userId }) => {
  controls.planMatch(LONG_TURNS);
  controls.inviteToRoom(AMIRA, userId, '40001');
});
const othersJoin = meanwhile(({ controls, room }) => {
  controls.planMatch(WIN);
  controls.fillTournament(room);
});

/**
 * Each way starts at `from`, goes through `begin` or `moves` in order, and is done when `until`
 * holds. A button's name may carry a path where the bare name is not enough: opening a tournament
 * presses two different buttons called `createBtn`, the second one inside `RaceRoomCreate`.
 */
export const ROOMS: Record<string, Way> = {
  'open a private room': { from: after(), moves: ['privacyBtn', 'confirmBtn'], until: sees(UIID.RoomView) },
  'a match in a room of one’s own': {
    from: after(inOwnRoom('40001')),
    moves: [robotJoins, 'actionBtn'],
    until: sees(UIID.SettlementDialog),
  },
  'one more match in the same room': { from: after(atRoomResult), moves: ['okBtn'], until: sees(UIID.RoomView) },
  'join a private room for two by its code': {
    from: after((player) => Object.assign(player, { room: omarOpensRoom(player) }), opens(UIID.PrivacyJoin)),
    moves: [write('codeIpt', ({ room }) => room), 'confirmBtn'],
    until: sees(UIID.SettlementDialog),
  },
  'open a VIP room': { from: after(), moves: ['vipRoomBtn', 'hostBtn', 'confirmBtn'], until: sees(UIID.RoomView) },
  'join a VIP room by chance': { from: after(), moves: ['vipRoomBtn', 'randomBtn'], until: sees(UIID.RoomView) },
  'the line drops in a room': { from: after(inOwnRoom('40004')), begin: dropLine, until: isOnline },
  'the line drops in a tournament': { from: after(inTournament), begin: dropLine, until: isOnline },
  'leave a room': {
    from: after(inOwnRoom('40004')),
    moves: ['foldBtn', 'quitBtn'],
    // Holds once the room's view is gone, wherever the player lands. It would hold at once without
    // a room on show, so the way must start in one.
    until: () => !veltro.gui.has(UIID.RoomView),
  },
  'accept an invitation': { from: after(), moves: [amiraInvites, 'acceptBtn'], until: isPlaying },
  'invite a friend': {
    from: after(plan(LONG_TURNS)),
    moves: ['privacyBtn', 'confirmBtn', 'Card/inviteBtn', start],
    until: isPlaying,
  },
  'join a tournament': {
    from: after(opens(UIID.RaceRoomList)),
    moves: ['GreenBtn', 'joinBtn'],
    until: sees(UIID.RaceMain),
  },
  'open a tournament': {
    from: after(opens(UIID.RaceRoomList)),
    moves: ['createBtn', 'RaceRoomCreate/container/createBtn', 'RaceHostRoomItem/Container/GreenBtn', 'joinBtn'],
    until: sees(UIID.RaceMain),
  },
  'a match of a tournament': { from: after(inTournament), moves: [othersJoin], until: sees(UIID.SettlementRace) },
};
