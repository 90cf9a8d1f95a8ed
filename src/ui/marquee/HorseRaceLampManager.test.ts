/*
 * Drives the marquee through a signed-in session, with announcements polled from a path or pushed
 * to the user, and reads what the strip shows. Each test begins with a fresh page as the strip's
 * parent. The helpers watch the words appear and disappear, so the tests check order and timing as
 * a player would see them. A table at the end covers the cleaning of markup.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { type Node, RichText } from '@/engine';
import { mount } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { MsgId } from '@/model/wire/ludo';
import { type Session, startSignedIn } from '@/startup/testing/launchClient';
import { group } from '../kit';
import { ModuleManager } from '../ModuleManager';
import { findNode, findNodes, run, runUntil } from '../testing/startUi';
import { announcementMarkup } from './announcementMarkup';

let session: Session;
let page: Node;

const manager = () => ModuleManager.horseRaceLampMng;
/**
 * Fast, to keep the tests short: words 100 wide travel from 370 to -432, which is 802 at 2000 a
 * second, or about 0.4 seconds.
 */
const news = (content: string, source = 0, cooldownTime = 0.2) => ({
  content,
  source,
  cooldownTime,
  playbackSpeed: 2000,
});
/**
 * played relies on this being empty while the strip is hidden between two announcements.
 */
const showing = () => findNodes('Words')[0]?.getComponent(RichText)?.plainText;

/** The next announcements to cross the strip. */
async function played(count: number): Promise<string[]> {
  const seen: string[] = [];
  while (seen.length < count) {
    seen.push(await runUntil(showing));
    // Waiting for the gap is what lets the same text twice in a row count as two announcements.
    await runUntil(() => !showing());
  }
  return seen;
}

beforeEach(async () => {
  session = await startSignedIn();
  page = mount(group('Page'));
  // Besides giving the strip a parent, this starts the five seconds before the first poll, as
  // nothing has been polled yet.
  manager().checkShowLamp(page);
});

describe('the marquee', () => {
  it('plays the polled list round and round, and a pushed announcement once in between', async () => {
    session.controls.failPath('/index/randomMarquee', {
      code: 200,
      data: { content: [news('low', 1), news('high', 2)] },
    });
    await runUntil(showing);
    for (const pushed of [news('small', 1), news('big', 9)])
      session.controls.push(session.userId, MsgId.MarqueeNotify, pushed);
    // The pushed pair waits for the running 'high', then plays by source, 9 before 1. 'low' is
    // still left of the first round; after it the list is refilled and starts again from 'high'.
    expect(await played(7)).toEqual(['high', 'big', 'small', 'low', 'high', 'low', 'high']);
  });

  it('polls after five seconds and then at the interval, whatever failed', async () => {
    const polls = () => session.controls.requests('/index/randomMarquee').length;
    ModelLocator.defaultInitCfg.livelyMarqueePullInterval = 3;
    session.controls.failPath('/index/randomMarquee');
    const counts = [];
    // The checks fall at 4.8, 5.2, 7.8 and 8.2 seconds, just before and after the polls due at 5
    // and 5 + 3 = 8.
    for (const seconds of [4.8, 0.4, 2.6, 0.4]) counts.push(await run(seconds).then(polls));
    expect(counts).toEqual([0, 1, 1, 2]);
  });

  it('starts an announcement again in a new parent, unless its page had gone', async () => {
    for (const content of ['first', 'second']) manager().updateLamp(news(content));
    await runUntil(showing);
    await run(0.1);
    const other = mount(group('Other'));
    manager().checkShowLamp(other);
    // 370 is the starting position, so the words began again instead of going on from where they
    // were.
    expect([showing(), findNode('Words').x, findNode('Words').isWithin(other)]).toEqual(['first', 370, true]);
    // The strip goes down with this page in mid-run, so 'first' counts as played and 'second' is
    // next.
    other.destroy();
    manager().checkShowLamp(page);
    expect(await played(1)).toEqual(['second']);
  });

  it('keeps nothing of a page that has gone', async () => {
    manager().updateLamp(news('first'));
    await runUntil(showing);
    page.destroy();
    await run();
    expect([manager().lampParent === null, manager().lamp === null]).toEqual([true, true]);
  });

  it('brings the first word in first in every language, also after a change', async () => {
    // Slow enough for one announcement to stay on the strip through all three languages.
    session.controls.push(session.userId, MsgId.MarqueeNotify, { ...news('slow'), playbackSpeed: 100 });
    await runUntil(showing);
    const words = findNode('Words');
    for (const [language, way] of [
      ['en', -1],
      ['ar', 1],
      ['hi', -1],
    ] as const) {
      await veltro.language.setLanguage(language);
      const start = words.worldPosition.x;
      await run(0.5);
      expect(Math.sign(words.worldPosition.x - start)).toBe(way);
      // The words' own x axis must still point right on the screen; otherwise the letters would be
      // mirrored.
      expect(words.toWorld({ x: 1, y: 0 }).x).toBeGreaterThan(words.worldPosition.x);
    }
  });

  it('asks for its words anew in a new language', async () => {
    const say = (content: string) =>
      session.controls.failPath('/index/randomMarquee', { code: 200, data: { content: [news(content)] } });
    say('hello');
    await runUntil(showing);
    // The new reply must be in place before the language changes, because the change polls at
    // once.
    say('salut');
    await veltro.language.setLanguage('fr');
    expect(await played(2)).toEqual(['salut', 'salut']);
  });

  it('moves an announcement that has no speed', async () => {
    // At a speed of 0 the words would never leave, so the usual speed has to step in.
    manager().updateLamp({ content: 'still', playbackSpeed: 0 });
    expect(await played(1)).toEqual(['still']);
  });
});

// In the last case, taking out the inner tag joins the halves around it into a new one, so its
// opening bracket must come out escaped.
it.each([
  ["<b>Al</b> <color=#f00>won</c> <img src='coin'/>", "<b>Al</b> <color=#f00>won</c> <img src='coin'/>"],
  ["<on click='pay'>tap</on><size=200>!</size><br/>\nnow", 'tap! now'],
  ['<si<s>ze=200>1 < 2', '&lt;size=200>1 &lt; 2'],
])('keeps only the harmless tags of %s', (content, markup) => {
  expect(announcementMarkup(content)).toBe(markup);
});
