/*
 * Builds the client inside the current scene and hands back its root node. The synchronous part
 * makes the node tree, starts the services on it and gives the layer manager its screens. The
 * asynchronous part then loads the language, a bundle and the extensions, so callers must await
 * the result before they show anything.
 */
import channel from '@assets/config/config.json';
import { director, instantiate, type Node } from '@/engine';
import { GameConfig } from '@/framework/config/GameConfig';
import { startServices } from '@/framework/startServices';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameStatusProxy } from '@/model/GameStatusProxy';
import { ModelLocator } from '@/model/ModelLocator';
import { installNet } from '@/net/installNet';
import { netConfig } from '@/net/netConfig';
import { registerAllPrefabs } from '@/startup/registerAllPrefabs';
import { FULL_SCREEN, group } from '@/ui/kit';
import { GUI } from '@/ui/layers/GUI';
import { LayerManager } from '@/ui/layers/LayerManager';
import { BackManager } from '@/ui/queues/BackManager';
import { ExtensionCtrl } from '@/ui/res/ExtensionCtrl';
import { UIConfigData } from '@/ui/UIConfigData';

/** The client's services and layers, without the launch that would open screens of its own. Gives the root node. */
export async function startClient(language: string): Promise<Node> {
  const root = instantiate(group('root', FULL_SCREEN));
  const [game, gui] = [instantiate(group('game')), instantiate(group('gui'))];
  // The root enters the scene first, so game and gui join a tree that is already attached.
  director.scene.addChild(root);
  root.addChild(game);
  root.addChild(gui);

  installNet();
  startServices(new GameConfig(channel), game);
  Apps.facade.registerProxy(new GameStatusProxy());
  registerAllPrefabs();
  gui.addComponent(GUI);
  veltro.gui = new LayerManager(gui);
  veltro.gui.init(UIConfigData);
  BackManager.inst.init();
  veltro.http.server = netConfig.http;

  // The three loads run side by side. If one rejects, so does this function, and curlanguage keeps
  // its earlier value.
  await Promise.all([veltro.language.setLanguage(language), veltro.res.loadBundle('res'), ExtensionCtrl.initialize()]);
  ModelLocator.curlanguage = language;
  return root;
}
