/** What a page holds once its garbage is gone. Instances are found in the heap, so those in no scene count too. */
import type { CDPSession, Page } from '@playwright/test';
import type {} from '../handle/handle';

export const COUNTS = ['nodes', 'listeners', 'mediators', 'textures'] as const;

/** The heap is in megabytes. */
export type Census = Record<(typeof COUNTS)[number] | 'heap', number>;

/** A debugger keeps whatever is logged, which a player's browser does not. */
export async function silenceConsole(page: Page): Promise<void> {
  await page.addInitScript(() => {
    for (const level of ['debug', 'log', 'info', 'warn', 'error'] as const) console[level] = () => {};
  });
}

/** What the browser has compiled goes once it has not run for so many collections. */
const COLLECTIONS = 8;

export async function heapOf(devTools: CDPSession): Promise<number> {
  for (let done = 0; done < COLLECTIONS; done++) await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize, backingStorageSize } = await devTools.send('Runtime.getHeapUsage');
  return (usedSize + backingStorageSize) / 1e6;
}

/** Runs in the page. */
function count(this: object[]) {
  const { Asset, Node, Emitter, Mediator, Texture } = ludo.classes;
  // Every loaded asset has one, which only takes it off its shelf.
  const listenersOf = (object: object) =>
    object instanceof Emitter && !(object instanceof Asset) ? object.listenerCount : 0;
  return {
    nodes: this.filter((object) => object instanceof Node).length,
    listeners: this.reduce((sum, object) => sum + listenersOf(object), 0),
    mediators: this.filter((object) => object instanceof Mediator).length,
    // Players' portraits are kept on purpose, and whom one meets is chance.
    textures: this.filter((object) => object instanceof Texture && !/^avatars-/.test(object.address)).length,
  };
}

async function countInstances(devTools: CDPSession, className: 'Emitter' | 'Mediator') {
  const objectGroup = 'census';
  const prototype = await devTools.send('Runtime.evaluate', {
    expression: `ludo.classes.${className}.prototype`,
    objectGroup,
  });
  const prototypeObjectId = prototype.result.objectId ?? '';
  const { objectId } = (await devTools.send('Runtime.queryObjects', { prototypeObjectId, objectGroup })).objects;
  const counting = { objectId, functionDeclaration: String(count), returnByValue: true };
  const { result } = await devTools.send('Runtime.callFunctionOn', counting);
  await devTools.send('Runtime.releaseObjectGroup', { objectGroup });
  return result.value as ReturnType<typeof count>;
}

export async function takeCensus(page: Page, devTools: CDPSession): Promise<Census> {
  // Nodes and textures are emitters.
  const { nodes, listeners, textures } = await countInstances(devTools, 'Emitter');
  const { mediators } = await countInstances(devTools, 'Mediator');
  const heap = await heapOf(devTools);
  const { jsEventListeners } = await devTools.send('Memory.getDOMCounters');
  const onTheBus = await page.evaluate(() => ludo.veltro.message.listenerCount);
  return { nodes, listeners: listeners + onTheBus + jsEventListeners, mediators, textures, heap };
}
