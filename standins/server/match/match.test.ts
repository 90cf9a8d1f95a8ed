/*
 * Drives whole matches against an in-memory server with a clock that the tests move by hand, and
 * checks what each player is sent and what it costs. Most cases queue a plan of seats, dice,
 * pieces and cards, sit a player down, advance the clock until a condition holds, and then read
 * the player's inbox and account. The plan has to be queued before the match starts, since
 * starting takes the next plan in line. The last group uses random seeds instead of plans, and
 * checks rules that hold for whatever happens: conserved gold, consistent ranks and an unbroken
 * chain of moves.
 */
import { describe, expect, test } from 'vitest';
import { gridKey } from '@/game/rules/chessMap';
import { campOfPieceId } from '@/game/rules/LudoHelper';
import { ENTRANCES } from '@/model/tables/shipped';
import { type Chess, type ChessDataNotifyResp, Color, type MoveChessNotifyResp, MsgId } from '@/model/wire/ludo';
import { messageName } from '@/net/proto/messages';
import type { AccountChanges } from '../controls/accountControls';
import { item } from '../core/rewards';
import { advanceUntil, ownStatus, playUntil, sitDown } from '../testing/playing';
import { TestPlayer, testServer } from '../testing/TestPlayer';
import { CardEvent } from './cards';
import { matches } from './matches';
import { PACE } from './pace';
import type { MatchPlan } from './plan';

const [BLITZ, CLASSIC, BLITZ_4, CLASSIC_4, MAGIC, RUSH_4, RUSH_2] = [10001, 10006, 11001, 11006, 12001, 61001, 62001];
/**
 * Cells are written as area and index. Indices below zero run up the home lane to -6, the end, so
 * a piece at -5 finishes with a throw of 1.
 */
const ONE_STEP_FROM_HOME: MatchPlan = { pieces: { 101: [0, -5] }, obstacles: [], dice: [1] };

/** Ana at seat 0, first to throw, against robots. */
function table(entranceId: number, plan: MatchPlan = {}, changes: AccountChanges = {}) {
  const standIn = testServer();
  const { clock, controls } = standIn;
  const ana = standIn.join('ana', { coin: 20_000, ...changes });
  // Two players sit facing each other, at seats 0 and 2, which is why the opponent's pieces in the
  // two-seat plans are numbered from 301 and not from 201.
  const seats = ENTRANCES[entranceId]?.entranceNum === 2 ? [0, 2] : [0, 1, 2, 3];
  // The plan is spread last, so a case can override the seats, the first player or the empty list
  // of cards.
  controls.planMatch({ seats, first: 0, quiet: true, cards: [], ...plan });
  const battleId = sitDown(clock, entranceId, ana);
  const play = (holds?: () => unknown) => playUntil(clock, battleId, [ana], holds);
  const playTo = (status: string) => play(() => ownStatus(ana) === status);
  // Stops as soon as the turn leaves seat 0. The result is a second way out, for a match that ends
  // during Ana's own turn and so never passes it on.
  const playTurn = () => play(() => controls.match(ana.userId)?.turn !== 0 || ana.last(MsgId.GameResultNotify));
  return { ...standIn, ana, battleId, play, playTo, playTurn };
}

/**
 * A record that carries a round status is listed under that status, others under their message
 * name. That way one list shows both the phases of a turn and the messages between them.
 */
const namesOf = ({ inbox }: TestPlayer) =>
  inbox.map(({ cmd, record }) => Reflect.get(record, 'playerRoundStatus') ?? messageName(cmd));

/**
 * Gives a leg as type, piece, start and end, for example "NORMAL 101 RED2 RED5". Flights of
 * captured pieces are in the list too, under the victim's number.
 */
const legsOf = (player: TestPlayer) =>
  player
    .received(MsgId.MoveChessNotify)
    .map((leg) => `${leg.moveType} ${leg.chessId} ${leg.sBoardArea}${leg.sGridIndex} ${leg.boardArea}${leg.gridIndex}`);

const ownRow = (player: TestPlayer) =>
  player.last(MsgId.GameResultNotify)?.gamePlayerResult?.find(({ userId }) => userId === player.userId);

