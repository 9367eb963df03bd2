/*
 * Adds up, frame by frame, the unscaled time in which the player finds nothing to tap.
 */
#include "Waiting.h"

#include "Finger.h"
#include "View.h"
#include "boot/StartVideo.h"
#include "engine/time/Clock.h"
#include "popups/currency/CurrencyBar.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "services/AdsManager.h"
#include "ui/loading/SceneLoading.h"
#include "ui/registry/Screens.h"

#include <algorithm>

static bool IsAnythingToTap()
{
    return !Screens::RootWith<SceneLoading>() && std::ranges::any_of(View::ShownNodes(), [](Node* node) {
        return Finger::IsTarget(*node) && !node->GetInParents<CurrencyBar>();
    });
}

void Waiting::AddFrame()
{
    // Leaves the current stretch as it is: an ad neither ends nor lengthens it.
    if (libmediation::AdsManager::Instance().isShowing() || Screens::RootWith<StartVideo>()) return;
    const bool isAccepted = !GlobalEventInterrupter::IsEventInterrupted() && IsAnythingToTap();
    const double seconds = Clock::UnscaledDelta();
    // Three blocked frames of 0.1 s, then a free one: current returns to 0, longest and total stay
    // at 0.3.
    m_current = isAccepted ? 0 : m_current + seconds;
    m_longest = std::max(m_longest, m_current);
    if (!isAccepted) m_total += seconds;
}
