/*
 * Drives the editor and the pickers through taps and typing, and checks the requests, the toasts
 * and the player's data that follow. Most tests begin with `openEditor`, which signs in and goes
 * through the profile card, so the card lies under the editor and can be checked once that closes.
 * Helpers find rows and chips by their shown text, so the tests depend on the English names.
 */
import { describe, expect, it } from 'vitest';
import { Button, Sprite } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { loseAnswer } from '@/rewards/shared/serving.fixture';
import { launchClient, startSignedIn } from '@/startup/testing/launchClient';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { ResCtrl } from '@/ui/res/ResCtrl';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  pressBack,
  run,
  showView,
  tapOn,
  textOf,
  toasts,
  typeInto,
  viewOf,
} from '@/ui/testing/startUi';
import { ChatUtility } from '../../chat/ChatUtility';
import { RelatedCountryItem } from './CountryItem';
import { countryArray } from './countries';
import { PlayerInfoEdit } from './PlayerInfoEdit';
import { SignatureItem } from './SignatureItem';

const RENEW = '/user/profile/renew';

/**
 * The starter can be swapped, for another language or for a launch of the whole client.
 */
async function openEditor(start = startSignedIn) {
  const session = await start({ account: { nickname: 'Mira' } });
  await openScreen(UIID.PlayerInfoNew, { viewedUserId: Number(session.userId) });
  await tapOn('editBtn');
  return session;
}

/**
 * A missing text fails at once and names itself, instead of handing an undefined node to the tap.
 */
const named = (path: string, text: string) =>
  findNodes(path).find((node) => textOf(node) === text) ?? expect.unreachable(text);
const tapChip = (text: string) => tapOn(findNode('Btn', named('SignatureEditItem', text)));
const chosenChips = () =>
  findNodes('SignatureEditItem')
    .filter((chip) => isVisible('Select', chip))
    .map(textOf);
const canConfirm = () => findNode('confirmBtn').getComponent(Button)?.interactable;
/**
 * The address of the loaded picture tells which flag is shown.
 */
const flagOf = (path: string) => findNode(path).getComponent(Sprite)?.spriteFrame?.address;

async function typeName(name: string): Promise<void> {
  await tapOn('nickEditBtn');
  typeInto('nickIpt', name);
}

/**
 * Confirming the picker only hands the gender to the editor. Saving it takes a tap on the editor's
 * own button.
 */
async function pickGender(gender: number): Promise<void> {
  await tapOn('genderEditBtn');
  await tapOn(`selectGenderItem${gender}`);
  await tapOn('sureBtn');
}

async function pickCountry(name: string): Promise<void> {
  await tapOn('countryEditBtn', 1);
  await tapOn(named('CountryItem', name));
  await tapOn('sureBtn');
}

