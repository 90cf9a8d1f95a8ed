/** The names of the nodes in the rows of the one-screen results, each made from its row's place. */

const PLACES = [1, 2, 3, 4];
const PANELS = ['first', 'second', 'third', 'fourth', 'giveup'];

function namesAt(place: number, spell = (name: string) => name) {
  const nth = place === 1 ? '1st' : `${place}nd`;
  return {
    row: spell(`${PANELS[place - 1]}Panel`),
    medal: spell(`rank${place}st`),
    avatar: spell(`avatar${nth}`),
    nickname: spell(`nick${nth}Txt`),
    win: spell(`winMc${place}`),
    amount: spell(`win${place}Txt`),
    coin: spell(`gold${place}`),
    addFriend: spell(`friend${place}AddBtn`),
    bankrupt: spell(`bankrupt${place}`),
    bankruptWord: spell(`backrupt${place}Txt`),
    wish: spell(`popPanel${place}`),
    refusal: spell(`popNode${place}`),
  };
}

export type RowNames = ReturnType<typeof namesAt>;

const compound = (name: string) => `compound${name.charAt(0).toUpperCase()}${name.slice(1)}`;

export const ORDINARY_ROWS = PLACES.map((place) => namesAt(place));
export const GOLD_RUSH_ROWS = PLACES.map((place) => namesAt(place, compound));
/** For the player who has left a Gold Rush that goes on. */
export const GIVE_UP_ROWS = [namesAt(PANELS.length, compound)];
export const ROOM_ROWS = PLACES.map((place) => ({
  ...namesAt(place),
  row: `rank${place}Panel`,
  avatar: `avatar${place}`,
  nickname: `nick${place}Txt`,
}));
