import { Component, type Node } from '@/engine';
import { getRandomElement, RangeFloat } from '@/framework/utils/chance';
import { veltro } from '@/framework/veltro';
import { DieModel } from './DieModel';
import { AT_REST, add, combine, fromEuler, type Pose, type Vec3 } from './space';
import { ThrowAnimation } from './ThrowAnimation';

/** The turns about x and z that bring each face to the top. */
const FACE_ANGLES: Record<number, readonly [x: number, z: number]> = {
  1: [0, 180],
  2: [0, -90],
  3: [-90, 0],
  4: [90, 0],
  5: [0, 90],
  6: [0, 0],
};
const Z_SHIFT = 1 / 6;

/** A die that follows its animated target. Every clip ends at rest, so the face that it starts with on top ends there. */
export class Dice extends Component {
  targetNode: Node | null = null;
  /** Its own place in the bowl, about which every throw varies. */
  home: Vec3 = AT_REST.position;
  private initial: Pose = AT_REST;

  override onLoad(): void {
    if (this.animation) this.animation.onImpact = () => veltro.audio.playEffect('audios/diceGame/bounce');
  }

  override update(): void {
    const target = this.animation?.pose ?? AT_REST;
    this.node.getOrAddComponent(DieModel).pose = {
      position: add(this.initial.position, target.position),
      rotation: combine(this.initial.rotation, target.rotation),
    };
  }

  startThrow(face: number): void {
    const { animation } = this;
    const clip = animation && getRandomElement(animation.clips);
    if (!clip) return;
    this.node.active = true;
    const angles = FACE_ANGLES[face];
    this.initial = {
      position: add(this.home, [0, 0, RangeFloat(-Z_SHIFT, Z_SHIFT)]),
      rotation: angles ? fromEuler([angles[0], RangeFloat(0, 360), angles[1]]) : AT_REST.rotation,
    };
    animation.play(clip);
    this.update();
  }

  private get animation(): ThrowAnimation | undefined {
    return this.targetNode?.getComponent(ThrowAnimation) ?? undefined;
  }
}
