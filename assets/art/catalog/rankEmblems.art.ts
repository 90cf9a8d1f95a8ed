import { centred, each, type Markup, shadow, under } from '../lib';
import { EMBLEMS, UNRANKED } from './ranks';

const large = (emblem: Markup) => centred(260, shadow(4, emblem));

export default under('ui/gui/rankMatch/texture', {
  'rm-dan-default': large(UNRANKED),
  ...each(EMBLEMS, (emblem, index) => [`rm-dan-${index + 1}`, large(emblem)]),
});
