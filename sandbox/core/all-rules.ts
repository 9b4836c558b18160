/*
 * Joins the rules of all `handlers*.ts` modules below `sandbox/`, except tests.
 */
import { joinRules, type RuleFile } from './rules';

const files = import.meta.glob<RuleFile>(['../**/handlers*.ts', '!../**/*.test.ts'], { eager: true });

export const rules = joinRules(files);
