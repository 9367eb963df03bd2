#include "events/ladders/star_chef/popups/EndlessChallengeTips.h"

REGISTER_DIALOG(EndlessChallengeActivityTips);
REGISTER_DIALOG(EndlessChallengeRankingTips);

Task<> EndlessChallengeActivityTips::ShowTips(std::function<void()> dismissAction)
{
    co_await ZQUIDialogManager::ShowDialog<EndlessChallengeActivityTips>({std::move(dismissAction)});
}

Task<> EndlessChallengeRankingTips::ShowTips(std::function<void()> dismissAction)
{
    co_await ZQUIDialogManager::ShowDialog<EndlessChallengeRankingTips>({std::move(dismissAction)});
}
