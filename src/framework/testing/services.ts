import channelFile from '@assets/config/config.json';
import { localStore } from '@/engine/localStore';
import { clearScene } from '@/engine/testing/stage';
import { GameConfig } from '../config/GameConfig';
import { LanguageData } from '../language/LanguageData';
import { startServices } from '../startServices';

/** An empty scene, an empty store and new services, with no language chosen yet. */
export function freshServices(): void {
  clearScene();
  localStore.clear();
  Object.assign(LanguageData, { current: '', json: {}, excel: null });
  startServices(new GameConfig(channelFile));
}
