import { veltro } from '@/framework/veltro';
import { HttpRequest } from './http/HttpRequest';
import { NetManager } from './socket/NetManager';

/** Fills the framework's two network slots. Runs before anything else at launch. */
export function installNet(): void {
  veltro.http = new HttpRequest();
  veltro.tcp = NetManager.getInstance();
}
