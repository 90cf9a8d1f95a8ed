import { Component, ParticleSystem } from '@/engine';

/** Emits its node's particles from the start, and goes with the last of them. */
export class EffectPsObject extends Component {
  override start(): void {
    const particles = this.getComponent(ParticleSystem);
    if (!particles) return;
    particles.autoRemoveOnFinish = true;
    particles.resetSystem();
  }
}
