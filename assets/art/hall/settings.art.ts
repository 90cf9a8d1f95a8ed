import { each, emojiIcon, under } from '../lib';

const ICONS = {
  music: 'musical-notes',
  sound: 'bell',
  vibrate: 'vibration-mode',
  terms: 'scroll',
  privacy: 'shield',
  delete: 'wastebasket',
  gift: 'admission-tickets',
  promoter: 'megaphone',
  contact: 'love-letter',
  language: 'globe-showing-europe-africa',
};

export default under(
  'ui/gui/hall/texture',
  each(Object.entries(ICONS), ([name, source]) => [`setting-${name}`, emojiIcon(source, 56)]),
);
