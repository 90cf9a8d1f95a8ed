import { FULL_SCREEN, group, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

const layout = prefab('GameView', FULL_SCREEN, group('chessboardLayer'), group('playerLayer', { pin: 'fill' }));

export class RelatedGameView extends bindingOf(layout)<{ newPlayerGame?: boolean } | undefined> {}