describe('searching', () => {
  test('two people meet, and only the mover learns the coming die and the moves', () => {
    const { join, clock, controls } = testServer();
    const [ana, ben] = [join('ana'), join('ben')];
    controls.planMatch({ seats: [0, 2], first: 0, ...ONE_STEP_FROM_HOME });
    const battleId = sitDown(clock, BLITZ, ana, ben);
    // The prefix 17 and a counter padded to seventeen digits make nineteen. The id has to stay a
    // string, because a JavaScript number would round it.
    expect(battleId).toMatch(/^\d{19}$/);
    advanceUntil(clock, () => ownStatus(ana));
    // Ben names Ana in the record, but the server takes the seat from the account behind the
    // socket. The throw therefore counts as Ben's, out of turn, and no die may appear in the
    // second that follows.
    ben.send(MsgId.ThrowDice, { battleId, userId: ana.userId });
    clock.advance(1000);
    expect(ana.last(MsgId.ThrowDiceNotify)).toBeUndefined();

    playUntil(clock, battleId, [ana, ben]);
    // Both begin with 5000 and pay 500. The winner gets 1000, which gives 5000 - 500 + 1000 =
    // 5500, and the loser keeps 4500.
    expect([ana, ben].map(({ account }) => account.coin)).toEqual([5500, 4500]);
    expect(namesOf(ben).filter((name) => /Predict|Moveable/.test(name))).toEqual([]);
  });

  test('closed, private and unaffordable tables are refused; a cancelled search costs nothing', () => {
    const { join, clock } = testServer();
    const ana = join();
    for (const entranceId of [1, 20001, 40001, 10003, 61000, 61001]) {
      // The second argument puts the table's id into the failure message, since the loop would
      // otherwise not tell which table was let through.
      expect(ana.ask('/game/match', { entranceId }).code, `${entranceId}`).toBe(409);
    }
    ana.call('/game/match', { entranceId: BLITZ });
    expect(ana.call('/game/cancelMatch')).toBe(true);
    // A minute is ample for a search to end in a match, so silence and an untouched balance show
    // that the cancellation took effect.
    clock.advance(60_000);
    expect([ana.last(MsgId.MatchMsgNotify), ana.account.coin]).toEqual([undefined, 5000]);
  });

  test('robots leave a lone player the corner that the search has shown, and wear other portraits', () => {
    // Seats and robots are drawn by chance, and one seed could pass by luck. Twenty seeds make a
    // wrong corner or a repeated portrait likely to show.
    for (let seed = 1; seed <= 20; seed++) {
      const { join, clock, controls } = testServer();
      const ana = join('ana');
      controls.seed(seed);
      sitDown(clock, BLITZ_4, ana);
      const seated = controls.match(ana.userId)?.seats.map(({ userId }) => userId) ?? [];
      // A match keeps its seats sorted by seat number, so with four players the first entry is the
      // one at seat 0.
      expect(seated[0]).toBe(ana.userId);
      expect(new Set(seated.map((userId) => controls.account(userId).equipment.avatar)).size).toBe(4);
    }
  });

  test('a fee spent during the search ends it, in the words of the player', () => {
    const { join, clock, controls } = testServer();
    const ana = Object.assign(join(), { language: 'fr' });
    ana.call('/game/match', { entranceId: BLITZ });
    // One coin less than the fee of 500. The fee is charged when the match starts and not when the
    // search begins, so the balance can fall short in between.
    controls.setAccount(ana.userId, { coin: 499 });
    clock.advance(60_000);
    expect(ana.received(MsgId.MatchMsgNotify)).toEqual([{ respCode: { errCode: 'FAIL', msg: 'Pas assez d’or.' } }]);
  });

  test('an accepted proposal leads to its table, once', () => {
    const { join, clock, controls } = testServer();
    const ana = join();
    controls.proposeMatch(ana.userId, CLASSIC);
    const answer = { action: 1, dispatchId: ana.last(MsgId.DispatchOrderPushNotify)?.dispatchId };
    // The same answer is sent twice. The second has to fail, or one proposal could seat the player
    // at two tables.
    expect([1, 2].map(() => ana.ask('/game/handleDispatchOrder', answer).code)).toEqual([200, 409]);
    clock.advance(5000);
    expect(ana.last(MsgId.MatchMsgNotify)?.entranceId).toBe('10006');
  });

  test('an advertisement gives one ticket to the first Gold Rush table', () => {
    const { join, clock } = testServer();
    const ana = join();
    // The second advertisement finds a ticket in the account and grants nothing. Had it granted
    // another, one would be left below after the table has taken its price, instead of 0.
    for (const _ of [1, 2]) ana.call('/task/adNotify', { adClass: 7 });
    sitDown(clock, 61000, ana);
    expect(ana.account).toMatchObject({ coin: 5000, props: { 101005: 0 } });
  });
});

