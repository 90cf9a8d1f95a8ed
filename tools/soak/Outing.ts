/*
 * Plays one round in which a player pursues an errand, then heads home and has the balances
 * checked. Both legs run through one loop, which on each pass checks the deadline, may strike a
 * mishap, plays if a match is on top, may tap one step along the way, and waits a little. Success
 * is judged by the caller's `isDone` alone, so a lost tap or a reload merely costs more passes.
 * Mishaps and deadline are shared by both legs. The ledger and the shortened matches are hooked to
 * the server at the start and again after each kill.
 */
import { TOP_LEVEL } from '@standins/server/core/levels';
import { vipDays } from '@standins/server/core/rewards';
import { seating } from '@standins/server/features/seating';
import { register } from '@standins/server/tournament/register';
import { expect } from 'vitest';
import { clock, input } from '@/engine';
import { tap } from '@/engine/testing/stage';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { relaunch, type Session } from '@/startup/testing/launchClient';
import { openScreens, toasts } from '@/ui/testing/startUi';
import { expectTheSameBooks } from './books';
import { controlsOf, type Errand, HOME, ON_ANY_ERRAND, WAYS_ON } from './errands';
import { Ledger } from './Ledger';
import { isInHall, Monkey, topScreen } from './Monkey';
import { MortalServer } from './MortalServer';
import type { Round } from './rounds';
import { shortenMatches } from './shortMatches';
import { launch } from './somePlayer';

/** At the top level, which brings no more rewards, and too rich ever to need relief. */
const ACCOUNT = { coin: 100_000_000, diamond: 1000, level: TOP_LEVEL };
const GLANCE_SECONDS = 0.2;
/**
 * Rolled on each pass of the loop: with 0.2 seconds between passes, a chance of 0.2 gives about
 * one tap a second.
 */
const ODDS = { ofATap: 0.2, ofAnotherControl: 0.15 };
const MOST_MISHAPS = 6;
/**
 * Upper bounds, not lengths: `calmDown` picks one and draws from zero up to it, so even a pick of
 * 60,000 may bring the next mishap at once.
 */
const CALM_MS = [300, 1500, 4000, 10_000, 25_000, 60_000];
const OUTAGES_MS = [1000, 5000, 20_000, 70_000];
/** Counted from the last mishap. */
const PATIENCE_MS = 15 * 60_000;

/** A player runs an errand and goes home, while sockets drop, the page reloads and the server is killed. */
export class Outing {
  private readonly player: HeadlessPlayer;
  private readonly monkey: Monkey;
  readonly ledger: Ledger;
  private mishapsLeft: number;
  /**
   * This and the deadline are readings of `clock.uptime()`, set together by `calmDown`. That must
   * run before the first pursuit, since a deadline of zero would already have passed.
   */
  private nextMishap = 0;
  private deadline = 0;

  private constructor(
    private readonly round: Round,
    private readonly disk: MortalServer,
    private readonly session: Session,
  ) {
    this.player = new HeadlessPlayer(session);
    this.monkey = new Monkey(round);
    this.ledger = new Ledger(session);
    this.mishapsLeft = round.chance.between(1, MOST_MISHAPS);
    this.watchServer();
    this.calmDown();
  }

  static async begin(round: Round): Promise<Outing> {
    const disk = new MortalServer(round);
    const prepare = ({ controls, userId }: Session) => {
      controls.grant(userId, vipDays(30));
      controls.setFreeMatches(userId, round.chance.pick([0, 1]));
    };
    return new Outing(round, disk, await launch(round, { account: ACCOUNT, dataDir: disk.dataDir, prepare }));
  }

  /** Tries again after every setback. */
  async pursue(errand: Errand, isDone: () => boolean): Promise<void> {
    while (!isDone()) {
      if (clock.uptime() > this.deadline) throw new Error(`Stuck on ${openScreens()}, ${this.describeSeat()}`);
      if (this.mishapsLeft > 0 && clock.uptime() >= this.nextMishap) await this.suffer();
      if (topScreen() === UIID.Ludo) this.player.act();
      if (this.round.chance.happens(ODDS.ofATap)) this.stepOn(errand);
      await this.monkey.wait(GLANCE_SECONDS);
    }
  }

