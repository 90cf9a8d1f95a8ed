/*
 * Builds the services that exist as soon as this module is imported and exposes them as one
 * object, whose type also covers those that start-up adds.
 */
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

/** The services that start-up puts in place. A later room adds its own beside their classes. */
export interface Services {
  /**
   * These four are imported as types only, so this module does not load their classes. Reading one
   * before start-up has assigned it gives undefined, although the type does not say so.
   */
  audio: AudioManager;
  language: LanguageManager;
  timer: TimerManager;
  game: GameManager;
}

const fromTheStart = {
  log: Logger,
  message: MessageManager.Instance,
  storage: new StorageManager(),
  res: new ResLoader(),
  mvvm: VM,
  config: new Config(),
  random: RandomManager.instance,
  ecs: new ECSRootSystem(),
} as const;

/** The way to every service. */
export const veltro = fromTheStart as typeof fromTheStart & Services;
