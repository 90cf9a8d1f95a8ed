import type { PrefabTable } from '@/engine';

export default {
  'loading/prefab/loading': async () => (await import('./loading/LoadingViewComp')).LoadingViewComp,
  'ui/listings/login/LoginView': async () => (await import('./login/LoginView')).LoginView,
  'ui/listings/login/AccountDialogView': async () => (await import('./login/AccountDialogView')).AccountDialogView,
} satisfies PrefabTable;
