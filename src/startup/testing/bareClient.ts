/** The client without its launch, which would open screens of its own. For tests and for the gallery. */
import channel from '@assets/config/config.json';
import { Node } from '@/engine';
import { GameConfig } from '@/framework/config/GameConfig';
import { ecs } from '@/framework/ecs/ecs';
import { smc } from '@/framework/ecs/smc';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { StorageKey } from '@/model/EnumLocator';
import { GameStatusProxy } from '@/model/hub/GameStatusProxy';
import { netConfig } from '@/net/netConfig';
import { useLanguage } from '@/net/useLanguage';
import { SeatKeeper } from '@/ui/match/SeatKeeper';
import { BackManager } from '@/ui/queues/BackManager';
import { ExtensionCtrl } from '@/ui/res/ExtensionCtrl';
import { addRootNode, registerScreens, startShell } from '../launch/shell';

/** Services, layers and texts; of the proxies only the two that lie beneath the features. Gives the root node. */
export async function startBareClient(language: string): Promise<Node> {
  const root = addRootNode();
  const [game, gui] = [new Node('game'), new Node('gui')];
  for (const layer of [game, gui]) root.addChild(layer);
  startShell(new GameConfig(channel), game, gui);
  registerScreens();
  Apps.facade.registerProxy(new GameStatusProxy());
  Apps.facade.registerProxy(new SeatKeeper());
  BackManager.inst.deinit();
  BackManager.inst.init();
  veltro.http.server = netConfig.http;
  await Promise.all([veltro.language.setLanguage(language), veltro.res.loadBundle('res'), ExtensionCtrl.initialize()]);
  return root;
}

/** Adds every feature's service to a bare client and logs in. The socket's login is still on its way at the end. */
export async function signInQuietly(token: string): Promise<void> {
  // Fetched only now, which spares the tests of a single screen the loading of every service.
  const [{ applyDeployment }, { wireFeatures }, { Account }] = await Promise.all([
    import('../launch/Main'),
    import('../launch/wiring'),
    import('../account/Account'),
  ]);
  applyDeployment();
  smc.initialize = { account: ecs.getEntity(Account) };
  await smc.account.AccountModel.completeness();
  useLanguage(veltro.language.current);
  wireFeatures();
  smc.account.createNet();

  const login = Apps.loginProxy;
  login.gameLoaded = true;
  veltro.storage.set(StorageKey.TOKEN, token);
  if (!(await login.autoLogin())) throw new Error('The token was refused');
  await login.logged();
  login.loggedCallback();
}