describe('the editor', () => {
  it('is mirrored in Arabic, down to its chips', async () => {
    await openEditor((options) => startSignedIn({ ...options, language: 'ar' }));
    const within = findNode('PlayerInfoEdit');
    const sides = ['Field/Caption', 'countrySpr', 'backBtn', 'nickEditBtn', 'Add'];
    // The first three have a negative x in the layout and the last two sit on the right, so every
    // sign here is the reverse of the usual.
    expect(sides.map((name) => Math.sign(findNode(name, within).x))).toEqual([1, 1, 1, -1, -1]);
    const [first, second] = findNodes('SignatureEditItem');
    // The chips run from the right as well, so the first lies to the right of the second.
    expect((first?.x ?? 0) - (second?.x ?? 0)).toBeGreaterThan(0);
  });

  it('saves a name with one tap, and the card, the home page and the chat follow', async () => {
    const { controls, userId } = await openEditor(launchClient);
    ChatUtility.Instance.updateSaveChatUserInfo(Number(userId));
    ChatUtility.Instance.updateUserInfo();
    // The tag must come through as plain text wherever the name is shown.
    await typeName('<b>Zoe');
    await tapOn('confirmBtn');
    // Gender and labels are absent from the body because they did not change.
    expect(controls.requests(RENEW).map(({ body }) => body)).toEqual([
      { nickname: '<b>Zoe', time: expect.any(Number) },
    ]);
    expect(ChatUtility.Instance.GetChatUserInfo(Number(userId))?.nickname).toBe('<b>Zoe');
    expect([toasts(), canConfirm(), isVisible('nickIpt')]).toEqual([['Modified successfully'], false, false]);
    const namesInSight = () => findNodes('nickTxt').map(textOf);
    expect(namesInSight()).toEqual(['<b>Zoe', '<b>Zoe']);
    await pressBack();
    // With the editor gone, the names still in sight belong to the home page and the card.
    expect([namesInSight(), openScreens()]).toEqual([
      ['<b>Zoe', '<b>Zoe'],
      ['Hall', 'PlayerInfoNew'],
    ]);
  });

  it('offers Confirm only for a gender that differs from the saved one', async () => {
    await openEditor();
    await pickGender(2);
    expect([textOf('genderTxt'), canConfirm()]).toEqual(['Female', true]);
    // Back at the saved gender, nothing differs any more, so Confirm goes dark again.
    await pickGender(0);
    expect(canConfirm()).toBe(false);
    await pickGender(1);
    await tapOn('confirmBtn');
    await pressBack();
    expect([ModelLocator.user.gender, isVisible('genderMan')]).toEqual([1, true]);
  });

  it('keeps a refused name in its box, and frees the screen after silence too', async () => {
    const { controls } = await openEditor();
    // Blanks are not an empty box, so they are sent, and it is the server that refuses them.
    await typeName('   ');
    await tapOn('confirmBtn');
    expect([toasts(), canConfirm(), ModelLocator.user.nickname]).toEqual([
      ['A nickname needs 1 to 20 characters.'],
      true,
      'Mira',
    ]);
    // The answer is held back for 60 seconds, far longer than the test waits, so Cancel has to
    // work without it.
    controls.failPath(RENEW, { delayMs: 60_000 });
    await tapOn('confirmBtn', 10.2);
    await tapOn('cancelBtn');
    expect(openScreens()).toEqual(['PlayerInfoNew']);
  });

  it('lets a player carry three labels, and drop them all again', async () => {
    const { controls } = await openEditor();
    const three = ['Friendly', 'Chatterbox', 'Board Boss'];
    // The fourth tap meets a chip that is closed to taps, since three are already chosen.
    for (const text of [...three, 'Gold Hunter']) await tapChip(text);
    // The first round saves the three, finds them again after reopening and drops them. The second
    // saves the empty list and finds none.
    for (const expected of [three, []]) {
      await tapOn('confirmBtn');
      await pressBack();
      await tapOn('editBtn');
      expect([chosenChips(), canConfirm()]).toEqual([expected, false]);
      for (const text of expected) await tapChip(text);
    }
    // The keys go out in the order of the label list, whatever the order of the taps. The second
    // body must hold an empty list, since leaving the field out would mean no change.
    expect(controls.requests(RENEW).map(({ body }) => body)).toMatchObject([
      { personSignatureList: ['label_001', 'label_003', 'label_007'] },
      { personSignatureList: [] },
    ]);
  });

  it('has a second way to save, which takes over only what the reply fills', async () => {
    await openEditor();
    void viewOf(PlayerInfoEdit).__renew({ nickname: 'Zoe', gender: 2 });
    await run(0.3);
    // The gender was sent too but stays 0 here, because just the name is taken over from the
    // reply.
    expect(ModelLocator.user).toMatchObject({ nickname: 'Zoe', gender: 0 });
  });
});

