/*
 * Derives the badge `RDThreeWarAll` from those of four campaigns.
 */
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';

export default {
  RDThreeWarAll: anyOf('RDElementPlaneTab', 'RDXuZhouAll', 'RDYiLingWar', 'RDQiQinQiZong'),
} satisfies BadgeRules;
