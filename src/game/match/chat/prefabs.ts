import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/init/ludo/ChatDialog': async () => (await import('./ChatDialogReflex')).ChatDialogReflex,
  'ui/listings/emoji/EmojiPopUp': async () => (await import('./EmojiPopUp')).EmojiPopUp,
} satisfies PrefabTable;
