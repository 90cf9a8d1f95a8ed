/*
 * Fills the display with 40 console lines whose nickname holds markup, which must appear letter
 * for letter.
 */
import type { Stories } from '@tools/gallery/story';
import { LogDisplay } from './LogDisplay';

export default {
  async full(stage) {
    stage.show(LogDisplay);
    for (let turn = 1; turn <= 40; turn++)
      console.log('Dice thrown', { turn, nickname: '<b>Ana</b>', dice: [6, 6, 3] });
    await stage.wait(0.5);
  },
} satisfies Stories;
