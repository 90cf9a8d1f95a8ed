/*
 * Maps prefab addresses to functions that deliver a screen's class or a ready layout, and declares
 * which arguments some of the screens take. Most entries import their module when called, which
 * keeps a screen's code out of the start until it is needed. The few layouts at the top are
 * imported statically, so their entries merely wrap them in a promise. The second half exists for
 * the type checker alone and adds nothing at run time.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import { affectLayout } from './buttons/Affect';
import type { InputPromptConfig, PromptConfig } from './dialogs/PromptConfig';
import { maskLayout } from './layers/mask.layout';
import { notifyLayout, opacityMaskLayout, waitLayout } from './notify/notify.layout';
import type { RewardEffectParams, RewardPopUpParams, RewardRecord } from './rewards/RewardType';

/**
 * `satisfies` checks the entries against `PrefabTable` but keeps the exact keys in the exported
 * type. A module is evaluated once, so calling an entry again yields the same class.
 */
export default {
  'internal/common/prefab/window': async () => (await import('./dialogs/CommonPrompt')).CommonPrompt,
  'ui/listings/common/GeneralDialog': async () => (await import('./dialogs/GeneralDialog')).GeneralDialog,
  'ui/listings/common/AlertDialog': async () => (await import('./dialogs/AlertDialog')).AlertDialog,
  'ui/listings/common/AcceptDialog': async () => (await import('./dialogs/AcceptDialog')).AcceptDialog,
  'ui/listings/common/InputDialog': async () => (await import('./dialogs/InputDialog')).InputDialog,
  'ui/listings/goldGet/GoldGet': async () => (await import('./goldGet/GoldGetReflex')).GoldGetReflex,
  'ui/listings/guide/GuideView': async () => (await import('./guides/GuideViewReflex')).GuideViewReflex,
  'ui/listings/guide/GuideViewBlock': async () => (await import('./guides/GuideViewBlockReflex')).GuideViewBlockReflex,
  'ui/listings/hall/LanguageView': async () => (await import('./language/LanguageView')).LanguageView,
  // The layers build these directly, from launch on. Loading them by address fetches their pictures ahead of need.
  'internal/common/prefab/mask': async () => maskLayout,
  'internal/common/prefab/affect': async () => affectLayout,
  'internal/common/prefab/notify': async () => notifyLayout,
  'internal/common/prefab/wait': async () => waitLayout,
  'internal/common/prefab/opacityMask': async () => opacityMaskLayout,
  'ui/listings/friends/ChatTest': async () => (await import('./lists/dev/ChatTest')).ChatTest,
  'ui/gui/prefab/LogDisplay': async () => (await import('./log/LogDisplay')).LogDisplay,
  'ui/gui/horseRaceLamp/prefab/HorseRaceLamp': async () => (await import('./marquee/HorseRaceLamp')).HorseRaceLamp,
  'ui/listings/reward/RewardPopUp': async () => (await import('./rewards/RewardPopUp')).RewardPopUp,
  'ui/listings/reward/RewardEffectPopUp': async () => (await import('./rewards/RewardEffectPopUp')).RewardEffectPopUp,
  'ui/listings/common/RewardsDialog': async () => (await import('./rewards/others/RewardsDialog')).RewardsDialog,
} satisfies PrefabTable;

/**
 * TypeScript merges this with the interface's other declarations. A screen declared in two places
 * must have the same type in both, or compilation fails.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.Window]: PromptConfig;
    [UIID.GeneralDialog]: PromptConfig;
    [UIID.AlertDialog]: PromptConfig;
    [UIID.AcceptDialog]: PromptConfig;
    [UIID.InputDialog]: InputPromptConfig;
    /**
     * `undefined` is an accepted value here, so the screen has to cope with getting no number. The
     * same goes for the list of `RewardsDialog`.
     */
    [UIID.GoldGet]: number | undefined;
    [UIID.RewardsDialog]: RewardRecord[] | undefined;
    [UIID.RewardPopUp]: RewardPopUpParams;
    [UIID.RewardEffectPopUp]: RewardEffectParams;
  }
}