describe('the country picker', () => {
  it('saves by itself, and a second change meets the 60 days', async () => {
    await openEditor();
    await tapOn('countryEditBtn');
    // No country is stored yet, so no row is selected and there is nothing to confirm.
    expect(findNode('sureBtn').getComponent(Button)?.interactable).toBe(false);
    await pressBack();
    await pickCountry('India');
    await pickCountry('Egypt');
    // The refused second pick leaves India in place. Confirm stays dark, since the country is not
    // among the editor's changes.
    expect([toasts(), textOf('countryTxt'), canConfirm()]).toEqual([
      ['Country can be changed every 60 days'],
      'India',
      false,
    ]);
    await tapOn('backBtn');
    // The editor is closed by now, so this flag is the one on the card.
    expect([flagOf('countrySpr'), veltro.storage.get('selfCountry')]).toEqual([
      expect.stringContaining('flag/in'),
      'IN',
    ]);
  });

  it('tells of a change that got no answer, and counts one whose answer was lost', async () => {
    const { controls } = await openEditor();
    controls.failPath(RENEW, { network: 'cut' });
    await pickCountry('India');
    await run(0.5);
    // The text changes only after a save succeeds, so the former country is still there.
    expect([toasts(), textOf('countryTxt')]).toEqual([[expect.stringContaining('unstable')], 'United States']);
    controls.restore();
    // Here the change does reach the server and only its answer goes missing, so India must count
    // as saved.
    loseAnswer(RENEW);
    await pickCountry('India');
    await run(0.5);
    expect(textOf('countryTxt')).toBe('India');
  });

  it("opens at the stored country, and keeps the player's choice while that row scrolls away and back", async () => {
    await startSignedIn();
    // Two rows carry this code, and the lookup takes the first, Caribbean Netherlands at index
    // 205.
    veltro.storage.set('selfCountry', 'CW');
    await openScreen(UIID.CountrySelect);
    await run(1);
    const ticked = () =>
      findNodes('CountryItem')
        .filter((row) => isVisible('check', row))
        .map(textOf);
    expect(ticked()).toEqual(['Caribbean Netherlands']);
    await tapOn(named('CountryItem', 'Martinique'));
    // Going to the top and back has the stored row drawn again, which must not select it anew.
    for (const row of [0, 205]) {
      viewOf(VirtualList).scrollTo(row, 0);
      await run(0.2);
    }
    // Fewer than 15 row nodes serve 233 countries, so the first of them has been reused and must
    // wear a flag that fits where the list now stands.
    expect([ticked(), flagOf('CountryItem/iconSpr'), findNodes('CountryItem').length < 15]).toEqual([
      ['Martinique'],
      expect.stringMatching(/flag\/(sx|bl|cw)/),
      true,
    ]);
  });

  it('has a name and a flag for every row', async () => {
    await startSignedIn();
    const names = countryArray.map(({ KeyCode }) => LanguageData.getLangByID(KeyCode));
    const flags = await Promise.all(
      countryArray.map(({ countryCode }) => ResCtrl.Ins.getCountryFlagAsync(countryCode)),
    );
    // As many distinct names as rows means that no two share one. Index 60 is row 61, where the
    // numbering skips one, hence country_62.
    expect([new Set(names).size, flags.includes(null), countryArray[60]?.KeyCode]).toEqual([233, false, 'country_62']);
    // These are row numbers from 1, so each is one more than its index.
    const telling = [1, 9, 214, 222, 223, 230].map((row) => names[row - 1]);
    expect(telling).toEqual([
      'Global',
      'United Kingdom',
      'Curaçao',
      'Ascension Island',
      'Tristan da Cunha',
      'Pitcairn',
    ]);
  });
});

it("a display chip is as wide as its label, and a country's row stands alone too", async () => {
  await startSignedIn();
  const chip = await showView(SignatureItem);
  // One chip is written twice, so it ends up with the second label, and the text checked below is
  // that of label_008.
  const widths = ['label_001', 'label_008'].map((key) => {
    chip.updateInfo(key);
    return chip.node.w;
  });
  expect([textOf(chip), isVisible('Select'), Math.max(...widths)]).toEqual(['Victory Chaser', true, widths[1]]);
  // Rules out a width that stays the same whatever the label.
  expect(widths[0]).not.toBe(widths[1]);
  const row = await showView(RelatedCountryItem, undefined);
  // Reaching every part shows that the row is complete without a list to fill it.
  expect([row.country, row.icon, row.selectBtn, row.selectBg, row.check].every((part) => part.isValid)).toBe(true);
});
