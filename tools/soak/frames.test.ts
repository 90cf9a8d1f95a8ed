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

const FRAMES_A_ROUND = 250;
const FRAMES_A_MOVE = 10;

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

rounds({ full: 100_000 / FRAMES_A_ROUND, sample: 4 }, async (round) => {
  const session = round.index % 2 ? (await OnlineMatch.begin(round)).player.session : await launchSomePlayer(round);
  const { controls, network, userId } = session;
  const [monkey, player] = [new Monkey(round), new HeadlessPlayer(session)];
  network.latencyMs = 0;
  spoilReplies(round, session);

  for (let sent = 1; sent <= FRAMES_A_ROUND; sent++) {
    if (!controls.onlineUsers().includes(userId)) return;
    const { frame, label } = someFrame(round.chance, [userId, ModelLocator.battleId, ModelLocator.entranceId]);
    round.note(label);
    round.count('frames');
    controls.pushRaw(userId, typeof frame === 'string' ? frame : [...frame]);
    await run();
    round.expectNoFault();
    if (sent % FRAMES_A_MOVE > 0) continue;
    player.act();
    await monkey.move();
  }
  await monkey.wait(3);
});
