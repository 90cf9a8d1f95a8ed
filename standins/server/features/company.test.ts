/*
 * Checks whom the company visits and when, by noting each welcome and visit in `seen`.
 */
import { expect, it } from 'vitest';
import { testServer } from '../testing/TestPlayer';
import { company } from './company';

it('welcomes a person once, visits only while online, and leaves a test’s account alone', async () => {
  const { server, join, clock } = testServer();
  const seen: string[] = [];
  server.use(company).welcome('hello', ({ nickname }) => seen.push(`welcome ${nickname}`));
  server.use(company).nowAndThen(1000, ({ nickname }) => seen.push(`visit ${nickname}`));

  // Bo joins with the default account, which is left alone and so appears in no entry.
  join('bo');
  const ana = join('ana', { leftAlone: false });
  ana.disconnect();
  await clock.advance(5000);
  ana.connect();
  expect(seen).toEqual(['welcome ana']);

  await clock.advance(1500);
  // The set ignores how many visits fell into the 1500 ms.
  expect(new Set(seen)).toEqual(new Set(['welcome ana', 'visit ana']));
});
