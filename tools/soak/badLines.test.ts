/** Matches whose socket is dropped, silenced or delayed at random moments: play goes on, to the right result. */
import { clock } from '@/engine';
import type { Session } from '@/startup/testing/launchClient';
import { OnlineMatch } from './OnlineMatch';
import { rounds } from './rounds';

const CALM_MS = { least: 500, most: 60_000 };
/** The longest outlasts the client's patience with a silent socket. */
const TROUBLE_MS = [100, 1000, 4000, 12_000, 25_000, 70_000];

/** Each begins a trouble, and gives the way to end it. */
const TROUBLES: Record<string, (session: Session) => () => void> = {
  drops({ controls }) {
    controls.dropSocket();
    return () => {};
  },
  outages({ network }) {
    network.setReachable(false);
    return () => network.setReachable(true);
  },
  silences({ controls }) {
    controls.silence();
    return controls.restore;
  },
  delays({ network }) {
    const usual = network.latencyMs;
    network.latencyMs = 3000;
    return () => {
      network.latencyMs = usual;
    };
  },
};

rounds({ full: 200, sample: 1 }, async (round) => {
  const { chance } = round;
  const match = await OnlineMatch.begin(round);
  const { player } = match;
  const playFor = (ms: number) => {
    const end = clock.uptime() + ms;
    return player.playUntil(() => {
      round.expectNoFault();
      return clock.uptime() >= end || match.isOver;
    });
  };

  while (!match.isOver) {
    await playFor(chance.between(CALM_MS.least, CALM_MS.most));
    const [name, begin] = chance.pick(Object.entries(TROUBLES));
    const ms = chance.pick(TROUBLE_MS);
    round.note(`one of the ${name}, for ${ms} ms, at ${Math.round(clock.uptime())}`);
    round.count(name);
    const end = begin(player.session);
    await playFor(ms);
    end();
    // A real socket that has lost something is dead. Lost moves are left to the client, but nothing follows a result.
    if (match.isOver && name === 'silences') player.session.controls.dropSocket();
  }
  await match.expectTheRightEnd();
  round.count('matches');
});
