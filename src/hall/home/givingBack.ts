import { veltro } from '@/framework/veltro';

/** A pop-up's mark is stored as it is queued. If a match begins before its turn, it was never seen, and may come again. */
export const givingBack = (mark: string) => ({ onAbandoned: () => veltro.storage.remove(mark) });
