import type { Size } from '@/engine';
import type { GameConfig } from './GameConfig';
import type { GameQueryConfig } from './GameQueryConfig';

/** `veltro.config`. Start-up fills every field before the first screen opens. */
export class Config {
  declare game: GameConfig;
  declare query: GameQueryConfig;
  declare designSize: Size;
  declare screenSize: Size;
}

/** Where the game's tables lie in the default bundle. */
export class GameResPath {
  static getConfigPath(name: string): string {
    return `config/game/${name}`;
  }
}
