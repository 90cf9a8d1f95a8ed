import { escapeMarkup } from '@/engine/text/markup';
import type { Marquee } from '@/net/api/hall';
import { MsgId } from '@/net/proto/ludo';
import type { Server } from '../../core/Server';
import { matches } from '../../match/matches';

const BIG_WIN = 5000;
const REMEMBERED_WINS = 3;

enum Priority {
  Tip = 1,
  Win = 5,
}

const announcement = (content: string, source: Priority): Marquee => ({
  content,
  source,
  cooldownTime: 1,
  playbackSpeed: 130,
});

const golden = (markup: string) => `<color=#FFE066>${markup}</color>`;

const TIPS = [
  `Welcome! Enter the gift code ${golden('WELCOME')} in the settings for <img src='coin'/> ${golden('2,000')}`,
  `Reach level 5 to play ${golden('Gold Rush')}, where every capture pays`,
].map((tip) => announcement(tip, Priority.Tip));

/** The marquee's news: a big win goes to everyone online at once, and stays for a while among the tips. */
export function announcements(server: Server): void {
  let wins: Marquee[] = [];

  server.use(matches).ended.on((_match, outcomes) => {
    for (const { seat, row } of outcomes) {
      const won = Number(row.coinAdd);
      if (!(won >= BIG_WIN)) continue;
      const prize = `<img src='coin'/> ${golden(won.toLocaleString('en'))}`;
      const news = announcement(`${golden(escapeMarkup(seat.account.nickname))} won ${prize}`, Priority.Win);
      wins = [news, ...wins].slice(0, REMEMBERED_WINS);
      server.sockets.push(server.sockets.everyoneOnline(), MsgId.MarqueeNotify, news);
    }
  });

  server.api.route('/index/randomMarquee', {}, () => ({ content: [...wins, ...TIPS] }));
}
