/*
 * Keeps at most one node per channel and passes connecting and closing on to it, with the game
 * channel as the default. Without a node, connect gives false and close does nothing.
 */
import { Singleton } from '@/framework/Singleton';
import type { NetNodeGame } from './NetNodeGame';
import type { NetConnectOptions } from './netTypes';

export enum NetChannelType {
  Game = 0,
}

/** The socket channels by number. */
export class NetManager extends Singleton {
  private readonly nodes = new Map<NetChannelType, NetNodeGame>();

  setNetNode(node: NetNodeGame, channel = NetChannelType.Game): void {
    // An earlier node of the channel is replaced but not closed.
    this.nodes.set(channel, node);
  }

  getNetNode(channel = NetChannelType.Game): NetNodeGame | undefined {
    return this.nodes.get(channel);
  }

  removeNetNode(channel: NetChannelType): void {
    this.nodes.delete(channel);
  }

  connect(options: NetConnectOptions, channel = NetChannelType.Game): boolean {
    return this.getNetNode(channel)?.connect(options) ?? false;
  }

  close(code?: number, reason?: string, channel = NetChannelType.Game): void {
    this.getNetNode(channel)?.closeSocket(code, reason);
  }
}

/**
 * Declares only the type of `veltro.tcp`; it creates no manager.
 */
declare module '@/framework/veltro' {
  interface Services {
    tcp: NetManager;
  }
}
