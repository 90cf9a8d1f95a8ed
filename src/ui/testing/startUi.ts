/** The screen system without a browser: real layers, assets, texts and input, on the test clock. */
import {
  type Component,
  type ComponentClass,
  type ComponentType,
  director,
  EditBox,
  hitTest,
  input,
  isOnScreen,
  Label,
  Node,
  RichText,
} from '@/engine';
import { centreOf, clearScene, run, settle, tap } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { startBareClient } from '@/startup/testing/bareClient';
import type { OpenArgs } from '../layers/LayerManager';
import type { ViewArgs } from '../res/ResManager';
import { BaseReflection } from '../view/BaseReflection';

export { drag, inBackground, run, runUntil, settle, step, takeFaults, tap, testClock } from '@/engine/testing/stage';

/** Long enough for a screen to start and to finish its opening or closing animation. */
const TRANSITION_SECONDS = 0.3;

/** A name, or the end of a path such as "GeneralDialog/panel", or the thing itself. */
export type Where = string | Node | Component;

/** Starts afresh with no screen open; call it in `beforeEach`. Of the proxies it registers only the game status. */
export async function startUi({ language = 'en' } = {}): Promise<void> {
  // Twice, since a screen may queue another as it goes.
  for (let round = 0; round < 2; round++) {
    await settle();
    clearScene();
  }
  await startBareClient(language);
}

/** Opens a screen and lets it start and come to rest. */
export async function openScreen<Id extends UIID>(id: Id, ...args: OpenArgs<Id>): Promise<void> {
  veltro.gui.open(id, ...args);
  await run(TRANSITION_SECONDS);
}

/** Builds a widget or a row in the middle of the screen, and lets it start. */
export async function showView<View extends BaseReflection>(
  view: ComponentClass<View>,
  ...args: ViewArgs<View>
): Promise<View> {
  const built = await veltro.gui.ui.addReflex(view, ...args);
  if (!built) throw new Error(`${view.name} could not be built`);
  await run();
  return built;
}

/** The member names of the screens that are shown, bottom to top. */
export function openScreens(): string[] {
  return veltro.gui.shown.map((id) => UIID[id]);
}

/** What a screen was opened with. */
export const paramsOf = (id: UIID): unknown => veltro.gui.get(id)?.getComponent(BaseReflection)?.params;

export function toasts(): string[] {
  return veltro.gui.notify.toasts;
}

/** The topmost live component of a class. */
export function viewOf<C extends Component>(type: ComponentType<C>): C {
  const view = director.scene.getComponentsInChildren(type).at(-1);
  if (!view) throw new Error(`No ${type.name} is in the scene; open: ${openScreens()}`);
  return view;
}

/** The visible nodes that a path names, in drawing order. */
export function findNodes(path: string, within = director.scene): Node[] {
  return [...within.walk()].filter(
    (node) => node.activeInHierarchy && isOnScreen(node) && `/${node.path}`.endsWith(`/${path}`),
  );
}

/** The rows of a list, from the top: a list that reuses its rows keeps them in any order. */
export const findRows = (path: string): Node[] => findNodes(path).sort((a, b) => b.y - a.y);

/** The topmost visible node that a path names. Throws when there is none. */
export function findNode(where: Where, within?: Node): Node {
  if (typeof where !== 'string') return where instanceof Node ? where : where.node;
  const node = findNodes(where, within).at(-1);
  if (!node) throw new Error(`No "${where}" is visible; open: ${openScreens()}`);
  return node;
}

export const isVisible = (path: string, within?: Node): boolean => findNodes(path, within).length > 0;

/** Every text that can be seen in and below a node. */
export function textsOf(where: Where = director.scene): string[] {
  return [...findNode(where).walk()]
    .filter((node) => node.activeInHierarchy)
    .map((node) => node.getComponent(Label)?.string ?? node.getComponent(RichText)?.plainText ?? '')
    .filter((text) => text !== '');
}

export const textOf = (where: Where): string => textsOf(where).join(' ');

/** Taps through real input and lets time pass. Throws when something else would get the tap; `tap` does not. */
export async function tapOn(where: Where, seconds = TRANSITION_SECONDS): Promise<void> {
  const node = findNode(where);
  const hit = hitTest(centreOf(node));
  const isAncestorControl = hit && node.isWithin(hit) && hit.parent !== veltro.gui.root;
  if (!hit?.isWithin(node) && !isAncestorControl)
    throw new Error(`A tap on ${node.path} hits ${hit?.path ?? 'nothing'}`);
  tap(node);
  await run(seconds);
}

export async function pressBack(seconds = TRANSITION_SECONDS): Promise<void> {
  input.keyDown('GoBack');
  await run(seconds);
}

/** Replaces an edit box's text, as a player would. */
export function typeInto(where: Where, text: string): void {
  const box = findNode(where).getComponentInChildren(EditBox);
  if (!box) throw new Error(`${findNode(where).path} has no edit box`);
  box.focus();
  box.string = '';
  box.type(text);
}
