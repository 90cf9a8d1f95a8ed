/** Test files run one after another in a process, which starts and loads far less. Each gets new modules and clean globals. */
import { vi } from 'vitest';

vi.unstubAllGlobals();
for (const name of ['ludoHost', 'ludoSettings']) Reflect.deleteProperty(globalThis, name);
vi.resetModules();
