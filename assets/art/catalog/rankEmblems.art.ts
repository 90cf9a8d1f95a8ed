import { alone, centred, each, type Markup, shadow, under } from '../lib';
import { EMBLEMS, UNRANKED } from './ranks';

/** A file each, since most screens show one. */
const large = (emblem: Markup) => alone(centred(260, shadow(4, emblem)));

export default under('ui/gui/rankMatch/texture', {
  'rm-dan-default': large(UNRANKED),
  ...each(EMBLEMS, (emblem, index) => [`rm-dan-${index + 1}`, large(emblem)]),
});
