/*
 * Sets up the editor, both pickers and the loose pieces for the gallery. The screens are opened by
 * their ids with made-up players, while the pieces are built by hand and put in a column.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { instantiate, Label } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { column, grid } from '@/ui/kit';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { addView } from '@/ui/view/addView';
import { RelatedCountryItem } from './CountryItem';
import { LABEL_KEYS } from './labels';
import { SignatureItem } from './SignatureItem';

/**
 * Only the labels differ between the two editor stories, so the rest of the player is fixed here.
 */
function openEditor(stage: Stage, curSignList: string[]) {
  const looks = { userId: '7', avatar: '', presetAvatar: 106003, frameId: 102001 };
  return stage.open(UIID.PlayerInfoEdit, { ...looks, nickName: 'Mira', gender: 2, countryCode: 'GS', curSignList });
}

export default {
  editor: (stage) => openEditor(stage, ['label_002']),
  async editing(stage) {
    // Two labels are already chosen, so the tap on a further chip below makes three, the limit,
    // and the remaining chips dim.
    await openEditor(stage, ['label_002', 'label_005']);
    await stage.tap('nickEditBtn');
    await stage.tap('layoutSign/Btn');
  },
  gender: (stage) => stage.open(UIID.SelectGender, { gender: 1 }),
  countries: (stage) => stage.open(UIID.CountrySelect),
  async storedCountry(stage) {
    // The picker reads this when it opens, so it must be set first.
    veltro.storage.set('selfCountry', 'TC');
    await stage.open(UIID.CountrySelect);
    // The list scrolls to the stored row 0.1 seconds after opening, and this wait lets it arrive.
    await stage.wait(1);
    // Cleared so that the next story does not open at this country.
    veltro.storage.remove('selfCountry');
  },
  /** The display chips, and a country's row outside its list. */
  async pieces(stage) {
    // Built by hand because these chips stand outside the editor and its own grid.
    const chips = instantiate(grid('Chips', { w: 576 }));
    for (const key of LABEL_KEYS) addView(chips, SignatureItem).updateInfo(key);
    const pieces = stage.show(column('Pieces', { gap: 40 }));
    pieces.addChild(chips);
    const row = addView(pieces, RelatedCountryItem, undefined);
    row.country.getOrAddComponent(Label).string = LanguageData.getLangByID('country_1');
    // Awaited, so that the story is not finished before the flag is there.
    row.icon.spriteFrame = await ResCtrl.Ins.getCountryFlagAsync('UK');
  },
} satisfies Stories;
