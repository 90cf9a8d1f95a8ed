import { Component } from '@/engine';

/** Marks a node as the place of a sound's picture. It draws nothing itself. */
export class SoundVisualizer extends Component {}
