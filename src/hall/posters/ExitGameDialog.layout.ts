/*
 * Lays out the exit question as a poster with a picture, two lines of text and two answers.
 */
import { answerAt, button, dialogPanel, dimmer, fullScreen, tapArea } from '@/ui/kit';
import { posterArt, posterLines, WINDOW, windowY } from '@/ui/posters/poster.layout';
import { popUpOf } from '@/ui/view/bindingOf';

const HEIGHT = 750;

/**
 * The tap area has the window's own size and height on the panel, and comes after the picture so
 * that it lies over it. That makes the whole picture a button.
 */
const layout = fullScreen(
  'ExitGameDialog',
  dimmer('bgNd'),
  dialogPanel(
    'panel',
    { h: HEIGHT, title: 'translate_559', tone: 'pink', close: 'closeBtn', footer: true },
    posterArt('gameSpr', { art: 'crush', tone: 'pink', ribbon: 'translate_560', panelHeight: HEIGHT }),
    tapArea('gameBtn', { ...WINDOW, y: windowY(HEIGHT) }),
    posterLines(-118, 'translate_561', 'translate_562'),
    button('exitBtn', { text: 'translate_564', tone: 'blue', ...answerAt(-1, HEIGHT) }),
    button('playBtn', { text: 'translate_563', ...answerAt(1, HEIGHT) }),
  ),
);

export class RelatedExitGameDialog extends popUpOf(layout) {}
