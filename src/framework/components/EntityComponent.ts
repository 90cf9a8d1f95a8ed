import { type IComp, UNREGISTERED } from '../ecs/ECSComp';
import type { ECSEntity } from '../ecs/ECSEntity';
import { GameComponent } from './GameComponent';

/** A view that can also be attached to an entity. Register its class as not poolable. */
export abstract class EntityComponent extends GameComponent implements IComp {
  static tid = UNREGISTERED;
  static compName = '';

  ent: ECSEntity | null = null;
  canRecycle = false;

  abstract reset(): void;
}
