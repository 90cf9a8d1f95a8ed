/** Random frames and malformed replies, in the hall and in a match, while the player taps on: no error. */
import { run } from '@/engine/testing/stage';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { ModelLocator } from '@/model/ModelLocator';
import { transports } from '@/net/transports';
import type { Session } from '@/startup/testing/launchClient';
import { Monkey } from './Monkey';
import { someFrame, spoil } from './nonsense';
import { OnlineMatch } from './OnlineMatch';
import { type Round, rounds } from './rounds';
import { launchSomePlayer } from './somePlayer';

const FRAMES_A_ROUND = 1000;
/** Nonsense soon ends a match, so the visits to the hall and to a match are short, and take turns. */
const FRAMES_A_VISIT = 500;
const FRAMES_A_MOVE = 20;

function spoilReplies(round: Round, { network }: Session): void {
  transports.http = async (call) => {
    const answer = await network.http(call);
    if (round.chance.happens(0.5)) return answer;
    const spoilt = spoil(round.chance, answer);
    round.note(`${new URL(call.url).pathname} answered ${spoilt.status} ${spoilt.body.slice(0, 60)}`);
    round.count('malformed replies');
    return spoilt;
  };
}

/** Sends frames until there have been `most`, or until the player has signed out. Gives how many it sent. */
async function pester(round: Round, monkey: Monkey, session: Session, most: number): Promise<number> {
  const { controls, network, userId } = session;
  const player = new HeadlessPlayer(session);
  network.latencyMs = 0;
  spoilReplies(round, session);
  let sent = 0;
  while (sent < most && controls.onlineUsers().includes(userId)) {
    const { frame, label } = someFrame(round.chance, [userId, ModelLocator.battleId, ModelLocator.entranceId]);
    round.note(label);
    round.count('frames');
    controls.pushRaw(userId, typeof frame === 'string' ? frame : [...frame]);
    await run();
    round.expectNoFault();
    if (++sent % FRAMES_A_MOVE > 0) continue;
    player.act();
    await monkey.move();
  }
  await monkey.wait(3);
  return sent;
}

rounds({ full: 100_000 / FRAMES_A_ROUND, sample: 1 }, async (round) => {
  const monkey = new Monkey(round);
  for (let left = FRAMES_A_ROUND, visit = round.index; left > 0; visit++) {
    const session = visit % 2 ? (await OnlineMatch.begin(round)).player.session : await launchSomePlayer(round);
    left -= await pester(round, monkey, session, Math.min(left, FRAMES_A_VISIT));
  }
});
