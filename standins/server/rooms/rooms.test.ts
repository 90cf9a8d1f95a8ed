/*
 * Plays whole scenes against a test server, in which people and robots open, share, leave and
 * replay rooms. Players act by calls and socket messages, `controls` arranges or reads the
 * server's state, and time passes through `clock`. The helpers build on each other: `gather` seats
 * and enters players, `start` takes two of them into a match, and `enter` yields the battle id
 * that later steps need. Many checks read a player's inbox, so it is emptied just before the step
 * whose pushes count.
 */
import { describe, expect, it } from 'vitest';
import { VoiceStatus } from '@/model/EnumLocator';
import { OnlineStatus } from '@/model/records/players';
import { MsgId } from '@/model/wire/ludo';
import { MINUTE, SECOND } from '../core/time';
import type { Position } from '../match/plan';
import { QUICK_WIN } from '../testing/plans';
import { playUntil } from '../testing/playing';
import { type TestPlayer, testServer } from '../testing/TestPlayer';

const [DUEL, FOUR, VIP_DUEL, VIP_FOUR] = ['40001', '40003', '30001', '30111'];
const [AMIRA, OMAR] = ['9000001', '9000002'];
const MEMBER = { vipUntil: Number.MAX_SAFE_INTEGER };
const EVERY_ROOM = { entranceFees: [-1], gameModes: [-1] };
const bytes = (text: string) => new TextEncoder().encode(text);

/**
 * The battle id is asked for anew each time, because a room gets another one for its next match.
 * While the room waits, the returned id is that of the battle to come.
 */
function enter(player: TestPlayer, roomId: string): string {
  const battleId = player.call('/seat/room/info', { roomId })?.playNo;
  player.send(MsgId.EnterRoom, { battleId, gRoomId: roomId });
  return battleId;
}

/** The first player's room, with all of them seated and looking at it. */
function gather(entranceId: string, owner: TestPlayer, ...guests: TestPlayer[]): string {
  // Creating a room seats nobody, so the owner has to join like the guests. Joining in the order
  // of the arguments gives the owner seat 0.
  const { roomId } = owner.call('/game/room/create', { entranceId });
  for (const player of [owner, ...guests]) {
    player.call('/seat/join', { roomId });
    enter(player, roomId);
  }
  return roomId;
}

function start(roomId: string, owner: TestPlayer, guest: TestPlayer): string {
  // The guest must be ready before the owner starts. Both then enter again, which takes them from
  // the room to the match, and the id returned is the one that they share.
  guest.call('/seat/ready', { roomId });
  owner.call('/seat/game/start', { roomId });
  enter(owner, roomId);
  return enter(guest, roomId);
}

/**
 * Reads the latest push and not the server's state, so it is undefined when none has come since
 * the inbox was emptied.
 */
const seatsOf = (player: TestPlayer) =>
  player.last(MsgId.GameRoomPlayerDataNotify)?.roomPlayerGameData?.playerSeatInfo?.map(({ sitNo }) => sitNo);

