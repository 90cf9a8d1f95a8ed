import type { HttpRequest } from '@/net/http/HttpRequest';
import type { NetManager } from '@/net/socket/NetManager';
import type { LayerManager } from '@/ui/layers/LayerManager';
import type { AudioManager } from './audio/AudioManager';
import { Config } from './config/Config';
import { ECSRootSystem } from './ecs/ECSSystem';
import { MessageManager } from './events/MessageManager';
import type { GameManager } from './GameManager';
import type { LanguageManager } from './language/LanguageManager';
import { Logger } from './log/Logger';
import { RandomManager } from './random/RandomManager';
import { ResLoader } from './res/ResLoader';
import { StorageManager } from './storage/StorageManager';
import type { TimerManager } from './time/TimerManager';
import { VM } from './vm/VM';

export const version = '1.2.0';

/** The way to every framework service. The slots without a value here are filled at start-up. */
export class veltro {
  static readonly log = Logger;
  static readonly message = MessageManager.Instance;
  static readonly storage = new StorageManager();
  static readonly res = new ResLoader();
  static readonly mvvm = VM;
  static readonly config = new Config();
  static readonly random = RandomManager.instance;
  static readonly ecs = new ECSRootSystem();

  static audio: AudioManager;
  static language: LanguageManager;
  static timer: TimerManager;
  static gui: LayerManager;
  static game: GameManager;
  static http: HttpRequest;
  static tcp: NetManager;
}
