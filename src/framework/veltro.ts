import { MessageManager } from './events/MessageManager';
import { Logger } from './log/Logger';
import { StorageManager } from './storage/StorageManager';
import { VM } from './vm/VM';

export const version = '1.2.0';

/** The way to every framework service. The slots without a value here are filled at start-up. */
export class veltro {
  static readonly log = Logger;
  static readonly message = MessageManager.Instance;
  static readonly storage = new StorageManager();
  static readonly mvvm = VM;
}
