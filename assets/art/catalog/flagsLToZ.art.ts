/*
 * Exports the flags whose codes begin with l to z.
 */
import { flagsMatching } from './flags';

export default flagsMatching(/^[l-z]/);
