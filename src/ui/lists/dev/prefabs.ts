import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/friends/ChatTest': async () => (await import('./ChatTest')).ChatTest,
} satisfies PrefabTable;
