/*
 * Lays out the settings panel: an empty grid pinned beneath the title, the language and login
 * buttons near the bottom, and the version under them. SettingViewReflex fills the grid at run
 * time and computes the panel's height from MARGINS and ROW, the same numbers that place the parts
 * here, so the two have to stay in step.
 */
import type { ScreenParams } from '@/model/screenParams';
import type { UIID } from '@/model/UIID';
import { hallPicture } from '@/ui/hall/hallArt';
import { button, COLORS, dialogPanel, fullScreen, grid, kitPicture, label, picture, plate, row } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { ROW } from './SettingItemView.layout';

/** The panel's height above the rows, beneath them, and what the login area adds. */
export const MARGINS = { head: 84, foot: 84, loginArea: 152 };

/**
 * Two of these take 564 of a row's 576, which leaves 12, as much as ROW.gap.
 */
const BUTTON = { w: 282, h: 88, size: 30 };

/**
 * The height of 800 and the hidden bubble are starting values: showRows sets the height for the
 * actual rows, and flashLoginBubble shows the bubble to guests.
 */
const layout = fullScreen(
  'SettingView',
  dialogPanel(
    'hallSetting',
    { h: 800, title: 'title_settings', close: 'closeBtn' },
    grid('settingMc', { w: ROW.w, anchor_y: 1, gap: ROW.gap, pin: { top: MARGINS.head }, turns: 'self' }),
    row(
      'landfallMc',
      { h: BUTTON.h, pin: { bottom: MARGINS.foot }, turns: 'self' },
      button('languageBtn', { ...BUTTON, tone: 'blue', caption: 'languageTxt', icon: hallPicture('setting-language') }),
      button(
        'loginOperationBtn',
        { ...BUTTON, caption: 'loginOperationTxt', glyph: 'user' },
        plate(
          'loginQipao',
          { y: 74, w: BUTTON.w, h: 42, radius: 16, color: COLORS.ink, active: false },
          picture('Tail', { src: kitPicture('pointer'), y: -27, size: 24, color: COLORS.ink }),
          label('Hint', { text: 'settings_login_hint', w: BUTTON.w - 24, size: 22, color: COLORS.gold }),
        ),
      ),
    ),
    label('versionTxt', { w: ROW.w, size: 22, color: COLORS.softInk, pin: { bottom: 40 } }),
  ),
);

export class RelatedSettingView extends popUpOf(layout, 'hallSetting')<ScreenParams[UIID.Setting] | null> {}
