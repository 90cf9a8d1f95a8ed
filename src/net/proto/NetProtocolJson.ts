/*
 * Turns requests into JSON text and received text back into messages, with the payload parsed
 * separately from its envelope.
 */
import { IProtocolHelper, type NetMessage, type NetRequest } from './IProtocolHelper';

/** A text codec: a JSON envelope whose `data` is itself JSON text. */
export class NetProtocolJson extends IProtocolHelper {
  override encode(request: NetRequest): void {
    // An id of 0 is replaced too, so every request encoded here is numbered.
    request.id = this.getRequestId();
    request.buffer = JSON.stringify({ id: request.id, cmd: request.cmd, data: JSON.stringify(request.params) });
  }

  override decodeCommon(received: unknown): NetMessage | undefined {
    try {
      const { id, cmd, code, data } = JSON.parse(String(received));
      return { id, cmd, code, data: JSON.parse(data) };
    } catch {
      return undefined;
    }
  }
}
