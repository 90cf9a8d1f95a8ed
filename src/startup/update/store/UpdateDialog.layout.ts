/*
 * Lays out the store update dialog as two panels over a full screen: an optional update with a
 * picture, headline, scrolling notes and a Skip button, and a forced one with a fixed message and
 * a Close button. The view shows one of them at a time and fills in the pictures and texts.
 */
import type { UpdateInfo } from '@/net/api/account';
import {
  answerAt,
  button,
  COLORS,
  dialogPanel,
  fullScreen,
  label,
  paragraph,
  picture,
  plate,
  scrollArea,
} from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';

/**
 * Each height goes both to its panel and to `answerAt` for that panel's buttons, so that the two
 * change together.
 */
const NORMAL = 820;
const FORCE = 660;
/** The view sets these: the prefab is preloaded at every start, and seldom shown. */
const PICTURE = { w: 360, h: 200 };

/**
 * The view reaches these nodes by name, as `launchSpr` or `skipBtn`, so renaming one here means
 * renaming it there.
 */
const layout = fullScreen(
  'UpdateDialog',
  dialogPanel(
    'normalPanel',
    { h: NORMAL, title: 'translate_472', footer: true },
    picture('launchSpr', { ...PICTURE, y: 236 }),
    label('headlineTxt', { y: 102, w: 560, size: 36, color: COLORS.ink }),
    plate(
      'Notes',
      { y: -82, w: 568, h: 288 },
      scrollArea(
        'Scroll',
        { w: 528, h: 256 },
        label('bodyTxt', {
          w: 528,
          size: 26,
          lineHeight: 38,
          align: 'left',
          overflow: 'grow',
          color: COLORS.ink,
          turns: 'self',
        }),
      ),
    ),
    button('skipBtn', { tone: 'blue', text: 'translate_470', ...answerAt(-1, NORMAL) }),
    button('updateBtn', { text: 'translate_471', ...answerAt(1, NORMAL) }),
  ),
  dialogPanel(
    'forcePanel',
    { h: FORCE, title: 'translate_473', tone: 'red', footer: true },
    picture('outdatedSpr', { ...PICTURE, y: 152 }),
    paragraph('Message', { text: 'update_required', y: -62, h: 180 }),
    button('closeBtn', { tone: 'blue', text: 'btn_close', ...answerAt(-1, FORCE) }),
    button('forceUpdateBtn', { text: 'translate_471', ...answerAt(1, FORCE) }),
  ),
);

export class RelatedUpdateDialog extends popUpOf(layout)<UpdateInfo> {}
