import { setApart } from '@/engine/text/direction';
import { escapeMarkup } from '@/engine/text/markup';
import { MsgId } from '@/model/wire/ludo';
import type { Marquee } from '@/net/api/hall';
import type { Server } from '../../core/Server';
import { matches } from '../../match/matches';
import { goodwill } from './goodwill';
import { coins, golden, TIPS, wordsFor } from './wordings';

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

/** The marquee's news: a big win goes to everyone online at once, and stays for a while among the tips. */
export function announcements(server: Server): void {
  const { hasHad } = server.use(goodwill);
  let wins: Marquee[] = [];

  server.use(matches).ended.on((_match, outcomes) => {
    for (const { seat, row } of outcomes) {
      const won = Number(row.coinAdd);
      if (!(won >= BIG_WIN)) continue;
      // It goes to players of every language, so it has no words.
      const winner = golden(setApart(escapeMarkup(seat.account.nickname)));
      const news = announcement(`<img src='trophy'/> ${winner} ${coins(won)}`, Priority.Win);
      wins = [news, ...wins].slice(0, REMEMBERED_WINS);
      server.sockets.push(server.sockets.everyoneOnline(), MsgId.MarqueeNotify, news);
    }
  });

  server.api.route('/index/randomMarquee', {}, ({ account, headers }) => {
    const tips = wordsFor(headers, TIPS).slice(hasHad(account, 'code:WELCOME') ? 1 : 0);
    return { content: [...wins, ...tips.map((tip) => announcement(tip, Priority.Tip))] };
  });
}
