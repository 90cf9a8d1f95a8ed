import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/init/ludo/GiveUpDialog': async () => (await import('./LudoGiveUpDialog')).LudoGiveUpDialog,
  'ui/listings/init/ludo/LudoQuitNewPlayer': async () => (await import('./LudoQuitNewPlayer')).LudoQuitNewPlayer,
} satisfies PrefabTable;
