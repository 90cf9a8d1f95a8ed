/*
 * Exports the flags whose codes begin with a to k.
 */
import { flagsMatching } from './flags';

export default flagsMatching(/^[a-k]/);
