/**
 * A player taps anything while requests that have a price are lost on their way there or back, or answered late: none is
 * under way twice or repeated blindly, each loss is told, and the books agree in the end.
 */
import { vi } from 'vitest';
import { clock } from '@/engine';
import { report } from '@/engine/report';
import { settle } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { callTo, isApiPath } from '@/net/api/Api';
import { Effect } from '@/net/api/common';
import { Routing } from '@/net/api/Routing';
import type { HttpAnswer, HttpCall } from '@/net/http/httpTransport';
import { transports } from '@/net/transports';
import type { Session } from '@/startup/testing/launchClient';
import { expectTheSameBooks } from './books';
import { Monkey } from './Monkey';
import { bringNews } from './pastAndNews';
import { type Round, rounds } from './rounds';
import { launchVeteran } from './somePlayer';

const MOVES = { aTrip: 50, trips: 4 };
const ODDS = { ofNews: 0.02, ofAFault: 0.5 };
const FATES = ['lost on its way', 'carried out unanswered', 'answered late'] as const;
/** Within the client's patience. */
const LATE_MS = 8000;

const isTrade = (path: string) => isApiPath(path) && callTo(path).effect === Effect.Goods;

/** A store's receipt is good for one delivery, and is shown until the server has taken it. */
const RECEIPTS: string[] = [Routing.apis.GoogleBuy, Routing.apis.AppleBuy];

/** What is asked for, whenever that may be. */
const wishIn = ({ url, body = '' }: HttpCall) => (url + body).replace(/"?\btime"?[=:]\d+/, '');

class BadLine {
  private readonly underWay = new Set<string>();
  /** What may have been paid for: the client cannot know before it has read the balances. */
  private readonly inDoubt = new Set<string>();

  constructor(
    private readonly round: Round,
    private readonly session: Session,
  ) {
    transports.http = (call) => this.carry(call);
  }

  mend(): void {
    transports.http = this.session.network.http;
  }

  private async carry(call: HttpCall): Promise<HttpAnswer> {
    const { pathname } = new URL(call.url);
    if (pathname === Routing.apis.capital) this.inDoubt.clear();
    if (!isTrade(pathname)) return this.session.network.http(call);

    const wish = wishIn(call);
    const mayRepeat = RECEIPTS.includes(pathname);
    if (this.underWay.has(wish) && !mayRepeat) report('exception', new Error(`${wish} is under way twice`));
    if (this.inDoubt.has(wish)) report('exception', new Error(`${wish} is repeated blindly`));
    this.underWay.add(wish);
    try {
      return await this.trade(call, pathname);
    } catch (error) {
      if (!mayRepeat) this.inDoubt.add(wish);
      void this.expectAWord(pathname);
      throw error;
    } finally {
      this.underWay.delete(wish);
    }
  }

  private async trade(call: HttpCall, path: string): Promise<HttpAnswer> {
    const { chance } = this.round;
    const fate = chance.happens(ODDS.ofAFault) ? chance.pick(FATES) : undefined;
    if (fate) this.round.note(`${path} is ${fate}`);
    this.round.count(fate ? `trades ${fate}` : 'trades answered');
    if (fate === 'lost on its way') throw new Error(fate);
    if (fate === 'answered late') await clock.wait(LATE_MS);
    const answer = await this.session.network.http(call);
    if (fate === 'carried out unanswered') throw new Error(fate);
    return answer;
  }

  /** At once, since the words may soon be tapped away. */
  private async expectAWord(path: string): Promise<void> {
    const { userId } = ModelLocator;
    const told = vi.spyOn(veltro.gui.notify, 'renewToast').mock.calls;
    const toldBefore = told.length;
    await settle();
    if (userId && userId === ModelLocator.userId && told.length === toldBefore)
      report('exception', new Error(`Nobody told the player that ${path} got no answer`));
  }
}

rounds({ full: 100, sample: 1 }, async (round) => {
  const { chance } = round;
  const session = await launchVeteran(round);
  const monkey = new Monkey(round);
  for (let trip = 0; trip < MOVES.trips; trip++) {
    const line = new BadLine(round, session);
    for (let move = 0; move < MOVES.aTrip; move++) {
      if (chance.happens(ODDS.ofNews)) bringNews(round, session);
      await monkey.move();
    }
    line.mend();
    await monkey.goToTheHall();
    if (ModelLocator.userId) await expectTheSameBooks(session);
    round.count('books compared');
  }
});
