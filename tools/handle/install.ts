/*
 * Publishes the handle as a global, then applies the speed settings.
 */
import { createHandle } from './handle';
import { hurry } from './hurry';

globalThis.ludo = createHandle();
hurry();
