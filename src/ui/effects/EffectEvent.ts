import type { Node } from '@/engine';

export const EffectEvent = {
  /** A pooled effect has finished and can be taken back. */
  Put: 'EffectEventPut',
} as const;

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    EffectEventPut: [node: Node];
  }
}
