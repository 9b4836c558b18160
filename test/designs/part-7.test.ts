/*
 * Registers the tests for the seventh share of the designs.
 */
import { checkDesigns } from './check-designs';

await checkDesigns(7);