describe('a turn', () => {
  test('a whole match speaks in the order that the client needs', () => {
    const { ana, play } = table(BLITZ, ONE_STEP_FROM_HOME);
    play();
    // The names are joined into one string, so a message that is extra, lost or out of place fails
    // the test. The rows of the array are there for reading and carry no meaning.
    expect(namesOf(ana).join(' ')).toBe(
      [
        'CapitalChangeNotify MatchMsgNotify EnterRoom GameConf GameRoomDataNotify ObstaclesNotify GameStatusNotify',
        'PredictThrowDiceNotify THROW_DICE_START THROW_DICE_END ThrowDiceNotify RETHROW_DICE_START RETHROW_DICE_END',
        'CHOSSE_CHESS_START MoveableChessListNotify CHOSSE_CHESS_END MoveChessNotify ChessDataNotify',
        'PlayerStatusNotify PlayerStatusNotify GameStatusNotify CapitalChangeNotify GameResultNotify CapitalChangeNotify',
      ].join(' '),
    );
  });

  // Each case gives the plan and the legs expected from Ana's first turn. In the arrow case a 4
  // goes from 2 to 6, the arrow carries the piece to 7, and the piece there is hit. Arrow and
  // capture earn one throw each, so the 1 and the 2 are played as well. In the Perfect Roll case a
  // 1 reaches RED0, and the card then supplies the 6 that ends exactly at -6.
  test.each<[string, number, MatchPlan, string[]]>([
    [
      'a six is kept for the next throw',
      CLASSIC,
      { dice: [6, 3] },
      ['EXIT_NEST 101 RED13 RED2', 'NORMAL 101 RED2 RED5'],
    ],
    ['three sixes forfeit the turn', CLASSIC, { dice: [6, 6, 6] }, []],
    [
      'an arrow and a capture each earn a throw',
      BLITZ,
      { dice: [4, 1, 2], pieces: { 301: [0, 7] } },
      [
        'NORMAL 101 RED2 RED6',
        'TELEPORT 101 RED6 RED7',
        'BE_HITTED 301 RED7 YELLOW13',
        'NORMAL 101 RED7 RED8',
        'NORMAL 101 RED8 RED10',
      ],
    ],
    [
      "a victim at a turn arrow flies from the move's end",
      BLITZ,
      { dice: [2, 5], obstacles: [], pieces: { 101: [3, 9], 301: [3, 11] } },
      [
        'NORMAL 101 BLUE9 BLUE11',
        'TELEPORT 101 BLUE11 RED-1',
        'BE_HITTED 301 RED-1 YELLOW13',
        'NORMAL 101 RED-1 RED-6',
      ],
    ],
    [
      'Lucky Steps walks on',
      MAGIC,
      { dice: [1], cards: [{ eventId: CardEvent.LuckySteps, cell: [0, 3], value: 2 }] },
      ['NORMAL 101 RED2 RED3', 'NORMAL 101 RED3 RED5'],
    ],
    [
      'Perfect Roll throws what is needed',
      MAGIC,
      { dice: [1], obstacles: [], pieces: { 101: [3, 12] }, cards: [{ eventId: CardEvent.PerfectRoll, cell: [0, 0] }] },
      ['NORMAL 101 BLUE12 RED0', 'NORMAL 101 RED0 RED-6'],
    ],
    [
      'Quick Rest drops the dice that are left',
      MAGIC,
      {
        dice: [6, 1],
        pieces: { 102: [0, -6], 103: [0, -6], 104: [0, -6] },
        cards: [{ eventId: CardEvent.QuickRest, cell: [0, 8] }],
      },
      ['NORMAL 101 RED2 RED8'],
    ],
  ])('%s', (_name, entranceId, plan, legs) => {
    const { ana, playTurn } = table(entranceId, plan);
    playTurn();
    expect(legsOf(ana)).toEqual(legs);
  });

  test("a first capture lowers the capturer's obstacle alone", () => {
    // The piece starts at RED2, so the first 1 lands on the opponent's at RED3. The capture earns
    // a throw, which uses up the second 1.
    const { ana, playTurn } = table(BLITZ, { dice: [1, 1], pieces: { 301: [0, 3] } });
    playTurn();
    // The entries follow the seats. Ana's own obstacle at 0 is down, the opponent's at 2 still
    // stands, and corners 1 and 3 are empty.
    expect(ana.last(MsgId.ObstaclesNotify)?.obstacle?.map(({ has }) => has)).toEqual([false, false, true, false]);
  });

  test('Lucky Six holds until the next turn, and the card is replaced', () => {
    const { ana, play } = table(MAGIC, { dice: [1, 1, 1], cards: [{ eventId: CardEvent.LuckySix, cell: [0, 3] }] });
    // Predictions go to the mover alone, so the second one belongs to Ana's next turn. The plan
    // holds a 1 for that throw, and the 6 can come only from the card.
    play(() => ana.received(MsgId.PredictThrowDiceNotify).length === 2);
    expect(ana.last(MsgId.PredictThrowDiceNotify)?.predictDiceNum).toBe(6);
    // The used card is gone, yet the count is still four, which shows the replacement.
    expect(ana.last(MsgId.CardEventDataNotify)?.cardData?.card).toHaveLength(4);
  });

  test('a re-throw costs diamonds, replaces the last die, and holds up only a player who can pay for it', () => {
    const { ana, battleId, playTo, clock } = table(BLITZ, { dice: [1, 2] }, { diamond: 10 });
    playTo('RETHROW_DICE_START');
    // Two requests in a row stand for a double tap. Only one is charged: 10 - 3 = 7 diamonds.
    for (const _ of [1, 2]) ana.send(MsgId.ReThrowDice, { battleId });
    clock.advance(PACE.roll + 1);
    expect(ana.last(MsgId.ThrowDiceNotify)).toMatchObject({
      diceNum: [2],
      isReset: true,
      leftReThrowDiceNum: 7,
      reThrowPrice: 8,
    });
    // The next re-throw would cost 8 and Ana has 7 left, so the choice opens at once, without
    // another wait for an offer that she could not pay.
    expect([ownStatus(ana), ana.account.diamond]).toEqual(['CHOSSE_CHESS_START', 7]);
  });

  test('a re-throw is offered after the six that ends the turn, and after no other', () => {
    const { ana, playTo } = table(CLASSIC, { dice: [6, 6, 6] });
    // This stops at the first offer of the turn. Finding three sixes already held proves that none
    // was made after the first or the second.
    playTo('RETHROW_DICE_START');
    expect(ana.last(MsgId.ThrowDiceNotify)?.diceNum).toEqual([6, 6, 6]);
  });

  test('an illegal move is refused, and the board and the choices come again', () => {
    const { ana, battleId, playTo, clock } = table(BLITZ, { dice: [1] });
    playTo('CHOSSE_CHESS_START');
    ana.inbox = [];
    // Piece 301 belongs to the opponent's seat, so Ana may not move it, whatever the target is.
    ana.send(MsgId.ChooseChess, { battleId, choosedChessId: 301, choosedNum: 1, targetArea: 2, targetGridIndex: 3 });
    clock.advance(3000);
    expect(namesOf(ana)).toEqual(['ChooseChess', 'ChessDataNotify', 'CHOSSE_CHESS_START', 'MoveableChessListNotify']);
    // With the 3000 above this makes 10,400 ms since the refused request, and the choice must
    // still be open.
    clock.advance(7400);
    expect(ownStatus(ana), 'while the restarted countdown runs').toBe('CHOSSE_CHESS_START');
  });

  test('a player who lets the time run out is played for until taking over again', () => {
    const { ana, battleId, clock } = table(BLITZ, { dice: [1, 1, 1] });
    // Ana sends nothing, so both legs are played on her behalf, one for each of the first two
    // dice.
    advanceUntil(clock, () => legsOf(ana).length === 2);
    expect(ana.last(MsgId.PlayerStatusNotify)?.sysTrusted).toBe(true);
    ana.send(MsgId.CancelTrust, { battleId });
    // After taking over, her next throw has to wait for her again. Had the server gone on playing,
    // the status would have moved past the start of the throw.
    clock.advance(9000);
    expect([ana.last(MsgId.PlayerStatusNotify)?.sysTrusted, ownStatus(ana)]).toEqual([false, 'THROW_DICE_START']);
  });
});

