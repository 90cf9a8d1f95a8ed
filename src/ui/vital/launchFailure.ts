/*
 * Draws a full-screen notice with one button, using filled shapes and labels only. The words come
 * from a bundled JSON file, in the player's language or else in English. The notice blocks input
 * to what lies beneath until a tap on the button destroys it and calls `retry`.
 */
import { BlockInput, Button, type Color, Graphics, instantiate, type Node, node, screen, use } from '@/engine';
import { LANGUAGES } from '@/framework/language/languages';
import { COLORS, label, TONES } from '../kit';
import texts from './texts.json';

const BUTTON = { w: 320, h: 96, lip: 8, radius: 30 };

/**
 * `lift` leaves a strip unpainted along the bottom edge, so an earlier coat shows through there.
 */
function paint(target: Node, color: Color, { lift = 0, radius = 0 } = {}): void {
  const { x, y, width, height } = target.bounds;
  const pen = target.getOrAddComponent(Graphics);
  pen.fillColor = color;
  pen.roundRect(x, y + lift, width, height - lift, radius).fill();
}

/**
 * Says that the game could not start, until the player asks to try again. No file can be relied on at this point,
 * so it is drawn without pictures and carries its own words.
 */
export function showLaunchFailure(
  parent: Node,
  retry: () => void,
  locale = globalThis.navigator?.language ?? '',
): void {
  // Only the part before the hyphen counts: "en-US" gives "en". An empty or unlisted locale falls
  // back to "en".
  const language = LANGUAGES.find((code) => code === locale.split('-')[0]) ?? 'en';
  const caption = { size: 34, outline: 'green', y: BUTTON.lip / 2, w: BUTTON.w - 36 } as const;
  const { size, beyond } = screen;
  // Covers the areas beyond the design size as well. With 60 beyond the top and 20 beyond the
  // bottom, it grows by 80 and moves up by 20.
  const notice = instantiate(
    node(
      'LaunchFailure',
      {
        y: (beyond.top - beyond.bottom) / 2,
        w: size.width,
        h: size.height + beyond.top + beyond.bottom,
        with: [use(BlockInput)],
      },
      label('Message', { string: texts.launch_failed[language], size: 34, y: 110, w: 648, h: 200 }),
    ),
  );
  const button = instantiate(
    node(
      'RetryButton',
      { y: -70, w: BUTTON.w, h: BUTTON.h, with: [use(Button)] },
      label('Caption', { string: texts.launch_retry[language], ...caption }),
    ),
  );
  paint(notice, COLORS.night);
  paint(button, TONES.green.lip, { radius: BUTTON.radius });
  // Must follow the lip's coat. It covers the upper 88 of 96 units, whose middle lies 4 above the
  // button's centre, where the caption stands.
  paint(button, TONES.green.base, { radius: BUTTON.radius, lift: BUTTON.lip });
  button.once('click', () => {
    // Goes before `retry`, so that another failure can put up a new notice without two lying on
    // each other.
    notice.destroy();
    retry();
  });
  notice.addChild(button);
  parent.addChild(notice);
}
