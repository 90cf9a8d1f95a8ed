/*
 * Finds mode selection's cards in the running scene for tests, tells which one stands in the
 * middle of the screen, and presses play on that card.
 */
import { screen } from '@/engine';
import { centreOf } from '@/engine/testing/stage';
import { findNode, findNodes, tapOn } from '@/ui/testing/startUi';
import { SchemaPageReflex } from './SchemaPageReflex';

const offCentre = (card: SchemaPageReflex) => Math.abs(centreOf(card.node).x - screen.size.width / 2);

/** Mode selection's cards, in list order. */
export const cards = () => findNodes('SchemaPage').flatMap((node) => node.getComponents(SchemaPageReflex));

/**
 * Less than one unit off counts as centred; between two cards the result is undefined.
 */
export const centredCard = () => cards().find((card) => offCentre(card) < 1);
export const centredEntrance = () => centredCard()?.params.pid;

export const tapPlay = (seconds?: number) => tapOn(findNode('playBtn', centredCard()?.node), seconds);
