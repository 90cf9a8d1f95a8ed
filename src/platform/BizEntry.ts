/*
 * Wires up the platform at launch: the frame, then the analytics tracker, then the phone port for
 * the network code.
 */
import { Frame } from '@/framework/frame/Frame';
import { Injectable } from '@/framework/frame/IOCContainer';
import { IPlatformMgr } from '@/framework/frame/IPlatform';
import { netPorts } from '@/net/netPorts';
import { PlatformMgr } from './adapters/PlatformMgr';
import { tracker } from './analytics/TDAnalyticsMgr';
import { phonePort } from './phonePort';

// Runs on import, so the binding is made before `init` can be called.
Injectable(IPlatformMgr)(PlatformMgr);

/** Starts the platform's services. Once, at launch. */
export class BizEntry {
  static init(): void {
    Frame.init();
    tracker().init();
    netPorts.phone = phonePort;
  }
}
