import { localStore } from '@/engine/localStore';
import { Apps } from '@/model/Apps';
import { AppModel, ModelLocator } from '@/model/ModelLocator';
import { scriptedNet } from '@/net/testing/scriptedNet';
import { startUi } from '@/ui/testing/startUi';
import { ApplicationStartupCommand } from '../launch/ApplicationStartupCommand';

/** Fresh proxies and every start-up command, signed in as this user, in front of a scripted server. */
export async function startScripted(userId = '7') {
  localStore.clear();
  Object.assign(ModelLocator, new AppModel(), { userId });
  ModelLocator.user.userId = userId;
  await startUi();
  const net = scriptedNet();
  const startup = new ApplicationStartupCommand();
  startup.initializeNotifier(Apps.facade);
  startup.execute();
  return net;
}

export type Scripted = Awaited<ReturnType<typeof startScripted>>;
