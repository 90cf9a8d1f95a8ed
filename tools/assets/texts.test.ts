/*
 * Tests mergeTexts on small tables: sound ones must become packs by language, and each faulty one
 * must throw an error that contains the given words.
 */
import { describe, expect, it } from 'vitest';
import { LANGUAGES } from '@/framework/language/languages';
import { mergeTexts } from './texts';

/**
 * Gives every language the same text, then lets `others` change that: `ur: undefined` takes a text
 * away, and `de` adds a language.
 */
const row = (text: string, others = {}) => ({
  ...Object.fromEntries(LANGUAGES.map((code) => [code, text])),
  ...others,
});

describe('mergeTexts', () => {
  it('makes one flat pack for each language, in which placeholders may change places', () => {
    // The blank row is sound because it is blank in every language.
    const packs = mergeTexts({ a: { won: row('{0} won {1}', { fr: '{1} pour {0}' }) }, b: { blank: row('') } });
    expect(packs.get('fr')).toEqual({ won: '{1} pour {0}', blank: '' });
    // The empty "zh" pack is not counted, since buildTexts adds it later.
    expect(packs.size).toBe(8);
  });

  it.each([
    [{ a: { hi: row('Hi', { ur: undefined }) } }, 'a: "hi" lacks "ur"'],
    [{ a: { hi: row('Hi', { bn: '' }) } }, 'a: "hi" lacks "bn"'],
    [{ a: { hi: row('Hi {0}', { es: 'Hola {{0}}' }) } }, 'other placeholders in "es"'],
    [{ a: { hi: row('Hi!', { fr: 'Salut !' }) } }, 'needs a no-break space before a mark in "fr"'],
    [{ a: { hi: row('Hi\uff01') } }, 'has a full-width mark in "en"'],
    [{ a: { hi: row('Hi', { de: 'Hallo' }) } }, 'unknown language "de"'],
    [{ a: { hi: row('Hi') }, b: { hi: row('Hi') } }, 'b: "hi" is already defined in a'],
  ])('refuses faulty texts (%#)', (files, message) => {
    expect(() => mergeTexts(files)).toThrow(message);
  });
});
