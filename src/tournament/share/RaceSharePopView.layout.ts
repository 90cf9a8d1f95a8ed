/*
 * Lays out the sharing pop-up: a dimmed mask behind a gilded frame that holds a heading and the
 * three choices.
 */
import { dimmer, fullScreen } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { FRAME_HEADING, gilded, heading } from '../look/arena.layout';
import { shareChoices } from './shareChoices.layout';

const layout = fullScreen(
  'RaceSharePopView',
  dimmer('mask'),
  gilded(
    { h: 320 },
    shareChoices(-14, 'publicBtn', 'buddyBtn', 'friendBtn'),
    heading({ text: 'translate_482', ...FRAME_HEADING }),
  ),
);

export class RelatedRaceSharePopView extends popUpOf(layout, 'container')<undefined> {}
