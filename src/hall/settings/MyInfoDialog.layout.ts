/*
 * Lays out a profile dialog in three bands: avatar, name, id and country at the top, two coin
 * counters in the middle and four figures in a row at the bottom. The labels have names but no
 * texts, since the layout fixes just their place and style.
 */
import { COLORS, counter, dialog, group, iconButton, kitPicture, label, picture, plate, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

/**
 * Each plate is 132 wide and the four calls step x by 144, from -216 to 216, which leaves gaps of
 * 12. The type parameter keeps each label's name as a literal.
 */
const figure = <Name extends string>(name: Name, x: number) =>
  plate('Figure', { x, y: -160, w: 132, h: 96 }, label(name, { w: 116, size: 32, color: COLORS.ink }));

const layout = dialog(
  'MyInfoDialog',
  { veil: 'layer', h: 520 },
  group('avatarMc', { x: -206, y: 150 }),
  label('nickTxt', { x: 30, y: 180, w: 300, size: 34, align: 'left', color: COLORS.ink }),
  iconButton('renameBtn', 'user', { x: 246, y: 180 }),
  label('idTxt', { x: 30, y: 116, w: 300, size: 26, align: 'left', color: COLORS.softInk }),
  iconButton('idBtn', 'copy', { x: 246, y: 104 }),
  label('levelTxt', { x: -206, y: 56, w: 140, color: COLORS.ink }),
  tapArea('countryBtn', { x: -90, y: 56, w: 60, h: 45 }, picture('countrySpr', { w: 60, h: 45 })),
  counter('Gold', { icon: kitPicture('coin'), caption: 'goldTxt', x: -144, y: -40, w: 260 }),
  counter('Earnings', { icon: kitPicture('coin'), caption: 'earningsTxt', x: 144, y: -40, w: 260 }),
  figure('totalTxt', -216),
  figure('winsTxt', -72),
  figure('victoriesTxt', 72),
  figure('killsTxt', 216),
);

/** A profile panel that no view extends: the player card does its job. */
export class RelatedMyInfoDialog extends bindingOf(layout) {}
