/*
 * Files a small shadowed picture of each rank emblem under two paths, both numbered from 1 in the
 * order of EMBLEMS.
 */
import { centred, each, group, type Markup, shadow, under } from '../lib';
import { EMBLEMS } from './ranks';

const icon = (emblem: Markup) => centred(96, shadow(1.5, group({ scale: 0.38 }, emblem)));

export default under('ui/gui/rankMatch/texture', {
  ...each(EMBLEMS, (emblem, index) => [`rm-dan-icon-${index + 1}`, icon(emblem)]),
  ...each(EMBLEMS, (emblem, index) => [`icon/icon-dan-${index + 1}`, icon(emblem)]),
});