describe('coming and going', () => {
  test('a match that is left in one window ends in the other too', () => {
    const { ana, battleId, server, playTo } = table(BLITZ);
    playTo('THROW_DICE_START');
    // A second socket for the same account, as when the game is open in two windows. Both inboxes
    // are emptied after it has entered, so that they hold just what the quitting causes.
    const other = Object.assign(new TestPlayer(server), { userId: ana.userId }).connect();
    other.send(MsgId.EnterRoom, { battleId });
    other.inbox = [];
    ana.inbox = [];
    ana.send(MsgId.QuitGame, { battleId });
    expect([ana.inbox, other.last(MsgId.GameStatusNotify)?.status]).toEqual([[], 'END']);
  });

  test('whoever leaves with the first place is paid and told at once, and only once; the others play on', () => {
    const { join, clock, controls } = testServer();
    const [ana, ben] = [join('ana', { coin: 5000 }), join('ben')];
    // Three pieces are already at the end and the fourth is one step away, so Ana's first throw of
    // 1 brings the last one home and gives her the first place.
    const home = { 101: [0, -5], 102: [0, -6], 103: [0, -6], 104: [0, -6] } satisfies MatchPlan['pieces'];
    controls.planMatch({ seats: [0, 1, 2, 3], first: 0, quiet: true, dice: [1], pieces: home });
    const battleId = sitDown(clock, CLASSIC_4, ana, ben);
    playUntil(clock, battleId, [ana, ben], () => ownStatus(ben) === 'THROW_DICE_START');
    ana.send(MsgId.QuitGame, { battleId });
    // Read without advancing the clock, because the payment has to happen while the request is
    // handled. Were it left to the end of the match, these values would still be the old ones.
    const told = [ana.last(MsgId.GameResultNotify)?.gamePlayerResult, ana.account.coin, ana.account.exp];
    expect(told).toMatchObject([[{ userId: ana.userId, rank: 1, coinAdd: 1000, expAdd: 10 }], 6000, 10]);
    expect(ana.call('/seat/userRoomInfo')).toEqual({ gameStatus: 0 });

    playUntil(clock, battleId, [ben]);
    expect(ben.last(MsgId.GameResultNotify)?.gamePlayerResult?.[0]).toMatchObject({
      userId: ana.userId,
      coinAdd: 1000,
    });
    // The match has now been settled for the others. Unchanged values show that the winner who
    // left is not paid or told a second time.
    expect([ana.received(MsgId.GameResultNotify).length, ana.account.coin, ana.account.exp]).toEqual([1, 6000, 10]);
  });

  test('a reload finds the match, the held dice and the open choice', () => {
    const { ana, battleId, playTo, clock } = table(BLITZ, { dice: [6, 1] });
    playTo('CHOSSE_CHESS_START');
    ana.disconnect();
    ana.inbox = [];
    expect(ana.connect().call('/seat/userRoomInfo')).toMatchObject({
      playNo: battleId,
      gameStatus: 1,
      entranceId: '10001',
    });
    ana.send(MsgId.EnterRoom, { battleId, gRoomId: '' });
    // Long enough to show that coming back neither moves a piece nor closes the choice early: the
    // list below ends with the open choice.
    clock.advance(10_500);
    expect(namesOf(ana).join(' ')).toBe(
      'Login EnterRoom GameConf GameRoomDataNotify ObstaclesNotify CHOSSE_CHESS_START MoveableChessListNotify',
    );
    expect(ana.last(MsgId.GameRoomDataNotify)?.roomPlayerGameData?.playerGameData?.[0]?.diceNum).toEqual([6, 1]);
  });

  test('a result missed while away is told on return; a stranger is refused', () => {
    const { ana, battleId, clock, join } = table(BLITZ, ONE_STEP_FROM_HOME);
    ana.disconnect();
    // Without a socket Ana is played for, and the planned 1 wins the match within the minute.
    // Finished matches are kept for ten minutes, so it can still be found when she returns.
    clock.advance(60_000);
    const ben = join('ben');
    for (const player of [ana.connect(), ben]) player.send(MsgId.EnterRoom, { battleId });
    expect(ana.received(MsgId.GameResultNotify)).toHaveLength(1);
    expect([ana, ben].map((player) => player.last(MsgId.EnterRoom)?.respCode?.errCode)).toEqual(['SUCC', 'FAIL']);
  });

  test('a leaver loses the fee and is free; the others play on', () => {
    const { join, clock } = testServer();
    const [ana, ben] = [join('ana'), join('ben')];
    const battleId = sitDown(clock, BLITZ_4, ana, ben);
    playUntil(clock, battleId, [ben], () => ownStatus(ana));
    expect(ana.ask('/game/match', { entranceId: BLITZ }).code).toBe(409);
    // A client that came back through the hall does not know the room's id and sends an empty one.
    // The server must still take Ana out of her match.
    ana.call('/game/room/leave', { roomId: '' });
    expect(ana.call('/seat/userRoomInfo')).toEqual({ gameStatus: 0 });
    playUntil(clock, battleId, [ben]);
    // The leaver's row comes last, with no place, and shows the lost fee of 500.
    expect(ben.last(MsgId.GameResultNotify)?.gamePlayerResult?.at(-1)).toMatchObject({
      userId: ana.userId,
      rank: -1,
      coinAdd: -500,
      expAdd: 0,
    });
    expect(ana.last(MsgId.GameResultNotify)).toBeUndefined();
  });

  test("a tournament's group match ends after ten minutes", () => {
    // With a die that shows nothing but sixes, the match is still going when the limit comes, so
    // the clock is what ends it.
    const { join, clock, server } = testServer({ dice: () => 6 });
    // Starts the match directly and skips the search, since the test is about the time limit.
    const match = server.use(matches).start({ entranceId: 70001, players: [join('ana').account, join('ben').account] });
    // One second short of the limit of 600,000 ms. The next step goes two seconds past it, which
    // leaves room for the settlement.
    clock.advance(599_000);
    expect(match.stage).toBe('playing');
    clock.advance(3000);
    expect(match.result?.gamePlayerResult?.map(({ rank }) => rank)).toEqual([1, 2]);
  });
});

