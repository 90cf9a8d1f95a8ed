/*
 * Drives the language chooser as a player would, by tapping rows, OK and the close button, and
 * checks the headings, the stored choice, the request header and the mirrored layout. Each test
 * starts with a new UI, no stored language and the chooser open.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { assetFiles, Toggle } from '@/engine';
import { LanguageEvent } from '@/framework/language/languages';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { installNet } from '@/net/installNet';
import {
  findNode,
  findNodes,
  openScreen,
  openScreens,
  startUi,
  takeFaults,
  tapOn,
  textOf,
  toasts,
} from '../testing/startUi';

/**
 * A missing row throws here with its name, so callers need not handle undefined.
 */
const row = (name: string) =>
  findNodes('LanguageItem').find((item) => textOf(item) === name) ?? expect.unreachable(name);
const ticked = () =>
  findNodes('LanguageItem')
    .filter((item) => item.getComponent(Toggle)?.isChecked)
    .map(textOf);

async function choose(name: string): Promise<void> {
  await tapOn(row(name));
  await tapOn('sureBtn');
}

beforeEach(async () => {
  await startUi();
  installNet();
  veltro.storage.remove('language');
  await openScreen(UIID.LanguageView);
});

describe('the language chooser', () => {
  it('applies, stores and sends the picked language, and stays open', async () => {
    const asked = vi.fn();
    // The header is read inside the handler, because a read after the event could not show that it
    // was set in time.
    veltro.message.once(LanguageEvent.CHANGE, () => asked(veltro.http.header.get('X-Language')));
    await choose('Français');
    expect([textOf('Heading'), textOf('sureBtn')]).toEqual(['Langue', 'Valider']);
    expect(veltro.storage.get('language')).toBe('fr');
    // Whoever hears of it may ask the server for words.
    expect(asked.mock.calls).toEqual([['fr']]);
  });

  it('mirrors for Arabic, and drops a pick that is closed without OK', async () => {
    await choose('العربية');
    expect(findNode('closeBtn').x).toBeLessThan(0);
    await tapOn('closeBtn');
    await openScreen(UIID.LanguageView);
    expect(ticked()).toEqual(['العربية']);
    // The layout puts the mark at 240, so a negative x shows that its row was mirrored.
    expect(findNodes('tog').filter((mark) => mark.x < 0)).toHaveLength(8);
    await tapOn(row('English'));
    await tapOn('closeBtn');
    expect([openScreens(), veltro.language.current]).toEqual([[], 'ar']);
  });

  it('keeps the language in force when the new pack fails to load, so that OK tries again', async () => {
    const offline = vi.spyOn(assetFiles, 'json').mockRejectedValue(new Error('offline'));
    await choose('Español');
    takeFaults();
    expect([textOf('Heading'), veltro.storage.get('language'), toasts().length]).toEqual(['Language', '', 1]);
    offline.mockRestore();
    // No row is tapped again: the view still holds the pick from before the failure, and OK alone
    // must load it.
    await tapOn('sureBtn');
    expect([textOf('Heading'), veltro.storage.get('language')]).toEqual(['Idioma', 'es']);
  });
});