describe('a waiting room', () => {
  it('is not found by guessing its code, neither by the paths nor by the refresh of the chat cards', () => {
    const { join, controls, clock } = testServer();
    const [ana, ben] = [join('ana'), join('ben')];
    const roomId = controls.openRoom(ana.userId);
    const look = (code: string) => ben.ask('/seat/room/info', { roomId: code }).code;
    expect(look(roomId)).toBe(200);
    // The guesses "0" to "29" are too short to be real codes, so each one misses. After these
    // thirty misses even the right code is refused with 409, and the refresh of the cards leaves
    // the room out instead of failing.
    for (let guess = 0; guess < 30; guess++) expect(look(`${guess}`)).toBe(40004);
    expect([look(roomId), ben.ask('/seat/join', { roomId }).code]).toEqual([409, 409]);
    const cards = { roomIdList: [roomId], tournamentRoomIdList: [] };
    expect(ben.call('/game/v2/batchQueryRooms', cards).roomList).toEqual([]);
    // The refusal wears off with time: a second more than a minute later the same code is answered
    // again.
    clock.advance(MINUTE + SECOND);
    expect(look(roomId)).toBe(200);
  });

  it('seats two face to face, pushes changes only, and refuses with the codes that the cards know', () => {
    const { join, controls } = testServer();
    const [ana, ben, cy] = [join('ana'), join('ben'), join('cy')];
    const roomId = gather(DUEL, ana, ben);
    // A private room has a six-digit code. The two players of a duel get seats 0 and 2, not 0 and
    // 1.
    expect([roomId, seatsOf(ana)]).toEqual([expect.stringMatching(/^[1-9]\d{5}$/), [0, 2]]);
    expect(ben.call('/seat/userRoomInfo')).toMatchObject({ roomId, gameStatus: -1 });

    ana.inbox = [];
    // Joining again, entering again and a second "ready" change nothing for the others. Of these
    // four requests, just the first "ready" may reach ana.
    ben.call('/seat/join', { roomId });
    enter(ben, roomId);
    for (const _ of [1, 2]) ben.call('/seat/ready', { roomId });
    expect(ana.inbox.map(({ cmd }) => cmd)).toEqual([MsgId.GameReadyStatusNotify]);

    // A full room that waits answers 40011. Once its match runs, the same request gives 40005,
    // because `seat` looks at `isPlaying` before it looks for a free seat.
    expect(cy.ask('/seat/join', { roomId }).code).toBe(40011);
    expect(cy.ask('/seat/room/info', { roomId: 'ab  cd' }).code).toBe(40004);
    ana.call('/seat/game/start', { roomId });
    expect(cy.ask('/seat/join', { roomId }).code).toBe(40005);
    // Ana still has her seat in the first room as well, but the match is the reason that she must
    // be told.
    expect(ana.ask('/seat/join', { roomId: controls.openRoom(cy.userId) }).message).toBe('You are already in a match.');
  });

  it('is where an invited player comes who asks its owner for a game, and nobody else', () => {
    const { join } = testServer();
    const [ana, ben, cy] = [join('ana'), join('ben'), join('cy')];
    const roomId = gather(FOUR, ana);
    ana.send(MsgId.InviteGame, { invitedUserId: ben.userId });
    const roomFor = (player: TestPlayer) => player.call('/game/room/invitePlay', { invitedUserId: ana.userId }).roomId;
    // Both ask for a game with ana, but ben alone holds her invitation. Cy is given another room.
    expect([roomFor(ben) === roomId, roomFor(cy) === roomId]).toEqual([true, false]);
    ana.call('/game/room/leave', { roomId });
    // The invitation counts for as long as ana sits there. After she has left, ben is given a
    // different room too.
    expect(roomFor(ben)).not.toBe(roomId);
  });

  it('takes nothing from one who does not sit there', () => {
    const { join } = testServer();
    const [ana, ben, cy] = [join('ana'), join('ben'), join('cy')];
    const roomId = gather(FOUR, ana);
    ana.inbox = [];
    for (const path of ['/seat/ready', '/seat/game/start', '/seat/kickOut'] as const)
      expect(ben.ask(path, { roomId, kickUserId: ana.userId }).code).toBe(409);
    // Both messages name ana as their sender, yet ben's socket sends them. The server goes by the
    // account of the socket, which has no seat here, so neither ana nor cy hears anything.
    ben.send(MsgId.GameRoomChat, { roomId, fromUserId: ana.userId, messageType: 1, payLoad: bytes('hi') });
    ben.send(MsgId.InviteGame, { roomId, inviterUserId: ana.userId, invitedUserId: cy.userId });
    expect([ana.inbox, cy.received(MsgId.InviteGameNotify)]).toEqual([[], []]);
  });

  it('offers its members nobody to invite who sits there already, friend or not', () => {
    const { join, controls } = testServer();
    const [ana, ben, cy] = [join('ana'), join('ben'), join('cy')];
    controls.makeFriends(ana.userId, ben.userId, cy.userId);
    gather(FOUR, ana, ben);
    const { friends } = ana.call('/friend/list');
    // Sitting in a waiting room already shows as `InMatch` to friends, hence ben's status.
    expect(friends.map(({ onlineStatus }) => onlineStatus)).toEqual([OnlineStatus.InMatch, OnlineStatus.InHall]);
    const suggested = ana.call('/game/listRecUserInfo').recPlayers?.map(({ nickname }) => nickname);
    // Cy is suggested although she is a friend, and ben is left out because he has a seat in this
    // room.
    expect([ben, cy].map(({ account }) => suggested?.includes(account.nickname))).toEqual([false, true]);
  });

  it('lets the owner kick at once, and others only an unready player whose time is up', () => {
    const { join, clock, controls } = testServer();
    const [ana, ben, cy, di] = [join('ana'), join('ben'), join('cy'), join('di')];
    const roomId = gather(FOUR, ana, ben, cy, di);
    const kicks = (by: TestPlayer, { userId }: TestPlayer) =>
      by.ask('/seat/kickOut', { roomId, kickUserId: userId }).code === 200;
    ben.call('/seat/ready', { roomId });
    // Cy has only just sat down and still has time to get ready, so another guest cannot remove
    // her yet.
    expect(kicks(ben, cy)).toBe(false);
    clock.advance(10 * SECOND);
    // After ten seconds ben is ready and cannot be kicked, and ana is protected as the owner. Cy
    // is unready and goes. The repeated kick of cy also succeeds, though she is gone, and brings
    // her no second notice.
    expect([kicks(cy, ben), kicks(ben, ana), kicks(ben, cy), kicks(ben, cy)]).toEqual([false, false, true, true]);
    expect(cy.received(MsgId.KickedOutRoomNotify)).toEqual([{ tips: 'You were removed for not getting ready.' }]);
    // The owner needs no waiting time, and may remove even a guest who is ready.
    expect(kicks(ana, ben)).toBe(true);

    const elsewhere = gather(DUEL, cy);
    // Cy leaves the first room by its id while she sits in another. Only a leave that names the
    // present room may free her seat.
    cy.call('/game/room/leave', { roomId });
    expect(controls.roomOf(cy.userId)?.roomId).toBe(elsewhere);
  });

  it('is handed on to one who has yet to start the game, frees a seat that stays offline, and closes without people', () => {
    const { join, clock } = testServer();
    const [ana, ben, cy] = [join('ana'), join('ben'), join('cy')];
    const roomId = gather(FOUR, ana, ben, cy);
    for (const guest of [ben, cy]) guest.call('/seat/ready', { roomId });
    // Sitting down elsewhere gives up ana's first seat. Ben is next in line and becomes the owner,
    // which resets his ready state, while cy stays ready: `[0, 1]`.
    gather(DUEL, ana);
    const left = ben.last(MsgId.GameRoomPlayerDataNotify);
    const ready = left?.roomPlayerGameData?.playerSeatInfo?.map(({ readyStatus }) => readyStatus);
    expect([left?.ownerId, ready]).toEqual([ben.userId, [0, 1]]);
    // Ana never joins this room, so it is left to the timer that closes rooms without people.
    const unjoined = ana.call('/game/room/create', { entranceId: DUEL }).roomId;

    cy.disconnect();
    // Two minutes cover both limits: cy's seat is freed after one minute offline, and the unjoined
    // room closes after two.
    clock.advance(2 * MINUTE);
    expect(seatsOf(ben)).toEqual([1]);
    // A push cannot reach cy while she is offline. The server still remembers that she believes
    // herself seated, and tells her once at the next login.
    expect(cy.connect().received(MsgId.KickedOutRoomNotify)).toHaveLength(1);
    ben.call('/game/room/leave', { roomId });
    for (const closed of [roomId, unjoined]) expect(cy.ask('/seat/join', { roomId: closed }).code).toBe(40004);
  });
});

