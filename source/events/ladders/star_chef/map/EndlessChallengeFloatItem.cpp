/*
 * Draws the show's icon and decides where a tap leads. The texts follow the row's finished state,
 * while a tap also depends on where the player is and which popups they have seen.
 */
#include "events/ladders/star_chef/map/EndlessChallengeFloatItem.h"

#include "events/ladders/star_chef/EndlessChallengeDataManager.h"
#include "events/ladders/star_chef/map/EndlessChallengeMapScene.h"
#include "events/ladders/star_chef/popups/EndlessChallengeCompletePopup.h"
#include "events/ladders/star_chef/popups/EndlessChallengePopup.h"
#include "map/root/SceneSwitcher.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(EndlessChallengeFloatItem);

void EndlessChallengeFloatItem::Bind(Binder& b)
{
    RemotePackFloatItem::Bind(b);
    b.Node("bottom_bg/finishText", _finishText);
    b.Node("bottom_bg/start", _startText);
}

void EndlessChallengeFloatItem::UpdateItem(PopupDataConfig& config)
{
    RemotePackFloatItem::UpdateItem(config);
    _finishText->SetActive(config.IsActivityFinished());
    _startText->SetActive(!config.IsActivityFinished());
}

void EndlessChallengeFloatItem::OnItemClicked()
{
    // The order matters: on the show's own map a tap opens the next level, whatever the state of
    // the row. Elsewhere the unseen notice of the end comes before the map, and the map opens only
    // once the invitation has been seen.
    if (EndlessChallengeMapScene* here = EndlessChallengeMapScene::Find()) return here->OpenLevelPopup();
    if (Config()->IsActivityFinished() && !TheShow().IsFinishedPopupDisplayed())
        EndlessChallengeCompletePopup::Show();
    else if (TheShow().EndlessChallengePopupDisplayed())
        SceneSwitcher::LoadingEventScene("StarChefShow");
    else
        EndlessChallengePopup::Show();
}
