import { centred, each, shadow, under } from '../lib';
import { EMBLEMS } from './ranks';

export default under(
  'ui/gui/rankMatch/texture',
  each(EMBLEMS, (emblem, index) => [`rm-dan-${index + 1}`, centred(260, shadow(4, emblem))]),
);
