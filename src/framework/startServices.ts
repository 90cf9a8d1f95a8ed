import { director, Node } from '@/engine';
import { AudioManager } from './audio/AudioManager';
import type { GameConfig } from './config/GameConfig';
import { GameQueryConfig } from './config/GameQueryConfig';
import { GameManager } from './GameManager';
import { LanguageManager } from './language/LanguageManager';
import { TimerManager } from './time/TimerManager';
import { veltro } from './veltro';

const PERSISTENT_NODE = 'PersistRootNode';

/**
 * Applies a channel's configuration and fills `config`, `storage`, `audio`, `timer`, `language` and `game` of `veltro`.
 * The launch calls this once; tests and the gallery may call it again for fresh services.
 */
export function startServices(config: GameConfig, gameLayer = director.scene): void {
  veltro.config.query = new GameQueryConfig();
  veltro.config.game = config;
  veltro.storage.init(config.localDataKey, config.localDataIv);
  director.frameRate = config.frameRate;

  director.scene.child(PERSISTENT_NODE)?.destroy();
  const persistent = new Node(PERSISTENT_NODE);
  director.scene.addChild(persistent);
  veltro.audio = persistent.addComponent(AudioManager);
  veltro.audio.load();
  veltro.timer = persistent.addComponent(TimerManager);
  veltro.language = new LanguageManager();
  veltro.game = new GameManager(gameLayer);
}
