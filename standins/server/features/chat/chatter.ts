/*
 * Makes the robots talk: it fills the hall with past lines when a person is welcomed, adds hall
 * talk and messages from friends at intervals, and answers what people write. Triggers come from
 * `company`, `conversations` and `friends`, and everything said leaves through `chat`. Lines are
 * picked from the JSON by kind and put into the reader's language. Three memories limit
 * repetition: `unsaid` for the hall, `heardFrom` for each person's day, and `answering` for
 * replies that are still waiting. Only `decline` is returned, for callers that turn down an
 * invitation in a robot's name.
 */
import type { LanguageCode } from '@/framework/language/languages';
import { WireMsgType } from '@/model/records/chatRecords';
import { emojiTag, withEmojiTags } from '@/ui/chat/chatMarkup';
import type { Account } from '../../core/Accounts';
import type { Server } from '../../core/Server';
import { MINUTE, SECOND } from '../../core/time';
import { company } from '../company';
import { type Body, conversations } from '../conversations';
import { friends } from '../friends/friends';
import { robots } from '../robots';
import { chatCards, PLAY_CARD, roomCard, tournamentCard } from './chatCards';
import LINES from './chatLines.json';

const ANSWER_AFTER_MS = 2.5 * SECOND;
const HELLO_AFTER_MS = 4 * SECOND;
const EVERY = { hall: 3 * MINUTE, friend: 6 * MINUTE };
/** Of the lines that a fresh hall holds. The gap in the middle brings a second time marker. */
const MINUTES_AGO = [26, 25, 24, 3];
const CHEERFUL_EMOJI = [1, 4, 5, 6, 12, 13, 14];

/**
 * An account without a language reads English.
 */
const inWordsOf = (reader: Account, line: Record<LanguageCode, string>) => withEmojiTags(line[reader.language ?? 'en']);

/** What the house says in the chat: answers, greetings, and enough talk that one person finds it alive. */
export function chatter(server: Server) {
  const { accounts, chance } = server;
  const chat = server.use(conversations);
  const cards = server.use(chatCards);
  const circle = server.use(friends);
  const cast = server.use(robots);
  const { welcome, nowAndThen } = server.use(company);
  const today = server.dailyState('chatter', () => ({ heardFrom: [] as string[] }));

  const anyOf = (kind: keyof typeof LINES, reader: Account) => inWordsOf(reader, chance.pick(LINES[kind]));
  const anyRobot = () => chance.pick(cast.all);

  /** No line comes again until all have been said: a hall that repeats itself is a dead one. */
  let unsaid = LINES.hall.slice(MINUTES_AGO.length);
  function hallLine(reader: Account): string {
    const line = chance.pick(unsaid);
    const isOther = (other: typeof line) => other !== line;
    unsaid = unsaid.filter(isOther);
    // The new round starts without the line just said, so that it does not follow itself. It does
    // take in the first four, which the opening round left to the hall's past.
    if (unsaid.length === 0) unsaid = LINES.hall.filter(isOther);
    return inWordsOf(reader, line);
  }

  /** An open room's card, from one who sits in it. */
  function houseInvitation(): [Account, Body] | undefined {
    const room = cards.rooms.anyOfHouse?.();
    // The first seat names the speaker; if no account is found for it, some robot speaks instead.
    return room && [accounts.find(room.inviteSeatData?.[0]?.userId) ?? anyRobot(), roomCard(room)];
  }

  function keepsake(): Body {
    const [room, tournament] = [cards.rooms.anyOfHouse?.(), cards.tournaments.anyOfHouse?.()];
    const emoji = { messageType: WireMsgType.Emoji, text: emojiTag(chance.pick(CHEERFUL_EMOJI)) } as const;
    const choices: (Body | undefined)[] = [
      emoji,
      PLAY_CARD,
      room && roomCard(room),
      tournament && tournamentCard(tournament),
    ];
    // A missing room or tournament keeps its place among the choices, and picking it gives the
    // emoji.
    return chance.pick(choices) ?? emoji;
  }

  welcome('chat', (person) => {
    const invitation = houseInvitation();
    const speakers = cast.pick(MINUTES_AGO.length);
    // Lines beyond the four times, or beyond the speakers found, give an empty list and drop out.
    // The first line is 26 minutes old, the fourth 3.
    const past = LINES.hall.flatMap((line, index): [Account, Body, number][] => {
      const [speaker, minutes] = [speakers[index], MINUTES_AGO[index]];
      return speaker && minutes ? [[speaker, inWordsOf(person, line), minutes * MINUTE]] : [];
    });
    // The card comes last because it is the newest, one minute old.
    chat.furnishHall(invitation ? [...past, [...invitation, MINUTE]] : past);
    chat.announceTo(person, anyOf('welcome', person));
  });

  nowAndThen(EVERY.hall, (person) => {
    const invitation = chance.happens(0.25) && houseInvitation();
    if (invitation) chat.sayInHall(...invitation);
    else chat.sayInHall(anyRobot(), hallLine(person));
  });

  nowAndThen(EVERY.friend, (person) => {
    const { heardFrom } = today(person);
    const silent = circle.friendsOf(person).filter(({ robot, userId }) => robot && !heardFrom.includes(userId));
    if (silent.length === 0) return;
    const friend = chance.pick(silent);
    heardFrom.push(friend.userId);
    chat.sayTo(friend, person, keepsake());
  });

  /** Several lines in a row get one answer. */
  const answering = new Set<string>();
  chat.written.on((person, robot, chatType) => {
    const pair = `${person.userId} ${robot.userId}`;
    if (!robot.robot || robot.host || answering.has(pair)) return;
    answering.add(pair);
    server.after(ANSWER_AFTER_MS, () => {
      // Lines at 0, 1 and 2 seconds share the answer at 2.5; one at 3 seconds starts a new wait.
      answering.delete(pair);
      chat.sayTo(robot, person, anyOf('answers', person), chatType);
    });
  });

  circle.befriended.on((asker, asked) => {
    chat.sayTo(asked, asker, PLAY_CARD);
    // When neither is a robot, the asker lands in `robot` and the next check stops the hello.
    const [robot, person] = asked.robot ? [asked, asker] : [asker, asked];
    if (robot.robot && !person.leftAlone)
      server.after(HELLO_AFTER_MS, () => chat.sayTo(robot, person, anyOf('hello', person)));
  });

  /** To an invitation. */
  const decline = (robot: Account, person: Account) => chat.sayTo(robot, person, anyOf('declines', person));

  return { decline };
}