describe('a room’s match', () => {
  it('carries paid voice along, and leads back to the same room with a new battle', () => {
    const { join, clock, controls } = testServer();
    const [ana, ben] = [join('ana'), join('ben')];
    const roomId = gather(DUEL, ana, ben);
    // The second unlock finds the microphone open and must not be charged. The balance of 40 below
    // shows a single payment.
    for (const _ of [1, 2]) ana.send(MsgId.UnlockIm, {});
    // The plan has to be set before the start, since it decides how the match goes.
    controls.planMatch(QUICK_WIN);
    ana.inbox = [];
    const battleId = start(roomId, ana, ben);
    expect(ana.last(MsgId.PlayerImStatusNotify)).toEqual({ sitNo: 0, imStatus: VoiceStatus.OPEN, hasUseIm: true });
    expect(ana.account.diamond).toBe(40);
    playUntil(clock, battleId, [ana, ben]);

    ben.disconnect();
    ben.inbox = [];
    // Ben comes back with the id of the finished battle, as a match screen under a result does. He
    // must get that result again and no push of the room's seats, which is why `seatsOf` is
    // undefined.
    ben.connect().send(MsgId.EnterRoom, { battleId, gRoomId: roomId });
    expect([ben.received(MsgId.GameResultNotify).length, seatsOf(ben)]).toEqual([1, undefined]);

    const next = enter(ana, roomId);
    // Ana is back in the room by now, so the old battle id no longer leads to the result. The
    // answer gives her the id of the next battle.
    ana.send(MsgId.EnterRoom, { battleId, gRoomId: roomId });
    expect([next === battleId, ana.last(MsgId.EnterRoom)?.battleId]).toEqual([false, next]);
    ana.call('/seat/ready', { roomId });
    expect(controls.roomOf(ana.userId)?.playerList?.map(({ readyStatus }) => readyStatus)).toEqual([1, 0]);
    clock.advance(30 * SECOND);
    // Ben is still at the result, and for now not even the owner can kick him. As ana is waiting,
    // his seat is freed within the next thirty seconds without her doing.
    expect(ana.ask('/seat/kickOut', { roomId, kickUserId: ben.userId }).code).toBe(409);
    clock.advance(30 * SECOND);
    expect(seatsOf(ana)).toEqual([0]);
    expect(ana.call('/game/listRecUserInfo').recentPlayers).toMatchObject([{ nickname: 'ben' }]);
  });

  it('keeps the seat of one who lingers on the result, until a person waits or the socket is gone', () => {
    const { join, clock, controls } = testServer();
    const [ana, ben] = [join('ana'), join('ben')];
    const roomId = gather(DUEL, ana, ben);
    controls.planMatch(QUICK_WIN);
    playUntil(clock, start(roomId, ana, ben), [ana, ben]);
    // Neither player has returned to the room, so nobody is waiting for the other. Both seats
    // last, even for five minutes.
    clock.advance(5 * MINUTE);
    expect(controls.roomOf(ana.userId)?.playerList).toHaveLength(2);
    ben.disconnect();
    // A minute offline frees ben's seat, although he had not left the result.
    clock.advance(MINUTE);
    expect(controls.roomOf(ana.userId)?.playerList).toHaveLength(1);
  });

  it('costs a member no unlock, and keeps every phone in the channel when the last speaker mutes', () => {
    const { join } = testServer();
    const [ana, ben] = [join('ana', MEMBER), join('ben')];
    const roomId = gather(DUEL, ana, ben);
    // Ana sends no unlock. A locked microphone would ignore the switch, so the two pushes to ben
    // also prove that hers was never locked. `hasUseIm` has to stay true after the mute.
    const openAndMute = (battleId?: string) => {
      ben.inbox = [];
      for (const imStatus of [VoiceStatus.OPEN, VoiceStatus.CLOSE])
        ana.send(MsgId.SwitchImStatus, { battleId, imStatus });
      return ben.received(MsgId.PlayerImStatusNotify).map(({ hasUseIm }) => hasUseIm);
    };
    expect(openAndMute()).toEqual([true, true]);
    // The argument is evaluated first, so the match has begun before the inbox is emptied, and its
    // opening pushes are not counted.
    expect(openAndMute(start(roomId, ana, ben))).toEqual([true, true]);
  });

  it('is told to a player who was offline at its start', () => {
    const { join } = testServer();
    const [ana, ben] = [join('ana'), join('ben')];
    const roomId = gather(DUEL, ana, ben);
    ben.call('/seat/ready', { roomId });
    // No time passes here, so ben keeps his seat and his ready state while offline, and the owner
    // can start. The login then tells him of the match.
    ben.disconnect();
    ana.call('/seat/game/start', { roomId });
    expect(ben.connect().received(MsgId.GameStatusNotify)).toEqual([{ status: 'GAMING' }]);
  });

  it('for stakes needs a member to host, and puts out whoever can no longer pay', () => {
    const { join, clock, controls } = testServer();
    const [ana, ben] = [join('ana', MEMBER), join('ben')];
    expect(ben.ask('/game/room/create', { entranceId: VIP_DUEL }).code).toBe(409);
    const roomId = gather(VIP_DUEL, ana, ben);
    ben.call('/seat/ready', { roomId });
    // One coin below the stake of 5000. The start puts ben out instead of beginning the match, and
    // ana's coins stay untouched.
    controls.setAccount(ben.userId, { coin: 4999 });
    ana.call('/seat/game/start', { roomId });
    expect([ben.last(MsgId.KickedOutRoomNotify)?.tips, ana.account.coin]).toEqual(['Not enough gold.', 5000]);
    expect(ben.ask('/seat/join', { roomId }).message).toBe('Not enough gold.');

    controls.setAccount(ben.userId, { coin: 5000 });
    ben.call('/seat/join', { roomId });
    controls.planMatch(QUICK_WIN);
    playUntil(clock, start(roomId, ana, ben), [ana, ben]);
    // The winner gains the loser's 5000 less 500, thus 4500. Ben's coins are used up, so he has no
    // way back to the room and loses his seat.
    expect(ana.last(MsgId.GameResultNotify)?.gamePlayerResult).toMatchObject([
      { coinAdd: 4500, backToRoom: 0 },
      { coinAdd: -5000, backToRoom: 1 },
    ]);
    expect(controls.roomOf(ben.userId)).toBeUndefined();
  });

  describe('whoever is home first and leaves', () => {
    /** Four in a VIP room, of whom Ben has come home and left. The others have yet to give up. */
    function comeHomeFirst() {
      const { join, clock, controls } = testServer();
      const [ana, ben, cy, di] = [join('ana', MEMBER), join('ben'), join('cy'), join('di')];
      const roomId = gather(VIP_FOUR, ana, ben, cy, di);
      for (const guest of [ben, cy, di]) guest.call('/seat/ready', { roomId });
      // Piece 201 stands one step short of the other three, at -5 against -6, and the planned dice
      // is 1. Ben's first throw therefore brings the last piece home.
      const home = Object.fromEntries(
        [201, 202, 203, 204].map((id) => [id, [1, id === 201 ? -5 : -6]]),
      ) as Position['pieces'];
      controls.planMatch({ first: 1, dice: [1], pieces: home });
      ana.call('/seat/game/start', { roomId });
      const [battleId = ''] = [ana, ben, cy, di].map((player) => enter(player, roomId));
      const truth = () => controls.match(ben.userId);
      // Only ben plays, and just until he has his rank. The match must still run when he quits, as
      // the tests look at the room in that state.
      playUntil(clock, battleId, [ben], () => truth()?.seats[1]?.rank === 1);
      ben.send(MsgId.QuitGame, { battleId });
      // Handed out as a function so that a test can act before the match ends. Once cy and di have
      // given up, ana is the only one left to play on.
      const finish = () => {
        for (const player of [cy, di]) player.send(MsgId.QuitGame, { battleId });
        playUntil(clock, battleId, [ana], () => truth()?.stage === 'over');
      };
      return { ben, roomId, controls, finish };
    }

    it('waits in the room for its next match, even if the stake has been spent there', () => {
      const { ben, roomId, controls, finish } = comeHomeFirst();
      const next = enter(ben, roomId);
      const counted = ben.last(MsgId.GameReadyStatusNotify)?.playerSeatInfo?.map(({ sitNo }) => sitNo);
      // The seats show all four, but the ready count lists ben alone, because the others are still
      // in the match.
      expect([seatsOf(ben), counted], 'the others sit there, and are not waited for').toEqual([[0, 1, 2, 3], [1]]);
      // Less than the stake, yet the end of the match must not put ben out: he has already left
      // it. The room also keeps the id under which he waits.
      controls.setAccount(ben.userId, { coin: 4999 });
      finish();
      expect([controls.roomOf(ben.userId)?.playNo, ben.received(MsgId.KickedOutRoomNotify)]).toEqual([next, []]);
    });

    it('is led to the room after a reload, and not to the result that they have read', () => {
      const { ben, roomId, finish } = comeHomeFirst();
      finish();
      ben.disconnect();
      // Ben quit after his result, so the answer is the -1 of a waiting room, and not `GAMING`
      // with the id of the old battle.
      expect(ben.connect().call('/seat/userRoomInfo')).toMatchObject({ roomId, gameStatus: -1 });
    });

    it('may leave the room too', () => {
      const { ben, roomId, controls } = comeHomeFirst();
      // `finish` is not called, so he gives up his seat while the others are still playing.
      ben.call('/seat/leave', { roomId });
      expect(controls.roomOf(ben.userId)).toBeUndefined();
    });
  });
});

