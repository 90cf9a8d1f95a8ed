/**
 * Things come unasked over whatever screen the player is on, and the buttons that they bring are tapped: what opens is on
 * top, no button is dead, no running match is covered or left behind, and there is a way to the hall.
 */
import { friends } from '@standins/server/features/friends/friends';
import { seating } from '@standins/server/features/seating';
import { Button, director, type Node, Sprite, screen, ToggleContainer } from '@/engine';
import { tap, testClock } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { HallBase } from '@/hall/shell/HallBase';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { ALL_SCREENS, type UIID } from '@/model/UIID';
import { GameStatus, MsgId } from '@/model/wire/ludo';
import type { Session } from '@/startup/testing/launchClient';
import { isFreeToPlay } from '@/ui/hall/wayfinding';
import { openScreens, textsOf, toasts } from '@/ui/testing/startUi';
import { UIConfigData } from '@/ui/UIConfigData';
import { moveOn } from './errands';
import { controlsInReach, isInHall, Monkey } from './Monkey';
import { getReady, OCCASIONS, TASKS } from './occasions';
import { bringNews, robotsOf } from './pastAndNews';
import { type Round, rounds } from './rounds';
import { launchVeteran, type Player } from './somePlayer';

const VISITS = 10;
const MOST_MOVES = 10;
const MOST_TAPS = 3;
const ODDS = { ofAnOccasion: 0.5, ofNews: 0.7 };
/** For what is under way, for a banner to show its buttons, and for a tap to tell while that banner still stands. */
const SECONDS = { toSettle: 2, toAppear: 0.8, toSee: 0.5, toAct: 1.2, toReturn: 15 };
const ABSENCES_MS = [5000, 60_000, 600_000];
const OUTAGES_SECONDS = [2, 10, 70];

/** They tell in passing, stand aside, or stay over anything until they have been read. */
const NOTICES = ALL_SCREENS.filter((id) => UIConfigData[id].apart);

/** Beside the news that every trial has. */
const EVENTS: Record<string, (round: Round, session: Session, monkey: Monkey) => unknown> = {
  'a link to a room'({ chance }, session) {
    void Apps.pageProxy.interRoom(session.controls.openRoom(chance.pick(robotsOf(session)).userId));
  },
  'a request for friendship'({ chance }, session) {
    const { controls, server, userId } = session;
    const { areStrangers, isFull } = server.use(friends);
    const player = server.accounts.get(userId);
    const stranger = chance.shuffled(robotsOf(session)).find((robot) => areStrangers(robot, player));
    if (stranger && !isFull(player)) controls.askFriendship(stranger.userId, userId);
  },
  'an absence'({ chance }) {
    director.emit('hide');
    testClock.advance(chance.pick(ABSENCES_MS));
    director.emit('show');
  },
  async 'an outage'({ chance }, { network }, monkey) {
    network.setReachable(false);
    await monkey.wait(chance.pick(OUTAGES_SECONDS));
    network.setReachable(true);
  },
  'a sign-in elsewhere'(_round, { controls, userId }) {
    controls.revokeTokens(userId);
    controls.dropSocket(userId);
  },
};

const rootsOf = (screens: UIID[]) => screens.flatMap((id) => veltro.gui.get(id) ?? []);

/** What lies before the player, from the bottom up: the screens, and above the hall its page. */
function stack(): Node[] {
  const screens = rootsOf(veltro.gui.shown.filter((id) => !NOTICES.includes(id)));
  return screens.flatMap((root) => [root, root.getComponent(HallBase)?.infoPage?.node ?? []].flat());
}

/** To the phone's own sheet, where a purchase may be called off, or to its store. */
const OUT_OF_THE_GAME = /^(buy|store|update|forceUpdate)Btn$/;

/** A milestone of the daily rewards, whose bubble may differ from the last in its figures alone. */
const TELLS_FIGURES = 'Gift';

/** A tab that is chosen already answers no tap. */
const isButton = (node: Node) =>
  node.getComponent(Button)?.interactable &&
  node.name !== TELLS_FIGURES &&
  !node.parent?.getComponent(ToggleContainer) &&
  !OUT_OF_THE_GAME.test(node.name);

const hidesAll = (root: Node) =>
  [...root.walk()].some(({ activeInHierarchy, graphic, worldBounds: { width, height } }) => {
    const isOpaque = activeInHierarchy && graphic instanceof Sprite && graphic.spriteFrame?.isOpaque;
    return isOpaque && width >= screen.size.width && height >= screen.size.height;
  });

