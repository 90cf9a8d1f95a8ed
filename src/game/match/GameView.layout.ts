/*
 * Lays out the match screen as a board layer, a seats layer and an embedded overlay.
 */
import { TakesQuickTaps } from '@/engine';
import { embed, fullScreen, group, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { OtherViewReflex } from './overlay/OtherViewReflex';

const layout = fullScreen(
  'GameView',
  group('chessboardLayer', { with: [use(TakesQuickTaps)] }),
  group('playerLayer', { pin: 'fill', with: [use(TakesQuickTaps)] }),
  embed('OtherView', OtherViewReflex),
);

/**
 * The layout's group names become fields here, and the parameters may be omitted.
 */
export class RelatedGameView extends bindingOf(layout)<{ newPlayerGame?: boolean } | undefined> {}
