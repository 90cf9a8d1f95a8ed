import { matches } from '@standins/server/match/matches';
import { onTestFinished } from 'vitest';
import { clock, director, input } from '@/engine';
import { report } from '@/engine/report';
import { digit, indent } from '@/framework/utils/text';
import { UIID } from '@/model/UIID';
import { Routing } from '@/net/api/Routing';
import type { Session } from '@/startup/testing/launchClient';
import { RewardType } from '@/ui/rewards/RewardType';
import { textsOf } from '@/ui/testing/startUi';
import { topScreen } from './Monkey';
import type { Round } from './rounds';

const { acceptMatch, CreateRoom, DispatchOrder, Matching, RandomJoin, SeatJoin, SeatReady } = Routing.apis;

/** What these ask for is paid as the match begins. */
const ORDERS: string[] = [acceptMatch, CreateRoom, DispatchOrder, Matching, RandomJoin, SeatJoin, SeatReady];
const GLANCE_MS = 250;
/** Between what the player last saw before a tap, or before a countdown ended, and the server's hearing of it. */
const REACTION_MS = 2000;
const AMOUNTS = /\d[\d.,]*[KMB]?/g;

/**
 * Reports whatever gold or diamonds the player pays for a price that was not on the screen. Items are left out: they go one
 * at a time, or as the fragments of what they unlock.
 */
export class Purse {
  /** The amounts that the player has seen, and when last. */
  private readonly seen = new Map<string, number>();
  /** Those that stood there when a seat was asked for, or in the room. */
  private terms = new Set<string>();
  private paid: number[] = [];
  private lookedAt = 0;

  constructor(
    private readonly round: Round,
    { server, userId }: Session,
  ) {
    const { placeOf, started } = server.use(matches);
    input.on('touch-end', this.look, this);
    director.on('after-update', this.onFrame, this);
    onTestFinished(() => {
      input.offOwner(this);
      director.offOwner(this);
    });
    server.api.asked.on((path, _, asker) => {
      if (asker === userId && ORDERS.includes(path)) this.terms = new Set([...this.terms, ...this.seenLately()]);
    });
    server.wallet.spent.on((account, { rewardType, reward }) => {
      const isMoney = rewardType === RewardType.Gold || rewardType === RewardType.Diamond;
      // What goes between rivals at Gold Rush is the game itself.
      if (reward > 0 && account.userId === userId && isMoney && !placeOf(account)?.match.goldRush)
        this.paid.push(reward);
    });
    started.on(({ seats }) => {
      if (!seats.some((seat) => seat.userId === userId)) return;
      this.expectNamed(this.terms);
      this.terms.clear();
    });
  }

  private onFrame(): void {
    if (this.paid.length > 0) this.expectNamed(this.seenLately());
    if (clock.uptime() - this.lookedAt >= GLANCE_MS) this.look();
  }

  private look(): void {
    this.lookedAt = clock.uptime();
    const amounts = textsOf().flatMap((text) => text.match(AMOUNTS) ?? []);
    for (const amount of amounts) this.seen.set(amount, this.lookedAt);
    if (topScreen() === UIID.RoomView) for (const amount of amounts) this.terms.add(amount);
  }

  private seenLately(): Set<string> {
    const since = clock.uptime() - REACTION_MS;
    return new Set([...this.seen].flatMap(([amount, at]) => (at >= since ? amount : [])));
  }

  private expectNamed(amounts: Set<string>): void {
    for (const price of this.paid.splice(0)) {
      this.round.count('prices paid');
      if (![String(price), digit(price), indent(price)].some((form) => amounts.has(form)))
        report('exception', new Error(`${price} was paid, which had not stood on the screen`));
    }
  }
}