/**
 * What a tap may change, also outside the game: a phone opens a web page or a sheet over it. Figures change by themselves. An
 * invitation counts as sent, since its mark goes with the friend's next change of presence.
 */
const traces = ({ controls, phone }: Player) =>
  [
    [openScreens(), toasts(), textsOf(stack().at(-1))].join().replace(/\d/g, ''),
    controls.messages(MsgId.InviteGame).length,
    phone?.person.done.length,
    phone?.person.sheets.length,
  ].join();

/** One thing that happens, wherever the player is. */
class Visit {
  constructor(
    private readonly round: Round,
    private readonly session: Player,
    private readonly monkey: Monkey,
  ) {}

  /** The buttons that it brings are tapped. Those of a page are left alone. */
  async befall(): Promise<void> {
    const before = rootsOf(veltro.gui.shown);
    await this.expectOnTop(SECONDS.toAppear, () => this.happen());
    const news = rootsOf(veltro.gui.shown).filter((root) => root.parent !== veltro.gui.ui && !before.includes(root));
    if (this.isPlaying && news.some(hidesAll)) throw new Error(`A match is covered: ${openScreens()}`);
    for (let taps = 0; taps < MOST_TAPS; taps++) {
      const buttons = controlsInReach().filter((node) => isButton(node) && news.some((root) => node.isWithin(root)));
      if (buttons.length > 0) await this.press(this.round.chance.pick(buttons));
    }
  }

  /** The server may have begun it just now, or the line may just be coming back. */
  async expectTheMatchOnTop(): Promise<void> {
    for (let seconds = 0; this.isPlaying && veltro.gui.ui.children.at(-1)?.name !== 'LudoView'; seconds++) {
      if (seconds > SECONDS.toReturn) throw new Error(`A match goes on behind ${openScreens()}`);
      await this.monkey.wait(1);
    }
  }

  private get isPlaying(): boolean {
    const { server, userId } = this.session;
    const account = server.accounts.find(ModelLocator.userId === userId ? userId : '');
    return !!account && server.use(seating).whereIs(account).gameStatus === GameStatus.GAMING;
  }

  private happen(): unknown {
    const { round, session, monkey } = this;
    if (round.chance.happens(ODDS.ofNews)) return bringNews(round, session);
    const [name, strike] = round.chance.pick(Object.entries(EVENTS));
    round.note(name);
    return strike(round, session, monkey);
  }

  private async press(button: Node): Promise<void> {
    // A row may have come since the last frame, and a tap does nothing to what the player has not yet seen.
    await this.monkey.wait(SECONDS.toSee);
    if (!controlsInReach().includes(button)) return;
    const before = traces(this.session);
    this.round.note(`a tap on ${button.name} [${openScreens()}]`);
    this.round.count('buttons');
    await this.expectOnTop(SECONDS.toAct, () => tap(button));
    // One that waits for its answer is grey.
    if (traces(this.session) === before && isButton(button) && controlsInReach().includes(button))
      throw new Error(`${button.name} does nothing`);
  }

  private async expectOnTop(seconds: number, act: () => unknown): Promise<void> {
    const before = stack();
    await act();
    await this.monkey.wait(seconds);
    const now = stack();
    const opened = now.filter((node) => !before.includes(node));
    const top = now.at(-1);
    if (top && opened.length > 0 && !opened.includes(top))
      throw new Error(`${opened.map(({ name }) => name)} opened beneath ${top.name}`);
  }
}

rounds({ full: 300, sample: 1 }, async (round) => {
  const { chance } = round;
  const session = await launchVeteran(round, { prepare: getReady });
  const monkey = new Monkey(round);
  for (let visits = 0; visits < VISITS; visits++) {
    const errand = chance.pick(chance.happens(ODDS.ofAnOccasion) ? OCCASIONS : TASKS);
    if (isInHall() && isFreeToPlay()) errand.fromTheHall?.();
    for (let moves = chance.between(0, MOST_MOVES); moves > 0; moves--) await moveOn(monkey, session, errand);
    await monkey.wait(SECONDS.toSettle);
    const visit = new Visit(round, session, monkey);
    await visit.befall();
    await visit.expectTheMatchOnTop();
    await monkey.goToTheHall();
    round.count('visits');
  }
});
