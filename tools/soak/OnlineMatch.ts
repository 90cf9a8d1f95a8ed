import { matches } from '@standins/server/match/matches';
import { expect } from 'vitest';
import { run, runUntil } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { CAMPS } from '@/game/rules/LudoDefine';
import { SettlementDialog } from '@/game/settlement/dialog/SettlementDialog';
import { Monetary } from '@/model/Monetary';
import { ENTRANCES } from '@/model/tables/shipped';
import { UIID } from '@/model/UIID';
import { isShown, startSignedIn } from '@/startup/testing/launchClient';
import { openScreens } from '@/ui/testing/startUi';
import type { Round } from './rounds';
import { languageOf, someLatency } from './somePlayer';

/** Blitz, Magic, Gold Rush and Classic, for two and for four. */
const TABLES = [10001, 12002, 62001, 11001, 61001, 10006, 11006];
/** Enough for the house to stake no robot, and high enough a level for none to be reached with its reward. */
const EVERYONE = { coin: 100_000, level: 50 };

/** One online match through the real client, and what must be true at its end. */
export class OnlineMatch {
  private readonly goldBefore: number;

  private constructor(
    readonly player: HeadlessPlayer,
    private readonly entranceId: number,
  ) {
    this.goldBefore = this.goldInTheWorld();
  }

  static async begin(round: Round): Promise<OnlineMatch> {
    const session = await startSignedIn({ account: EVERYONE, language: languageOf(round) });
    const { controls, server, network } = session;
    for (const { userId } of server.accounts.all()) controls.setAccount(userId, EVERYONE);
    controls.seed(round.seed);
    network.latencyMs = someLatency(round);
    const entranceId = round.inTurn(TABLES);
    const seat = round.chance.pick(CAMPS);
    const steps = ENTRANCES[entranceId]?.entranceNum === 4 ? [0, 1, 2, 3] : [0, 2];
    round.note(`sitting down at ${entranceId}, seat ${seat}, ${network.latencyMs} ms from the server`);
    const match = new OnlineMatch(new HeadlessPlayer(session), entranceId);
    await match.player.sitDown(entranceId, { seats: steps.map((step) => (seat + step) % CAMPS.length) });
    return match;
  }

  get isOver(): boolean {
    return this.refereed?.result !== undefined;
  }

  /** The screen shows the referee's result and balance, and the house has taken its share and no more. */
  async expectTheRightEnd(): Promise<void> {
    const { truth, session } = this.player;
    const rows = truth?.result?.gamePlayerResult ?? [];
    const shown = () => veltro.gui.get(UIID.SettlementDialog)?.getComponent(SettlementDialog)?.params.gamePlayerResult;
    // Who was ruined at Gold Rush has already been shown a row of their own.
    await runUntil(() => isShown(UIID.SettlementDialog) && shown()?.length === rows.length, 120).catch(() => {
      throw new Error(`No result is shown on ${openScreens()}`);
    });
    expect(shown()).toMatchObject(rows.map(({ userId, rank, coinAdd }) => ({ userId, rank, coinAdd })));

    await run(1);
    const { entranceFee = 0, entranceNum = 0, winAwardList = [] } = ENTRANCES[this.entranceId] ?? {};
    const paid = this.refereed?.seats.filter(({ isUnpaid }) => !isUnpaid) ?? [];
    const prizes = paid.reduce((sum, { rank }) => sum + (winAwardList[rank - 1] ?? 0), 0);
    expect(this.goldBefore - this.goldInTheWorld(), 'the house’s share').toBe(entranceFee * entranceNum - prizes);
    for (const { userId = '', coinAdd } of rows)
      expect(session.controls.account(userId).coin - EVERYONE.coin, `the gain of ${userId}`).toBe(coinAdd);
    expect(Monetary.Ins.coin, 'the balance on the screen').toBe(session.controls.account(session.userId).coin);
  }

  /** Cheaper than the player's `truth`, which is a copy of the whole match. */
  private get refereed() {
    return [...this.player.session.server.use(matches).all.values()].at(-1);
  }

  private goldInTheWorld(): number {
    return this.player.session.server.accounts.all().reduce((sum, { coin }) => sum + coin, 0);
  }
}
