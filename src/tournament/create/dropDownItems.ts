/** The choices of the creation form: a room's type, and how long it recruits. */
import { LanguageData } from '@/framework/language/LanguageData';
import { say } from '@/framework/language/say';
import { RaceRoomType } from '@/net/api/tournament';
import { type Children, COLORS, label, type PictureOptions, picture, prefab, tappable } from '@/ui/kit';
import { partOf } from '@/ui/nodes/partOf';
import { racePicture } from '../look/raceArt';
import { writeOn } from '../look/showing';
import { type ItemPosition, type RaceDropDownList, RaceDropDownListItemBase } from './RaceDropDownList';

/**
 * Sizes of a choice: the type list is wider than the time list, and both share one height.
 * `typeIcons` measures its place from `type`, so a new width moves the icons too.
 */
export const FIELD = { type: 396, time: 196, h: 76 };

/** By `ItemPosition`. */
const LOOKS = [
  { name: 'Up', art: 'step-top' },
  { name: 'Nor', art: 'step-middle' },
  { name: 'Down', art: 'step-bottom' },
];

/**
 * Partial, so a type without an entry gives an empty text in `typeText`.
 */
const TYPE_TEXTS: Partial<Record<number, string>> = {
  [RaceRoomType.Private]: 'translate_468',
  [RaceRoomType.Public]: 'translate_469',
};

export function typeText(type: number): string {
  const key = TYPE_TEXTS[type];
  return key ? LanguageData.getLangByID(key) : '';
}

export const timeText = (minutes: number): string => say('race_minutes', minutes);

/**
 * Both icons share one spot and start hidden; whoever uses them shows the one that fits. With x =
 * 38 - 396 / 2 = -160, they sit 38 from the left edge of the field.
 */
export const typeIcons = <Locked extends string, Open extends string>(locked: Locked, open: Open) => {
  const place = { x: 38 - FIELD.type / 2, size: 44, active: false };
  return [
    picture(locked, { src: racePicture('locked'), ...place }),
    picture(open, { src: racePicture('globe'), ...place }),
  ] as const;
};

/**
 * Builds all three looks at full size, one over the other, followed by the content, which is thus
 * drawn on top. Each look holds a cream copy of itself as its child.
 */
function itemLayout(name: string, w: number, ...content: Children) {
  const faces = LOOKS.map(({ name: look, art }) => {
    const face: PictureOptions = { src: racePicture(art), fit: 'stretch', w, h: FIELD.h };
    return picture(look, face, picture(`${look}On`, { ...face, color: COLORS.cream, active: false }));
  });
  return prefab(name, { w, h: FIELD.h, with: tappable({ zoomScale: 1 }) }, ...faces, ...content);
}

abstract class DropDownItem extends RaceDropDownListItemBase {
  override onLoad(): void {
    this.node.on('click', this.onClickItem, this);
  }

  override initItem(list: RaceDropDownList, value: number, position: ItemPosition): void {
    super.initItem(list, value, position);
    // Exactly the look whose index equals the position stays active: 1 shows `Nor` and hides `Up`
    // and `Down`. The order of `LOOKS` must therefore follow `ItemPosition`.
    for (const [index, { name }] of LOOKS.entries()) partOf(this.node, name).active = index === position;
  }

  override updateSelectedState(selected: boolean): void {
    // All three cream copies are switched, yet only the one inside the active look can be seen, so
    // the position is not needed here.
    for (const { name } of LOOKS) partOf(this.node, `${name}On`).active = selected;
  }
}

export class RaceTimeDropDownItem extends DropDownItem {
  static readonly layout = itemLayout(
    'RaceTimeDropDownItem',
    FIELD.time,
    label('TimeTxt', { w: FIELD.time - 24, color: COLORS.ink }),
  );

  override initItem(list: RaceDropDownList, minutes: number, position: ItemPosition): void {
    super.initItem(list, minutes, position);
    writeOn(this.node, 'TimeTxt', timeText(minutes));
  }
}

export class RaceTypeDropDownItem extends DropDownItem {
  static readonly layout = itemLayout(
    'RaceTypeDropDownItem',
    FIELD.type,
    ...typeIcons('Locked', 'Unlock'),
    label('TypeTxt', { x: 26, w: 312, size: 26, align: 'left', color: COLORS.ink }),
  );

  override initItem(list: RaceDropDownList, type: number, position: ItemPosition): void {
    super.initItem(list, type, position);
    writeOn(this.node, 'TypeTxt', typeText(type));
    // A type that is neither private nor public shows no icon, as it has no text.
    partOf(this.node, 'Locked').active = type === RaceRoomType.Private;
    partOf(this.node, 'Unlock').active = type === RaceRoomType.Public;
  }
}
