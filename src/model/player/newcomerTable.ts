import { Apps } from '../Apps';
import { ModelLocator } from '../ModelLocator';

const NEWCOMER_ENTRANCE = 10000;

export const isNewcomerEntrance = () => Number(ModelLocator.entranceId) === NEWCOMER_ENTRANCE;

/** The entrance id outlives its match, so the match screen must be open too. */
export const isInNewcomerMatch = () => isNewcomerEntrance() && Apps.facade.hasMediator('LudoViewMediator');