describe('Gold Rush', () => {
  test("sixes pay at the turn's doubling rate, and quitting costs three shared stakes", () => {
    const { ana, battleId, playTurn } = table(RUSH_4, { dice: [6, 6, 1], pieces: { 101: [0, 10] } });
    playTurn();
    expect(ana.received(MsgId.ExtraEarnNotify).map(({ item }) => item?.map(({ earnNum }) => earnNum))).toEqual([
      [100, 100, 100],
      [200, 200, 200],
    ]);
    ana.send(MsgId.QuitGame, { battleId });
    // 20,000 less the fee of 2000, plus 3 × 100 and 3 × 200 for the two sixes, less three stakes
    // of 100 to each of three opponents. That leaves 18,000.
    expect(ana.account.coin).toBe(20_000 - 2000 + 900 - 100 * 3 * 3);
  });

  test('one match costs no more than the pool, which cannot be spent elsewhere meanwhile', () => {
    // Robot piece 201 reaches the end with the first throw and collects. The shared rate of 1000
    // asks for far more than the pool holds, so the pool is what limits the loss.
    const plan = { first: 1, dice: [1], pieces: { 201: [1, -5] }, sharedRate: 1000 } satisfies MatchPlan;
    const { ana, play } = table(RUSH_4, plan, { coin: 50_000 });
    const giveCake = (giftNum: number) =>
      ana.ask('/gift/sendGift', { giftId: '100005', receiverId: '9000001', giftNum }).message;
    // The fee leaves 48,000, and a gift may use only what lies above the pool. That is too little
    // for 57 cakes and enough for 54.
    expect([giveCake(57), giveCake(54)]).toEqual(['Your gold is at stake in a match.', undefined]);
    play(() => ana.last(MsgId.ExtraEarnNotify));
    // 54 cakes and the whole pool take 47,000 of the 48,000. The last 1000 was outside the pool
    // and stays untouched.
    expect(ana.account.coin).toBe(1000);
  });

  function bankrupt() {
    // Ana alone cannot pay 150 stakes.
    const plan = { first: 1, dice: [1], pieces: { 201: [1, -5] }, sharedRate: 150 } satisfies MatchPlan;
    // After the fee of 2000 there are 10,000 left, but 150 stakes of 100 come to 15,000, so the
    // robot's arrival ruins Ana.
    const setting = table(RUSH_4, plan, { coin: 12_000 });
    // A function and not a value, so that each call reads the latest message, including those that
    // come after the bankruptcy.
    const ownData = () => setting.ana.last(MsgId.GameRoomPlayerDataNotify)?.roomPlayerGameData?.playerGameData?.[0];
    setting.play(() => ownData()?.bankruptcy);
    return { ...setting, ownData };
  }

  test('an arrival is replaced, takes no more than there is, and a top-up revives', () => {
    const { ana, controls, ownData } = bankrupt();
    // The piece that arrived stays at -6, and a new one, 205, stands at the start in its place.
    expect(controls.match(ana.userId)?.chessMap).toMatchObject({ 201: '1_-6', 205: '1_2' });
    expect(ana.account.coin).toBe(0);
    ana.inbox = [];
    // Any gold granted to a seated player revives the seat, so the alms need no message of their
    // own to the match.
    ana.call('/userCapital/goldRushAlmsRec');
    expect(namesOf(ana)).toEqual(['CapitalChangeNotify', 'GameRoomPlayerDataNotify', 'InGameCapitalNotify']);
    expect(ownData()).toMatchObject({ bankruptcy: false, eliminated: false, coinCache: 500 });
  });

  test('a bankrupt player who reloads gets the countdown that the screen shows anew, but only once', () => {
    const { ana, battleId, clock, ownData } = bankrupt();
    // The reload at 29 seconds starts the countdown afresh, so Ana is still in at 58. The second
    // reload does not renew it, and by 87 seconds she is out. A renewal at every reload would make
    // the last value false.
    const eliminated = [1, 2, 3].map(() => {
      clock.advance(29_000);
      ana.send(MsgId.EnterRoom, { battleId });
      return ownData()?.eliminated;
    });
    expect(eliminated).toEqual([false, false, true]);
  });

  test.each(['refusing', 'waiting'])('%s to top up gives a one-row result, and the full one later', (how) => {
    const { ana, battleId, play, ownData } = bankrupt();
    if (how === 'refusing') ana.send(MsgId.RefuseReplenish, { battleId });
    // The first result tells Ana of her own ruin, and the second comes when the others have
    // finished.
    play(() => ana.received(MsgId.GameResultNotify).length === 2);
    const [own, full] = ana.received(MsgId.GameResultNotify).map(({ gamePlayerResult }) => gamePlayerResult);
    expect(ownData()).toMatchObject({ bankruptcy: true, eliminated: true });
    // All 12,000 are gone, the fee of 2000 included.
    expect(own).toMatchObject([{ mark: 1, rank: -1, winCoin: -12_000 }]);
    expect([own?.[0]?.playCareeStats, full?.length]).toEqual([undefined, 4]);
  });
});

