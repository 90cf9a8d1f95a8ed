import { clock, director } from '@/engine';
import { smc } from '@/framework/ecs/smc';
import { veltro } from '@/framework/veltro';
import { getStatsInfo } from '@/game/settlement/LudoStatsInfo';
import { Apps } from '@/model/Apps';
import { ApplicationFacade } from '@/model/hub/ApplicationFacade';
import { AppModel, ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { PromptRed } from '@/model/redDots/PromptRed';
import { NetMessageController } from '@/net/dispatch/NetMessageController';
import { netChannel } from '@/net/netChannel';
import { bridge } from '@/platform/bridge/bridge';
import { ChatUtility } from '@/social/chat/ChatUtility';
import { BackManager } from '@/ui/queues/BackManager';
import { PROXIES } from '../launch/ApplicationStartupCommand';
import { Initialize } from '../launch/Initialize';

/**
 * Leaves the client's modules as a new process would find them, with the device's storage as it is.
 * `hearClose` lets the time pass in which the socket hears that it is closed.
 */
export async function endClient(clearScene: () => void, hearClose: () => unknown): Promise<void> {
  // Else the frame that clears the scene would handle one more message.
  NetMessageController.Ins.stopListening();
  clearScene();
  // No answer may arrive while the socket closes: what waits for it would go on without the client.
  veltro.http?.abortAll();
  if (smc.initialize) {
    ModelLocator.userId = '';
    smc.account.listeners(false);
    netChannel.game?.close();
    // The close must be over before the next launch can hear of it.
    await hearClose();
    (smc.initialize instanceof Initialize ? smc.initialize : smc.account).destroy();
    Reflect.deleteProperty(smc, 'initialize');
  }
  for (const name of Object.keys(PROXIES)) Apps.facade.removeProxy(name);
  for (const singleton of [ApplicationFacade, ChatUtility, Monetary]) Reflect.set(singleton, 'instance', undefined);
  Object.assign(ModelLocator, new AppModel());
  Object.assign(bridge, new (bridge.constructor as new () => object)());
  PromptRed.Ins.reset();
  Object.assign(getStatsInfo(), { winGold: 0, defeatNum: 0, winNum: 0 });
  BackManager.inst.deinit();
  // An update may have brought others.
  for (const file of ['hotupdate/Version', 'config/config_google']) veltro.res.release(file);
  veltro.storage.prefix = '';
  clock.clearAll();
  director.resume();
}
