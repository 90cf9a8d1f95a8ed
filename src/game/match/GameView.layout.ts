import { embed, FULL_SCREEN, group, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { OtherViewReflex } from './overlay/OtherViewReflex';

const layout = prefab(
  'GameView',
  FULL_SCREEN,
  group('chessboardLayer'),
  group('playerLayer', { pin: 'fill' }),
  embed('OtherView', OtherViewReflex),
);

export class RelatedGameView extends bindingOf(layout)<{ newPlayerGame?: boolean } | undefined> {}
