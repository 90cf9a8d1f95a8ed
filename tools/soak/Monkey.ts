import { onTestFinished } from 'vitest';
import { Button, director, EditBox, hitTest, input, type Node, screen, type Vec2 } from '@/engine';
import { centreOf, device, drag, FRAME, run, runUntil, tap } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { isShown, relaunch } from '@/startup/testing/launchClient';
import { isVisible, openScreens } from '@/ui/testing/startUi';
import type { Round } from './rounds';

/** Seconds between two moves: many come in the middle of an animation, and a few outlast a timer. */
const PAUSES = [0, 0, FRAME, FRAME, 0.05, 0.1, 0.1, 0.2, 0.3, 0.3, 0.4, 0.5, 0.5, 1, 2];
const LONG_PAUSE = { odds: 0.02, seconds: 12 };
/** A friend may have told the player this one. */
export const A_CODE = '123456';
const TYPED = ['', ' ', 'hello', '<color=#f00>', '{0}', 'مرحبا 👋', '0', 'x'.repeat(300), A_CODE, '9000001', 'WELCOME'];
/** The names of controls that a player would try in order to get out of somewhere. */
const WAY_OUT = /close|back|quit|exit|leave|giveup|accept|cancel|ok|confirm|not|home|fold/i;
const WAY_IN = /playBtn|acceptBtn|closeBtn/;
const MOVES_TO_GET_HOME = 300;
const ODDS_OF_A_WAY_ON = 0.7;

/** They tell in passing, and nobody acts on them. */
const BANNERS = [UIID.NetInvalidTips, UIID.PopupMsgNotify, UIID.NetOffDialog];

/** The one that the player looks at. */
export const topScreen = (): UIID | undefined => veltro.gui?.shown.findLast((id) => !BANNERS.includes(id));

/** Whatever would take a tap in its middle, now. */
export function controlsInReach(): Node[] {
  const listening = [...director.scene.walk()].filter(
    (node) => node.activeInHierarchy && (node.hasListener('touch-end') || node.hasListener('touch-start')),
  );
  return listening.filter((node) => {
    const middle = centreOf(node);
    const { width, height } = screen.size;
    return middle.x >= 0 && middle.x <= width && middle.y >= 0 && middle.y <= height && hitTest(middle) === node;
  });
}

const isLockedExit = (node: Node) => WAY_OUT.test(node.name) && node.getComponent(Button)?.interactable === false;

/** The results of a ranked match fill the screen by themselves. */
const isPage = (id: UIID) =>
  id === UIID.SettlementRankMatch || (id === UIID.SettlementDialog && ModelLocator.gameType === GameMatchingType.Rank);

const hasAPage = (): boolean =>
  veltro.gui?.ui.children.some((page) => page.active) || veltro.gui?.shown.some(isPage) || isVisible('LaunchFailure');

/** The hall is on top, and nothing keeps taps from it. */
export function isInHall(): boolean {
  const hall = veltro.gui.get(UIID.Hall);
  const screens = veltro.gui.shown.filter((id) => id !== UIID.NetInvalidTips);
  if (!hall || !isShown(UIID.Hall) || screens.at(-1) !== UIID.Hall) return false;
  return controlsInReach().some((node) => node !== hall && node.isWithin(hall));
}

/** A player who taps anything, through real input. An app that closes or restarts is launched again. */
export class Monkey {
  private appHasEnded = false;
  private readonly tapsOn = new Map<string, number>();

  constructor(private readonly round: Round) {
    for (const event of ['end', 'restart'] as const) director.on(event, this.onAppEnd, this);
    onTestFinished(() => director.offOwner(this));
  }

  /** Any move, or one that leads on with an errand. */
  async move(waysOn: Node[] = []): Promise<void> {
    const { chance } = this.round;
    const luck = chance.next();
    if (waysOn.length > 0 && chance.happens(ODDS_OF_A_WAY_ON)) this.tapOneOf(waysOn);
    else if (luck < 0.5) this.tapOneOf(this.leastTapped(controlsInReach()));
    else if (luck < 0.82) this.tapOneOf(controlsInReach());
    else if (luck < 0.91) this.tapAt(this.anywhere());
    else this.pressBack();
    if (chance.happens(0.12)) this.swipe();
    this.typeIfAsked();
    await this.wait(chance.happens(LONG_PAUSE.odds) ? LONG_PAUSE.seconds : chance.pick(PAUSES));
  }

