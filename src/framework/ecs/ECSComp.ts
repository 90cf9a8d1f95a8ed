import type { ECSEntity } from './ECSEntity';

/** What an entity needs of a component. A view can be one too, without deriving from `ECSComp`. */
export interface IComp {
  ent: ECSEntity | null;
  /** False for an instance that was attached directly: it never goes to a pool. */
  canRecycle: boolean;
  /** Returns the instance to its blank state, before it is pooled. */
  reset(): void;
}

export interface CompClass<C extends IComp = IComp> {
  new (): C;
  /** -1 until the class is registered. */
  tid: number;
  compName: string;
}

export const UNREGISTERED = -1;

/** Base of a component: the data that systems work on. */
export abstract class ECSComp implements IComp {
  static tid = UNREGISTERED;
  static compName = '';

  ent: ECSEntity | null = null;
  canRecycle = true;

  abstract reset(): void;
}
