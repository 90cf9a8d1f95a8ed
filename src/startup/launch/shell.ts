import { director, instantiate, type Node } from '@/engine';
import type { GameConfig } from '@/framework/config/GameConfig';
import { startServices } from '@/framework/startServices';
import { veltro } from '@/framework/veltro';
import { installNet } from '@/net/installNet';
import { FULL_SCREEN, group } from '@/ui/kit/placement';
import { GUI } from '@/ui/layers/GUI';
import { LayerManager } from '@/ui/layers/LayerManager';
import { UIConfigData } from '@/ui/UIConfigData';
import { registerAllPrefabs } from '../registerAllPrefabs';

/** Puts an empty node, as large as the screen, at the top of the scene. */
export function addRootNode(): Node {
  const root = instantiate(group('root', FULL_SCREEN));
  director.scene.addChild(root);
  return root;
}

/** Fills every slot of `veltro`, and builds the screen layers in `gui`. */
export function startShell(config: GameConfig, game: Node, gui: Node): void {
  installNet();
  veltro.http.server = config.httpServer;
  veltro.http.timeout = config.httpTimeout;
  startServices(config, game);
  veltro.gui = new LayerManager(gui);
  gui.getOrAddComponent(GUI);
}

/** Tells the screen manager of every screen, and where its code is. */
export function registerScreens(): void {
  registerAllPrefabs();
  veltro.gui.init({ ...UIConfigData });
}
