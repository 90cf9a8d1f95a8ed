import { Animation, Component, ParticleSystem, Skeleton } from '@/engine';
import { veltro } from '@/framework/veltro';
import { EffectEvent } from './EffectEvent';

/** Plays a pooled effect from its start each time it is shown, and hands it back when all of it has finished. */
export class EffectFinishedRelease extends Component {
  private players: (Skeleton | Animation)[] = [];
  private emitters: ParticleSystem[] = [];

  override onEnable(): void {
    const skeletons = this.node.getComponentsInChildren(Skeleton);
    const animations = this.node.getComponentsInChildren(Animation).filter(({ defaultClip }) => defaultClip);
    this.players = [...skeletons, ...animations];
    this.emitters = this.node.getComponentsInChildren(ParticleSystem);
    for (const skeleton of skeletons) void skeleton.play(skeleton.animation || (skeleton.animationNames[0] ?? ''));
    for (const animation of animations) void animation.play();
    for (const emitter of this.emitters) emitter.resetSystem();
  }

  override lateUpdate(): void {
    if (this.players.some(({ playing }) => playing) || this.emitters.some(({ finished }) => !finished)) return;
    veltro.message.dispatchEvent(EffectEvent.Put, this.node);
  }
}
