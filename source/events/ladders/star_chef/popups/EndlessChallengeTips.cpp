/*
 * Registers the show's two tips dialogs, which their header defines completely.
 */
#include "events/ladders/star_chef/popups/EndlessChallengeTips.h"

REGISTER_DIALOG(EndlessChallengeActivityTips);
REGISTER_DIALOG(EndlessChallengeRankingTips);
