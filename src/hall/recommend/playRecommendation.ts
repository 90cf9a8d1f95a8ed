/** Decides whether the hall suggests other kinds of game, and which. */
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { UIID } from '@/model/UIID';
import type { GamePlay, RecommendGamePlayMap } from '@/net/api/account';
import { PopupSystem } from '@/ui/queues/PopupSystem';

const NOVICE_MATCHES = 3;
const TIRING_RUN = 5;
const MOST_CARDS = 2;
const UNMARKED = '0';

interface Occasion {
  list: keyof RecommendGamePlayMap;
  /** Keeps the occasion from coming again. */
  useUp(): void;
}

function occasionOf(playNum: number): Occasion | undefined {
  const { storage } = veltro;
  const firstMark = `${ModelLocator.userId}-GuidePlay1`;
  const dayMark = `${ModelLocator.userId}-GuidePlay23`;
  const today = Utils.TimeUtils.getCurrentDate();
  if (storage.get(firstMark, UNMARKED) === UNMARKED && playNum >= NOVICE_MATCHES) {
    const useUp = () => {
      storage.set(firstMark, '1');
      storage.set(dayMark, today);
    };
    return { list: 'afterNovice', useUp };
  }

  if (storage.get(dayMark, UNMARKED) === today) return undefined;
  const daily = (list: Occasion['list'], reset: Partial<typeof ModelLocator>): Occasion => ({
    list,
    useUp() {
      Object.assign(ModelLocator, reset);
      storage.set(dayMark, today);
    },
  });
  if (ModelLocator.guidePlayForceQuit) return daily('forcedExit', { guidePlayForceQuit: false });
  return ModelLocator.guidePlaySameGameTimes >= TIRING_RUN
    ? daily('general', { guidePlaySameGameTimes: 0 })
    : undefined;
}

/** As the cards tell games apart: public ones by their mode, which may have been played in a room, and others by their type. */
const isSameGame = (one: GamePlay, other: GamePlay) =>
  one.gameType === GameMatchingType.Ordinary ? one.gameMode === other.gameMode : one.gameType === other.gameType;

function isCandidate(game: GamePlay): boolean {
  if (isSameGame(game, ModelLocator)) return false;
  return game.gameType !== GameMatchingType.GoldRush || ModelLocator.user.level >= Exceptionals.GOLD_RUSH_LIMIT_LEVEL;
}

/** Queues the pop-up and answers true. The first occasion that applies decides, also when it has nothing to offer. */
export function recommendPlay(playNum: number): boolean {
  const occasion = occasionOf(playNum);
  if (!occasion) return false;
  const candidates = (Apps.httpProxy.recommendGamePlayMap?.[occasion.list] ?? []).filter(isCandidate);
  if (candidates.length === 0) {
    console.log(`Nothing to recommend from "${occasion.list}"`);
    return false;
  }
  const gameAry = Utils.Tool.getRandomElements(candidates, Math.min(candidates.length, MOST_CARDS));
  PopupSystem.Ins.openBetweenMatches(UIID.GuidePlayRecommend, { gameAry }, { onAdded: () => occasion.useUp() });
  return true;
}
