/*
 * Stages the match screen in fixed situations for the gallery, from the search for rivals to the
 * open menu. A story seats a scripted match through `sit` and awaits it before playing any throw,
 * status or notice, since those go through the match it returns. The stories then stop at the
 * picture to be looked at. Several start from the same positions in `UNDER_WAY`, so their boards
 * can be compared.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { clock, director } from '@/engine';
import { MsgId } from '@/model/wire/ludo';
import { LudoViewReflex } from './LudoViewReflex';
import { ScriptedMatch, type TableSetting, userAt } from './testing/ScriptedMatch';

const sit = (stage: Stage, table: TableSetting) => new ScriptedMatch(table, (seconds) => stage.wait(seconds)).open();

/** They open by themselves at the first throw. */
function closePrizes(): void {
  // The guard lets a story call this even when the scene holds no such node.
  const bubble = director.scene.search('rewardInfo');
  if (bubble) bubble.active = false;
}

/**
 * The hundreds of a piece id are the seat number plus one, so 301 to 303 belong to seat 2, as in
 * `choosing`.
 */
const UNDER_WAY: TableSetting['pieces'] = {
  101: [0, 5],
  102: [3, 10],
  201: [1, 2],
  202: [1, 2],
  301: [2, -3],
  302: [2, -6],
  303: [0, 9],
  401: [2, 4],
};

export default {
  searching: (stage) => sit(stage, { entranceId: 11001, searching: true }),

  async awaitingRivals(stage) {
    await sit(stage, { entranceId: 10006 });
    await stage.wait(2);
  },

  async firstThrow(stage) {
    const match = await sit(stage, { entranceId: 11006, pieces: UNDER_WAY });
    await match.status('THROW_DICE_START');
    // However long its art took to load, the prize bubble is to be seen, and to stay.
    const screen = (await stage.find('LudoView')).getOrAddComponent(LudoViewReflex);
    if (!screen.rewardInfo.active) screen.prizes.toggle();
    // Cancels whatever the screen has scheduled, which includes the delayed connection check from
    // `initUI`.
    screen.unscheduleAllCallbacks();
  },

  async choosing(stage) {
    const match = await sit(stage, { entranceId: 10006, seat: 2, pieces: { 301: [2, 4], 101: [0, 8], 102: [0, -6] } });
    await match.throws([6, 3]);
    closePrizes();
    // An option begins with the die and ends with the cell reached: 301 stands at 4, so the 3
    // takes it to 7 and the 6 to 10.
    await match.offer([
      [301, [3, 2, 7], [6, 2, 10]],
      [302, [6, 2, 2]],
      [303, [6, 2, 2]],
    ]);
    await stage.tap('PieceItem_301');
  },

  async rethrow(stage) {
    const equipment = { 1: { chessboardEquip: 104001, chessEquip: 105003, diceEquip: 103004, frameEquip: 102003 } };
    const match = await sit(stage, { entranceId: 11001, seat: 1, pieces: UNDER_WAY, equipment });
    await match.obstacles(0, 1, 3);
    await match.throws([6, 2]);
    closePrizes();
    await match.status('RETHROW_DICE_START');
  },

  async goldRush(stage) {
    const match = await sit(stage, {
      entranceId: 61001,
      pieces: UNDER_WAY,
      equipment: { 0: { chessboardEquip: 104002 } },
    });
    // The trailing 2 is the acting seat, the same one that `sitNo: 2` names in the notices below.
    await match.throws([6, 6, 4], 2);
    await match.status('CHOSSE_CHESS_START', 2);
    await match.say(MsgId.MultiplierNotify, { globalMultiplier: 12, items: [{ sitNo: 2, tempMultiplier: 4 }] });
    await match.say(MsgId.InGameCapitalNotify, {
      items: [{ sitNo: 2, coinCache: 105_200, coinStreak: 3 }, { sitNo: 3 }],
    });
    await match.standings({ 3: { bankruptcy: true, eliminated: true } });
  },

  async tournament(stage) {
    const players = { 0: { trustedRounds: 2, imStatus: 1 }, 2: { trustedRounds: 1, imStatus: 2, rank: 1 } };
    const match = await sit(stage, {
      entranceId: 70001,
      players,
      equipment: { 0: { chessboardEquip: 104001 } },
      room: { gameStartTime: clock.now() - 30_000 },
    });
    await match.status('THROW_DICE_START');
    await match.say(MsgId.PlayerStatusNotify, { userId: userAt(0), sitNo: 0, sysTrusted: true });
    await stage.wait(1);
  },

  async homeFirst(stage) {
    const match = await sit(stage, { entranceId: 11006, pieces: UNDER_WAY, players: { 0: { rank: 1 } } });
    await match.throws([6, 2], 1);
    closePrizes();
  },

  async menu(stage) {
    await sit(stage, { entranceId: 10000 });
    await stage.tap('foldBtn');
  },
} satisfies Stories;
