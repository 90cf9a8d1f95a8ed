import { clock } from '@/engine/clock';
import { Logger } from '@/framework/log/Logger';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { netPorts } from '../netPorts';
import type { INetworkTips } from './netTypes';

const RECONNECT_DELAY = 1500;

/** Announces the game channel's connection, and turns every close into a new attempt. */
export class NetGameTips implements INetworkTips {
  /** The connecting phase also ends when an attempt could not start, so listeners check the node's state. */
  connectTips(begun: boolean): void {
    if (begun) Logger.logNet('Connecting to the game server');
    else veltro.message.dispatchEvent(GameEvent.GameServerConnected);
  }

  reconnectTips(begun: boolean): void {
    Logger.logNet(begun ? 'Reconnecting' : 'Reconnecting has ended');
  }

  requestTips(begun: boolean): void {
    Logger.logNet(begun ? 'Request sent' : 'Every request is answered');
  }

  disconnectTips(): void {
    clock.setTimeout(() => netPorts.account?.reconnect(), RECONNECT_DELAY);
  }
}
