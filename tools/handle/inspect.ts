/** Questions about the scene, as a player would see it. */
import {
  director,
  isOnScreen,
  Label,
  Mask,
  type Node,
  RichText,
  SMALLEST_TYPE,
  screen,
  TextGraphic,
  type Vec2,
} from '@/engine';
import { isText, textOf } from '@/engine/text/spans';
import { LanguageData } from '@/framework/language/LanguageData';
import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { veltro } from '@/framework/veltro';
import type { UIID } from '@/model/UIID';

const LOOKS_LIKE_A_KEY = /^[A-Za-z][A-Za-z0-9]*(_[A-Za-z0-9]+)+$/;
const UNFILLED = /\{\{?\d\}|\bundefined\b|\bNaN\b|\[object /;
/** Words up to a number, a bracket or markup. */
export const PHRASES = /\p{L}[^<\n]*?(?=[\s:]*(?:[\d(<\n{]|$))/gu;
const LAST_WORD = /[\p{L}\p{M}]+$/u;
const FIRST_WORD = /^[\p{L}\p{M}]+/u;
/** Outlines may hang over an edge by this much. */
const EDGE_SLACK = 2;

const isOpaque = (node: Node): boolean => node.opacity > 0 && (!node.parent || isOpaque(node.parent));

export const isVisible = (node: Node): boolean => node.activeInHierarchy && isOnScreen(node) && isOpaque(node);

/** Whether the player sees a screen, although another may cover it. */
export function shows(id: UIID): boolean {
  const screen = veltro.gui?.get(id);
  return !!screen?.activeInHierarchy && !screen.isInWings;
}

export function centreOf(node: Node): Vec2 {
  const { x, y, width, height } = node.worldBounds;
  return { x: x + width / 2, y: y + height / 2 };
}

const answersTo = (node: Node, name: string) =>
  name.startsWith('=') ? ownText(node) === name.slice(1) : node.name === name;

/**
 * The topmost visible node whose ancestors bear the given names in order: "Hall/closeBtn" may skip levels.
 * For rows that all have one name, "=Français" is the label that reads so, and ".." is the parent.
 */
export function findVisible(path: string, from: Node = director.scene): Node | null {
  const [name = '', ...rest] = path.split('/');
  const named =
    name === '..'
      ? [from.parent]
      : from
          .walk()
          .slice(1)
          .filter((node) => answersTo(node, name));
  for (const node of named.reverse()) {
    if (!node || !isVisible(node)) continue;
    const found = rest.length > 0 ? findVisible(rest.join('/'), node) : node;
    if (found) return found;
  }
  return null;
}

export function ownText({ graphic }: Node): string {
  if (graphic instanceof RichText) return graphic.plainText;
  return graphic instanceof Label ? graphic.string : '';
}

/** Everything that can be read on a node and below it. */
export const textsOf = (node: Node): string[] => node.walk().filter(isVisible).map(ownText).filter(Boolean);

function crossesTheEdge(node: Node): boolean {
  if (node.getComponentInParents(Mask)) return false;
  const { x, width } = node.worldBounds;
  return [-EDGE_SLACK, screen.size.width + EDGE_SLACK].some((edge) => x < edge && x + width > edge);
}

/** A rich text takes its own size, so its box is the node that holds it. A mask cuts a long text on purpose. */
function leavesItsHolder({ parent, boundsInParent: text }: Node): boolean {
  if (!parent || parent.mask || parent.w === 0 || parent.h === 0) return false;
  const box = parent.bounds;
  const beyond = [
    box.x - text.x,
    box.y - text.y,
    text.x + text.width - box.x - box.width,
    text.y + text.height - box.y - box.height,
  ];
  return beyond.some((reach) => reach > EDGE_SLACK);
}

const beginsWith = (text: string, words: string) =>
  text.startsWith(words) && !FIRST_WORD.test(text.slice(words.length));

/** A name may be cut, and so may whatever else a player has written. */
function isOurs(text: string): boolean {
  const phrases = text.match(PHRASES);
  if (!phrases) return true;
  const own = Object.values(LanguageData.json).flatMap((line) =>
    line.includes('<') ? [] : (line.match(PHRASES) ?? []),
  );
  return phrases.some((phrase) => own.some((words) => beginsWith(phrase, words)));
}

const overflows = (node: Node) =>
  node.graphic instanceof Label ? node.graphic.overflowing && isOurs(node.graphic.string) : leavesItsHolder(node);

/** Rounded, since much of it breathes. */
function isTooSmall({ block }: TextGraphic, { worldMatrix: { a, b } }: Node): boolean {
  const sizes = block.runs.flatMap(({ span }) => (isText(span) ? [span.style.size] : []));
  return Math.round(Math.min(...sizes) * block.scale * Math.hypot(a, b)) < SMALLEST_TYPE;
}

/** Whether a line ends within a word. Only the game's own texts can help it: a player or a log may write any word. */
function breaksAWord({ block }: TextGraphic, text: string): boolean {
  if (!Object.values(LanguageData.json).includes(text)) return false;
  return block.runs.some((run, index) => {
    const next = block.runs[index + 1];
    if (!next || next.middle === run.middle) return false;
    const [end] = LAST_WORD.exec(textOf(run.span)) ?? [];
    const [start] = FIRST_WORD.exec(textOf(next.span)) ?? [];
    return end !== undefined && start !== undefined && text.includes(end + start);
  });
}

function defectOf(node: Node): string | undefined {
  const text = ownText(node);
  const key = node.getComponent(LanguageLabel)?.dataID;
  if (!text) return undefined;
  if (LOOKS_LIKE_A_KEY.test(text) || (key === text && !LanguageData.json[key])) return 'is a raw language key';
  if (UNFILLED.test(text)) return 'has an unfilled place';
  if (overflows(node)) return 'does not fit its box';
  if (!(node.graphic instanceof TextGraphic)) return undefined;
  if (key && node.graphic.block.truncated) return 'is cut';
  if (isTooSmall(node.graphic, node)) return 'is too small to read';
  if (breaksAWord(node.graphic, text)) return 'is broken within a word';
  return crossesTheEdge(node) ? 'runs off the screen' : undefined;
}

/** What is wrong with the texts now on the screen. */
export function textDefects(): string[] {
  return director.scene
    .walk()
    .filter(isVisible)
    .flatMap((node) => {
      const defect = defectOf(node);
      return defect ? [`"${ownText(node)}" ${defect} (${node.path})`] : [];
    });
}
