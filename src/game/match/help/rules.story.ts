/*
 * Gallery scenes of the rules dialog, including the Blitz rules scrolled to their end, and of the
 * Gold Rush guide after one tap on its right arrow.
 */
import type { Stories } from '@tools/gallery/story';
import { ScrollView } from '@/engine';
import { UIID } from '@/model/UIID';
import { LudoAgent } from '../../offline/client/LudoAgent';
import { GameMode } from '../../rules/LudoDefine';

export default {
  classic: (stage) => stage.open(UIID.Rules),
  async arrows(stage) {
    // Set before opening, because the dialog reads it in initUI.
    LudoAgent.inst.gameMode = GameMode.Blitz;
    await stage.open(UIID.Rules, { offline: true });
    await stage.find('blitzMc');
    await stage.wait(0.1);
    (await stage.find('scrollQuick')).getComponent(ScrollView)?.scrollToBottom(0);
  },
  async goldRushGuide(stage) {
    await stage.open(UIID.CompoundGuideDialog);
    await stage.tap('rightBtn');
  },
} satisfies Stories;