  /** The player gets to the hall with no seat left anywhere, and every stake and prize is in the books once. */
  async goHomeAndCount(): Promise<void> {
    const { session } = this;
    // Both sides have to agree: no seat or tournament on the server, and on the client no search,
    // a live connection and the hall.
    const isHome = () => this.isFree && !ModelLocator.isRankMatching && ModelLocator.isConnectedServer && isInHall();
    await this.pursue(HOME, isHome);
    // This waits for the client to catch up, and only then are the server's balances held against
    // the ledger.
    await expectTheSameBooks(session);
    const { coin, diamond } = session.server.accounts.get(session.userId);
    expect({ coin, diamond }, 'the balances, against stakes and prizes').toEqual(this.ledger.balancesDue());
  }

  private get isFree(): boolean {
    const { server, userId } = this.session;
    const account = server.accounts.get(userId);
    return server.use(seating).isFree(account) && !server.use(register).followedBy(account);
  }

  private describeSeat(): string {
    const { server, userId } = this.session;
    return `the seat being ${JSON.stringify(server.use(seating).whereIs(server.accounts.get(userId)))}`;
  }

  private stepOn({ way, fromTheHall, meanwhile }: Errand): void {
    const { session } = this;
    const screen = topScreen();
    session.server.transact(() => meanwhile?.(session));
    if (screen === undefined || screen === UIID.Loading) return;
    if (screen === UIID.Hall) fromTheHall?.();
    // An empty list counts as known: with `[UIID.RoomView]: []` nothing is tapped and the back key
    // is left alone. Only a screen that neither table names falls to `WAYS_ON`, and to the back
    // key if none of those controls is there.
    const known = way[screen] ?? ON_ANY_ERRAND[screen];
    const choices = controlsOf(screen, known ?? WAYS_ON);
    const { chance } = this.round;
    // The first choice may be refused for good, as that of a tournament which is gone. Then the last leads elsewhere.
    const isRefused = toasts().length > 0;
    const [first] = chance.happens(ODDS.ofAnotherControl) ? chance.shuffled(choices) : choices;
    // With a toast showing, `['createBtn', 'closeBtn']` gives `closeBtn`, even if the shuffle put
    // another first.
    const control = isRefused ? choices.at(-1) : first;
    if (control) {
      this.round.note(`a tap on ${control.name} [${openScreens()}]`);
      tap(control);
    } else if (!known) {
      this.round.note(`the back key, and a tap beside [${openScreens()}]`);
      input.keyDown('GoBack');
      tap({ x: 710, y: 10 });
    }
  }

  private async suffer(): Promise<void> {
    const { round, session } = this;
    const mishaps: Record<string, () => unknown> = {
      drops: () => session.controls.dropSocket(),
      reloads: () => relaunch().then(() => this.monkey.awaitFirstScreen()),
      outages: async () => {
        session.network.setReachable(false);
        await this.monkey.wait(round.chance.pick(OUTAGES_MS) / 1000);
        session.network.setReachable(true);
      },
      kills: () => {
        this.disk.killAndRestart(session);
        this.watchServer();
      },
    };
    const [name, strike] = round.chance.pick(Object.entries(mishaps));
    round.note(`one of the ${name} [${openScreens()}], ${this.describeSeat()}`);
    round.count(name);
    this.mishapsLeft--;
    await strike();
    // Comes after the strike, so that the time an outage or a reload took counts neither towards
    // the lull nor against the deadline.
    this.calmDown();
  }

  private calmDown(): void {
    const { chance } = this.round;
    // If 4000 is picked and 1500 drawn, the next mishap is due in 1.5 seconds and the deadline
    // falls 901.5 seconds from now. Once no mishaps are left, that deadline is final for whatever
    // is still to be pursued.
    this.nextMishap = clock.uptime() + chance.between(0, chance.pick(CALM_MS));
    this.deadline = this.nextMishap + PATIENCE_MS;
  }

  private watchServer(): void {
    shortenMatches(this.session);
    this.ledger.watchMatches();
  }
}
