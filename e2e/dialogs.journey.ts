/*
 * Checks that a dialog keeps its typed keys and that a reward ends up in the counters.
 */
import { expect, test } from './support/journey';

test.use({ speed: 1 });

test('keys typed into a dialog are not back presses', async ({ game }) => {
  await game.story('ui/dialogs/dialogs:input');
  await game.tap('nickIpt');
  await game.page.keyboard.type('100');
  // With the field in use, going back takes the last digit off 100, leaving 10, and the dialog
  // stays open.
  await game.back();
  expect(await game.screens()).toEqual(['InputDialog']);
  await game.tap('acceptBtn');
  await game.expectToRead('Code 10.');
  await game.expectClosed('InputDialog');
});

test('a tap sends a reward into the counters', async ({ game }) => {
  await game.story('ui/rewards/rewards:three');
  await game.tap('blackBgBtn');
  await game.expectText('goldTxt', '5000');
  await game.expectClosed('RewardEffectPopUp');
});
