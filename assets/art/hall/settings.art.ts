/*
 * Turns a table of setting names and emoji names into icons of size 56, adding the setting- prefix
 * to every key.
 */
import { each, emojiIcon, under } from '../lib';

const ICONS = {
  music: 'musical-notes',
  sound: 'bell',
  vibrate: 'vibration-mode',
  terms: 'clipboard',
  privacy: 'shield',
  delete: 'wastebasket',
  gift: 'wrapped-gift',
  promoter: 'megaphone',
  contact: 'speech-balloon',
  language: 'globe-showing-europe-africa',
};

export default under(
  'ui/gui/hall/texture',
  each(Object.entries(ICONS), ([name, source]) => [`setting-${name}`, emojiIcon(source, 56)]),
);
