import { ecs } from './ecs';

/** The start-up entities. The room that defines them adds `initialize` here by declaration merging. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface StartupEntities {}

type Initialize = StartupEntities extends { initialize: infer Entity } ? Entity : { account: unknown };

/** Holds the entities that live as long as the process. */
export class SingletonModuleComp extends ecs.Comp {
  /** Set at launch, before the first screen opens. */
  declare initialize: Initialize;

  get account(): Initialize['account'] {
    return this.initialize.account;
  }

  reset(): void {}
}
ecs.register('SingletonModule', SingletonModuleComp);

export const smc = ecs.getSingleton(SingletonModuleComp);