describe('around the match', () => {
  test('a win pays the prize, experience, career, newcomer task and advertisement bonus, each once', () => {
    const { ana, battleId, play } = table(BLITZ, ONE_STEP_FROM_HOME, { coin: 5000 });
    const claimTask = (taskId: string) => ana.ask('/task/receiveReward', { taskId }).code;
    const claimBonus = () => ana.ask('/task/adNotify', { adClass: 8, playNo: battleId, drawId: -1, taskCode: '' }).code;
    // Before the match there is nothing to claim. This also shows that a refused claim does not
    // spoil the same claim later.
    expect([claimTask('9001'), claimBonus()]).toEqual([409, 409]);
    play();
    expect(ownRow(ana)).toMatchObject({ rank: 1, coinAdd: 500, curExp: 0, expAdd: 10 });
    // The newcomer task and the bonus each pay once, and task 9002 has not been earned by this
    // match.
    expect([claimTask('9001'), claimTask('9001'), claimTask('9002'), claimBonus(), claimBonus()]).toEqual([
      200, 409, 409, 200, 409,
    ]);
    // 5500 is the balance after the match, and the two claims add 1500 to it.
    expect(ana.call('/user/profile/capital')).toMatchObject({ coin: 5500 + 1000 + 500, experience: 10 });
    const { userStatsInfo } = ana.call('/user/profile/getUserInfoCard', {
      viewedUserId: ana.userId,
      loadingRegions: [3],
    });
    expect(userStatsInfo).toMatchObject({ playNum: 1, winNum: 1, winGold: 500 });
  });

  test.each([
    ['the last turn alone has missed nothing', 1, { coin: 5500, exp: 10 }],
    ['an earlier turn too keeps the place, but gets no prize and no experience', 2, { coin: 4500, exp: 0 }],
  ])('a winner for whom AUTO has played %s', (_outcome, steps, balance) => {
    const { ana, clock } = table(
      BLITZ,
      { pieces: { 101: [0, -6 + steps] }, obstacles: [], dice: { 0: [1, 1] } },
      { coin: 5000 },
    );
    // Ana sends nothing for the whole minute, so AUTO makes her moves.
    clock.advance(60_000);
    expect(ownRow(ana)?.rank).toBe(1);
    expect(ana.account).toMatchObject(balance);
  });

  test('chat and gifts reach the others under the true name; a like reaches all, once', () => {
    const { join, clock, controls } = testServer();
    const [ana, ben] = [join('ana'), join('ben')];
    controls.planMatch({ seats: [0, 2], first: 0, ...ONE_STEP_FROM_HOME });
    const battleId = sitDown(clock, BLITZ, ana, ben);
    // Ana claims to be Ben here. The sender that Ben is told must come from the socket's account,
    // as the last line of the test checks.
    ana.send(MsgId.GameRoomChat, { battleId, fromUserId: ben.userId, messageType: 1, payLoad: Uint8Array.of(65) });
    ana.call('/gift/sendGift', { battleId, giftId: '100001', receiverId: ben.userId, giftNum: 1 });
    playUntil(clock, battleId, [ana, ben]);
    // The likes come after the result, so the match must still be known by then. The second like
    // for the same player is dropped.
    for (const _ of [1, 2]) ana.send(MsgId.SettleLikeUser, { battleId, likedUserId: ben.userId });
    const social = (player: TestPlayer) => namesOf(player).filter((name) => /Chat|Gift|Like/.test(name));
    expect(social(ana)).toEqual(['SettleLikeNotify']);
    expect(social(ben)).toEqual(['GameRoomChatNotify', 'SendGiftNotify', 'SettleLikeNotify']);
    expect(ben.last(MsgId.GameRoomChatNotify)?.fromUserId).toBe(ana.userId);
  });

  test('only known phrases are relayed, and no more text than the box takes', () => {
    const { join, clock } = testServer();
    const [ana, ben] = [join('ana'), join('ben')];
    const battleId = sitDown(clock, BLITZ, ana, ben);
    // The limit counts characters and not bytes: the Arabic letter takes two bytes in UTF-8, so
    // the last line is 160 bytes long and still passes, while 81 plain letters do not.
    const lines = [
      [2, 'anything'],
      [1, 'x'.repeat(81)],
      [2, 'emoji_words_22'],
      [1, 'ب'.repeat(80)],
    ] as const;
    for (const [messageType, text] of lines)
      ana.send(MsgId.GameRoomChat, { battleId, messageType, payLoad: new TextEncoder().encode(text) });
    const heard = ben.received(MsgId.GameRoomChatNotify).map(({ payLoad }) => new TextDecoder().decode(payLoad));
    expect(heard).toEqual(['emoji_words_22', 'ب'.repeat(80)]);
  });

  test('with a host, the sixth message and the microphone are paid for', () => {
    const { ana, battleId } = table(20003, {}, { coin: 100, diamond: 35 });
    for (const _ of [1, 2, 3, 4, 5, 6])
      ana.send(MsgId.GameRoomChat, { battleId, messageType: 1, payLoad: Uint8Array.of(65) });
    ana.send(MsgId.SwitchImStatus, { battleId, imStatus: 1 });
    ana.send(MsgId.UnlockIm, { battleId });
    ana.send(MsgId.SwitchImStatus, { battleId, imStatus: 2 });
    // Five messages are free and the sixth costs 50 gold. The microphone takes 30 of the 35
    // diamonds.
    expect(ana.account).toMatchObject({ coin: 50, diamond: 5 });
    expect(ana.received(MsgId.PlayerImStatusNotify).map(({ imStatus }) => imStatus)).toEqual([1, 2]);
  });
});

