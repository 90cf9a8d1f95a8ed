import { createHandle } from './handle';

globalThis.ludo = createHandle();
