import { TakesQuickTaps } from '@/engine';
import { embed, FULL_SCREEN, group, prefab, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { OtherViewReflex } from './overlay/OtherViewReflex';

const layout = prefab(
  'GameView',
  FULL_SCREEN,
  group('chessboardLayer', { with: [use(TakesQuickTaps)] }),
  group('playerLayer', { pin: 'fill', with: [use(TakesQuickTaps)] }),
  embed('OtherView', OtherViewReflex),
);

export class RelatedGameView extends bindingOf(layout)<{ newPlayerGame?: boolean } | undefined> {}