describe.each([BLITZ, CLASSIC, BLITZ_4, CLASSIC_4, MAGIC, 12002, 62000, RUSH_4, RUSH_2])(
  'seeded matches at %i',
  (entranceId) => {
    // An absent area or index reads as RED or 0, on both sides of each comparison.
    const cellOf = (area: Color = 'RED', gid = 0) => gridKey(Color[area], gid);
    const mapOf = (chess: Chess[] = []) =>
      Object.fromEntries(chess.map((one) => [one.id, cellOf(one.boardArea, one.gridIndex)]));

    /** Each leg starts where its piece stands, and each board check agrees with the legs before it, but for the ruined. */
    function followBoard({ inbox }: TestPlayer, start: Record<string, string>, ruined: number[]): void {
      let board = start;
      for (const { cmd, record } of inbox) {
        if (cmd === MsgId.MoveChessNotify) {
          const { chessId = 0, moveType, ...leg }: MoveChessNotifyResp = record;
          // A victim's flight starts where the mover ends, which differs from the victim's own
          // cell when it stood at an arrow's entry. Its start is therefore not checked.
          if (moveType !== 'BE_HITTED') expect(cellOf(leg.sBoardArea, leg.sGridIndex)).toBe(board[chessId]);
          board[chessId] = cellOf(leg.boardArea, leg.gridIndex);
        } else if (cmd === MsgId.ChessDataNotify) {
          const { chessData }: ChessDataNotifyResp = record;
          const stillIn = Object.entries(board).filter(([pid]) => !ruined.includes(campOfPieceId(Number(pid))));
          // The match is partial because the message may hold pieces that the legs have not shown,
          // such as one that replaces an arrival.
          expect(mapOf(chessData?.chess)).toMatchObject(Object.fromEntries(stillIn));
          // Takes over the server's board, so that new pieces are known and those of ruined
          // players do not linger.
          board = mapOf(chessData?.chess);
        }
      }
    }

    test.each([1, 2, 3])('seed %i ends with no coin lost or made', (seed) => {
      const { join, clock, server, controls } = testServer({ seed });
      const ana = join();
      // The robots need the gold too: one that is short is staked by the house, and that new gold
      // would upset the sum below.
      for (const { userId } of server.accounts.all()) controls.setAccount(userId, { coin: 1_000_000, level: 50 });
      controls.grant(ana.userId, item(101005));
      const goldInTheWorld = () => server.accounts.all().reduce((sum, { coin }) => sum + coin, 0);
      // Taken before sitting down, because the fees leave the accounts as the match starts.
      const before = goldInTheWorld();
      playUntil(clock, sitDown(clock, entranceId, ana), [ana]);

      const { entranceFee = 0, entranceNum = 0, winAwardList = [] } = ENTRANCES[entranceId] ?? {};
      const rows = ana.last(MsgId.GameResultNotify)?.gamePlayerResult ?? [];
      // Gold that players win from each other cancels out. What is missing must be the fees paid
      // in, less the prizes paid out.
      expect(before - goldInTheWorld()).toBe(entranceFee * entranceNum - winAwardList.reduce((a, b) => a + b, 0));
      // Who went bankrupt at Gold Rush has no place, and comes last.
      const ruined = rows.filter(({ mark }) => mark === 1).map(({ userId }) => userId);
      const placed = rows.length - ruined.length;
      // With four seats and one ruined player, three are placed and the ranks read 1, 2, 3, -1.
      expect(rows.map(({ rank }) => rank)).toEqual(
        [1, 2, 3, 4].slice(0, entranceNum).map((r) => (r > placed ? -1 : r)),
      );
      for (const { userId, coinAdd, winCoin } of rows) {
        // Everyone began with exactly a million, so the difference is the whole effect of the
        // match, and both figures in the row must equal it.
        const gain = server.accounts.get(userId).coin - 1_000_000;
        expect([coinAdd, winCoin]).toEqual([gain, gain]);
      }
      expect(ana.last(MsgId.CapitalChangeNotify)?.currentCoin).toBe(ana.account.coin);
      const { chessData, roomPlayerGameData } = ana.last(MsgId.GameRoomDataNotify) ?? {};
      const seats = roomPlayerGameData?.playerGameData?.filter(({ userId }) => ruined.includes(userId));
      // The room data gives the opening board. The ruined are passed on as seat numbers, since a
      // piece's number yields its camp and not its player.
      followBoard(ana, mapOf(chessData?.chess), seats?.map(({ sitNo = 0 }) => sitNo) ?? []);
    });
  },
);
