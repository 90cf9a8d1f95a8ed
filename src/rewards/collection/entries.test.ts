/*
 * Checks that the English of the item table is turned into the language in force, first by single
 * examples in Spanish, then for the whole table in Arabic.
 */
import { beforeEach, expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { CollectType } from '@/model/EnumLocator';
import { tableOf } from '@/model/tables/tableOf';
import { startUi } from '@/ui/testing/startUi';
import { tableWords } from './entries';

beforeEach(() => startUi({ language: 'es' }));

it.each([
  ['Ruby', 'Rubí'],
  ['Wood Fragment', 'Fragmento: Madera'],
  ['Reach level 12', 'Alcanza el nivel 12'],
  ['Place 3rd on a leaderboard', 'Sé n.º 3 de un ranking'],
  ['Sold in 2030 only', 'Sold in 2030 only'],
  [undefined, ''],
])('reads %s as %s', (english, words) => {
  expect(tableWords(english)).toBe(words);
});

it('has a translation for whatever the table says of an item', async () => {
  await veltro.language.setLanguage('ar');
  const texts = Object.values(tableOf('PropsList')).flatMap(({ propType, propName, getWay }) =>
    // The portraits bear people's names.
    propType === CollectType.Avatar ? [getWay] : [propName, getWay],
  );
  // Arabic uses no Latin letters, so one that remains, apart from "VIP", marks an untranslated
  // text.
  expect(texts.filter((text) => /[a-z]/i.test(tableWords(text).replace('VIP', '')))).toEqual([]);
});
