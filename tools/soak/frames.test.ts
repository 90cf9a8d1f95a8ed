/** Random frames and malformed replies, at launch, in the hall and in a match, while the player taps on: no error. */
import { run } from '@/engine/testing/stage';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { ModelLocator } from '@/model/ModelLocator';
import { coldStart, relaunch, type Session } from '@/startup/testing/launchClient';
import { Monkey } from './Monkey';
import { someFrame, spoilReplies } from './nonsense';
import { OnlineMatch } from './OnlineMatch';
import { type Round, rounds } from './rounds';
import { launchSomePlayer, launchVeteran } from './somePlayer';

const FRAMES_A_ROUND = 1000;
/** Nonsense soon ends a match, so the visits to the hall and to a match are short, and take turns. */
const FRAMES_A_VISIT = 500;
const FRAMES_A_MOVE = 20;
/** Without frames to end them, a player gets through more screens, and so meets more replies. */
const MOVES_A_LAUNCH = 40;

/** Sends frames until there have been `most`, or until the player has signed out. Gives how many it sent. */
async function pester(round: Round, monkey: Monkey, session: Session, most: number): Promise<number> {
  const { controls, network, userId } = session;
  const player = new HeadlessPlayer(session);
  network.latencyMs = 0;
  spoilReplies(round, session, { whole: 0.3, fields: 0.6 });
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

/** A newcomer's launch and a returning player's, with fields spoilt from the first reply on. */
async function launchAmongSpoiltFields(round: Round, monkey: Monkey): Promise<void> {
  const prepare = (server: Pick<Session, 'network'>) => spoilReplies(round, server, { whole: 0, fields: 0.6 });
  const launches = [() => coldStart({ prepare }), () => launchSomePlayer(round).then(prepare).then(relaunch)];
  for (const launch of launches) {
    await launch();
    await monkey.awaitFirstScreen();
    for (let move = 0; move < MOVES_A_LAUNCH; move++) await monkey.move();
  }
}

rounds({ full: 100_000 / FRAMES_A_ROUND, sample: 1 }, async (round) => {
  const monkey = new Monkey(round);
  await launchAmongSpoiltFields(round, monkey);
  for (let left = FRAMES_A_ROUND, visit = round.index; left > 0; visit++) {
    const session = visit % 2 ? (await OnlineMatch.begin(round)).player.session : await launchVeteran(round);
    left -= await pester(round, monkey, session, Math.min(left, FRAMES_A_VISIT));
  }
});
