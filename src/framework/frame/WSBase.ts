import { LevelLogger } from '../log/LevelLogger';
import { token } from './IOCContainer';

/** The key of a socket manager. Nothing is bound to it yet. */
export const IWSManager = token<object>('IWSManager');

/** Base of one socket connection with binary frames. */
export abstract class WSBase {
  protected isOpen = false;
  private socket: WebSocket | null = null;

  protected abstract onWsConnected(): void;
  protected abstract onWsReceived(message: MessageEvent): void;
  protected abstract onWsDisconnected(code: number, reason: string): void;
  protected abstract onWsError(error: Event): void;

  /** Does nothing while a socket is held. */
  connectWS(url: string): void {
    if (this.socket) return;
    const socket = new WebSocket(url);
    this.socket = socket;
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => {
      LevelLogger.info('[WSBase:onOpen]');
      this.isOpen = true;
      this.onWsConnected();
    };
    socket.onmessage = (message) => this.onWsReceived(message);
    socket.onclose = ({ code, reason }) => {
      LevelLogger.info('[WSBase:onClose]');
      this.isOpen = false;
      // Before the hook, which is where a subclass reconnects.
      this.socket = null;
      this.onWsDisconnected(code, reason);
    };
    socket.onerror = (error) => {
      LevelLogger.info('[WSBase:onError]');
      this.onWsError(error);
    };
  }

  sendWS(data: Parameters<WebSocket['send']>[0]): void {
    this.socket?.send(data);
  }

  closeWS(): void {
    this.socket?.close();
  }
}
