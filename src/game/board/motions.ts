/** Small movements that look the same in an offline and an online match. */
import { type Component, instantiate, type Node, Skeleton, stopTweens, type Tween, tween, type Vec2 } from '@/engine';
import { veltro } from '@/framework/veltro';
import type { CampIndex } from '../rules/LudoDefine';
import { colorOfCamp2 } from '../rules/LudoHelper';

const PIECE_ANIMATIONS = { idle: 'qizi', jump: 'jump', light: 'light', kill: 'kill', revive: 'fuhuo' } as const;
const POINTER_TRAVEL = 25;
const HEAD = { resting: 0.9, playing: 1.1 };

/** Each piece in a stack stands this much higher than the one under it. */
export const STACK_STEP = 6;

export type PieceAnimation = keyof typeof PIECE_ANIMATIONS;

/** "jump_r" for a red piece's hop. */
export const pieceAnimation = (kind: PieceAnimation, camp: CampIndex) =>
  `${PIECE_ANIMATIONS[kind]}_${colorOfCamp2(camp)[0]}`;

/** Starts a tween and waits for its end. A tween that is stopped, or whose node is destroyed, never gets there. */
export const played = <T extends object>(plan: Tween<T>) =>
  new Promise<void>((resolve) => plan.call(() => resolve()).start());

/** Plays a copy of a hidden effect once, with its sound, from the next frame on. */
export function playCopy(owner: Component, template: Node, sound: string, at: Vec2 = template.position): void {
  const copy = instantiate(template);
  copy.position = at;
  copy.active = true;
  copy.opacity = 0;
  owner.node.addChild(copy);
  owner.scheduleOnce(async () => {
    copy.opacity = 255;
    veltro.audio.playEffect(sound);
    await copy.getComponentInChildren(Skeleton)?.play('animation');
    copy.destroy();
  });
}

/** Lights an arrow up in a camp's colour. */
export async function flashArrow(skeleton: Skeleton, camp: CampIndex): Promise<void> {
  skeleton.node.opacity = 255;
  if (!(await skeleton.play(colorOfCamp2(camp)))) return;
  skeleton.clear();
  skeleton.node.opacity = 0;
}

/** Bobs a pointer away from what it points at and back, until its tweens are stopped. */
export function bobPointer(pointer: Node, restY: number): void {
  stopTweens(pointer);
  pointer.y = restY;
  tween(pointer)
    .to(0.2, { y: restY + POINTER_TRAVEL * Math.sign(pointer.scale_y) }, { easing: 'sineOut' })
    .delay(0.05)
    .to(0.2, { y: restY }, { easing: 'sineOut' })
    .delay(0.05)
    .repeatForever()
    .start();
}

/** Makes a die throb until its tweens are stopped. */
export function pulseDie(die: Node): void {
  stopTweens(die);
  tween(die)
    .to(0.2, { scale: 1.1 }, { easing: 'quadOut' })
    .to(0.2, { scale: 1 }, { easing: 'quadIn' })
    .delay(0.05)
    .repeatForever()
    .start();
}

/** Swells the portrait of the player whose turn it is. */
export function zoomHeadIn(head: Node): void {
  stopTweens(head);
  head.scale = HEAD.resting;
  tween(head).to(0.3, { scale: HEAD.playing }, { easing: 'backOut' }).start();
}

export function zoomHeadOut(head: Node): void {
  stopTweens(head);
  tween(head).to(0.2, { scale: HEAD.resting }, { easing: 'backOut' }).start();
}

export async function raiseObstacle(obstacle: Skeleton): Promise<void> {
  veltro.audio.playEffect('audios/obstacle-appear');
  if (await obstacle.play('start')) void obstacle.play('idle', true);
}

/** False when its fall was cut short. */
export function toppleObstacle(obstacle: Skeleton): Promise<boolean> {
  veltro.audio.playEffect('audios/obstacle-disappear');
  return obstacle.play('trigger');
}