  /** Prefers whatever looks like a way out, and tries the rest too: a guide, for one, must be followed. */
  async goToTheHall(): Promise<void> {
    const { chance } = this.round;
    for (let moves = 0; !isInHall(); moves++) {
      if (moves > MOVES_TO_GET_HOME) throw new Error(`The hall cannot be reached from ${openScreens()}`);
      const controls = controlsInReach();
      const exits = controls.filter(({ name }) => (isShown(UIID.Login) ? WAY_IN : WAY_OUT).test(name));
      const luck = chance.next();
      if (luck < 0.6 && exits.length > 0) this.tapOneOf(exits);
      else if (luck < 0.8) this.pressBack();
      else this.tapOneOf(controls);
      await this.wait(0.6);
      // Some ways out are locked for a while.
      if (controlsInReach().some(isLockedExit)) await this.wait(LONG_PAUSE.seconds);
    }
  }

  /** Lets time pass, and looks at every frame. */
  async wait(seconds: number): Promise<void> {
    for (let frames = Math.ceil(seconds / device.frame); frames > 0 && !this.appHasEnded; frames--) {
      await run();
      this.round.expectNoFault();
      if (!hasAPage()) throw new Error(`The screen is empty; above it: ${openScreens()}`);
      for (const id of veltro.gui.shown) this.round.reach(id);
    }
    if (this.appHasEnded) await this.launchAgain();
  }

  /** No screen is due while the app launches. */
  async awaitFirstScreen(): Promise<void> {
    await runUntil(() => hasAPage() || this.appHasEnded);
  }

  private onAppEnd(): void {
    this.appHasEnded = true;
  }

  private async launchAgain(): Promise<void> {
    this.appHasEnded = false;
    this.round.note('a new launch');
    await relaunch();
    await this.awaitFirstScreen();
  }

  private anywhere(): Vec2 {
    const { chance } = this.round;
    return { x: chance.between(0, screen.size.width), y: chance.between(0, screen.size.height) };
  }

  /** Curiosity leads deeper than luck alone. */
  private leastTapped(controls: Node[]): Node[] {
    const taps = controls.map(({ path }) => this.tapsOn.get(path) ?? 0);
    const least = Math.min(...taps);
    return controls.filter((_, index) => taps[index] === least);
  }

  private tapOneOf(controls: Node[]): void {
    this.tapAt(controls.length > 0 ? centreOf(this.round.chance.pick(controls)) : this.anywhere());
  }

  private tapAt(point: Vec2): void {
    const path = hitTest(point)?.path ?? 'nothing';
    this.tapsOn.set(path, (this.tapsOn.get(path) ?? 0) + 1);
    this.note(`a tap on ${path.split('/').slice(-2).join('/')}`);
    this.round.count('taps');
    tap(point);
  }

  private pressBack(): void {
    this.note('the back key');
    this.round.count('back presses');
    input.keyDown('GoBack');
  }

  private swipe(): void {
    const { chance } = this.round;
    const controls = controlsInReach();
    // Half start on a control, and so on a list, if there is one.
    const from = controls.length > 0 && chance.happens(0.5) ? centreOf(chance.pick(controls)) : this.anywhere();
    const to = this.anywhere();
    if (chance.happens(0.5)) to.y = from.y;
    this.note('a swipe');
    this.round.count('swipes');
    drag(from, { x: to.x - from.x, y: to.y - from.y }, { seconds: 0.1 });
  }

  private typeIfAsked(): void {
    if (!EditBox.focused) return;
    this.round.count('texts typed');
    EditBox.focused.type(this.round.chance.pick(TYPED));
  }

  private note(move: string): void {
    this.round.note(`${move} [${openScreens()}]`);
  }
}