describe('robots', () => {
  it('keep the lobby stocked and changing, fill a room that a person joins, and start it', () => {
    const { join, clock } = testServer();
    // Robots join a room on their own only if it holds a person who is not `leftAlone`.
    const ana = join('ana', { leftAlone: false });
    const first = ana.call('/game/room/search', EVERY_ROOM);
    // Nine codes of five digits, which are the codes of VIP rooms.
    expect(first.map(({ roomId }) => roomId).join()).toMatch(/^([1-9]\d{4},?){9}$/);
    expect([first.some(({ gameStatus }) => gameStatus), first.some(({ fakeRoom }) => fakeRoom)]).toEqual([true, true]);
    const filtered = ana.call('/game/room/search', { entranceFees: [5000, 500_000], gameModes: [0] });
    expect(filtered.map(({ entranceId }) => entranceId)).toEqual(['30111', '30104']);
    clock.advance(10 * SECOND);
    const later = ana.call('/game/room/search', EVERY_ROOM);
    // Ten seconds replace exactly one of the nine rooms, and the others keep their places in the
    // list.
    expect(later.filter(({ roomId }, index) => roomId !== first[index]?.roomId)).toHaveLength(1);

    const { roomId } = ana.call('/game/room/random');
    enter(ana, roomId);
    ana.call('/seat/ready', { roomId });
    // A robot takes about 6 seconds to come and 1.5 to get ready, and the countdown lasts 10. Even
    // two missing robots need just 25 seconds.
    clock.advance(30 * SECOND);
    expect([ana.last(MsgId.GameStatusNotify)?.status, ana.account.coin]).toEqual(['GAMING', 0]);
  });

  it('leave a person’s VIP room to friends for its first minute, while one is chosen, and until the invitation has run out', () => {
    const { join, clock, controls } = testServer();
    const [ana, ben] = [join('ana', { ...MEMBER, leftAlone: false }), join('ben')];
    const roomId = gather(VIP_DUEL, ana);
    const seated = () => controls.roomOf(ana.userId)?.playerList?.length;
    clock.advance(50 * SECOND);
    // The first minute would end ten seconds later. Looking for a friend to invite extends it, so
    // the room is still kept free at 100 seconds.
    ana.send(MsgId.FriendStatusSubscribe, { subscribeStatus: 1 });
    clock.advance(50 * SECOND);
    ana.send(MsgId.InviteGame, { invitedUserId: ben.userId });
    // The invitation now holds the seat, and still does after eleven seconds. Eleven more let it
    // run out, and leave room for the robots' next look, which comes every six seconds.
    clock.advance(11 * SECOND);
    expect(seated()).toBe(1);
    clock.advance(11 * SECOND);
    expect([seated(), controls.roomOf(ana.userId)?.roomId]).toEqual([2, roomId]);
  });

  it('come after that minute also when its owner has only looked at the list of friends', () => {
    const { join, clock, controls } = testServer();
    const ana = join('ana', { ...MEMBER, leftAlone: false });
    gather(VIP_DUEL, ana);
    clock.advance(50 * SECOND);
    // Opening and closing the list ends the choosing, so just the first minute counts. At 70
    // seconds a robot has come, as the robots look every six seconds.
    for (const subscribeStatus of [1, 0]) ana.send(MsgId.FriendStatusSubscribe, { subscribeStatus });
    clock.advance(20 * SECOND);
    expect(controls.roomOf(ana.userId)?.playerList).toHaveLength(2);
  });

  it('that are invited come, whatever they were doing, or decline in the chat', () => {
    const { join, clock, controls } = testServer();
    const ana = join('ana');
    gather(DUEL, ana);
    // Being shown as offline does not keep a robot from an invitation.
    controls.setRobotPresence(OMAR, OnlineStatus.Offline);
    // Both robots answer after two seconds, in the order in which they were asked. Omar takes the
    // one free seat of the duel, so Amira finds none and declines in the chat.
    for (const invitedUserId of [OMAR, AMIRA]) ana.send(MsgId.InviteGame, { invitedUserId });
    clock.advance(5 * SECOND);
    expect(controls.roomOf(ana.userId)?.playerList).toMatchObject([{}, { userId: OMAR }]);
    expect(ana.received(MsgId.ChatNotify)).toMatchObject([{ imMessage: { sender: { userId: AMIRA } } }]);
  });

  it('that host a room wait there for a player who has left it, but not for ever', () => {
    const { join, clock, controls } = testServer();
    const ana = join('ana');
    const roomId = controls.inviteToRoom(AMIRA, ana.userId);
    // Returns the code of the join, whatever becomes of the leave.
    const comeAndGo = () => {
      const { code } = ana.ask('/seat/join', { roomId });
      ana.ask('/game/room/leave', { roomId });
      return code;
    };
    // The room outlives both visits because its owner is a robot. Two minutes after ana's
    // departure it closes, and the last join finds nothing.
    const codes = [comeAndGo(), comeAndGo()];
    clock.advance(2 * MINUTE);
    expect([...codes, comeAndGo()]).toEqual([200, 200, 40004]);
  });

  it('come to a private room only when invited, or once it is shared to the public channel', () => {
    const { join, clock, controls } = testServer();
    const ana = join('ana', { leftAlone: false });
    const roomId = gather(FOUR, ana);
    const [robot] = ana.call('/game/listRecUserInfo').recPlayers ?? [];
    ana.send(MsgId.InviteGame, { invitedUserId: String(robot?.userId) });
    // A whole minute brings only the invited robot, as a private room that was not shared attracts
    // no others.
    clock.advance(MINUTE);
    expect(controls.roomOf(ana.userId)?.playerList).toMatchObject([{}, { userId: robot?.userId, readyStatus: 1 }]);

    // The card needs the id of the battle to come, which `enter` returns. The server fills in the
    // room and its entrance for the readers.
    const content = bytes(JSON.stringify({ battleId: enter(ana, roomId) }));
    ana.send(MsgId.Chat, { chatType: 1, messageType: 2, content });
    expect(ana.last(MsgId.ChatNotify)?.imMessage?.inviteMessageData).toMatchObject({ roomId, entranceId: FOUR });
    clock.advance(MINUTE);
    // Sharing brings robots to the two free seats. The code "111" belongs to no room and is left
    // out of the answer, so there is one entry, with four players.
    const asked = { roomIdList: [roomId, '111'], tournamentRoomIdList: [] };
    expect(ana.call('/game/v2/batchQueryRooms', asked).roomList?.map((room) => room.playerList?.length)).toEqual([4]);
  });
});
