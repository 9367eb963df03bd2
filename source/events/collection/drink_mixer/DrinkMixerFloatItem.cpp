/*
 * Decides when the icon's red dot shows and what a tap opens. The dot needs both waiting bottles
 * and a flag that is shared by all icons and not saved.
 */
#include "events/collection/drink_mixer/DrinkMixerFloatItem.h"

#include "engine/scene/Scene.h"
#include "events/collection/drink_mixer/game/DrinkMixerMainPage.h"
#include "framework/core/Singletons.h"

REGISTER_COMPONENT(DrinkMixerFloatItem);

namespace
{
struct DotState // of this run of the game
{
    bool NeedShowRedDot = true;
};
bool& NeedShowRedDot() { return Singletons::The<DotState>().NeedShowRedDot; }
} // namespace

void DrinkMixerFloatItem::UpdateItem(PopupDataConfig& config)
{
    FloatItem::UpdateItem(config);
    UpdateReddot();
}

void DrinkMixerFloatItem::UpdateReddot() const { ShowRedDot(NeedShowRedDot() && TheMixer().GetCurrentUserScore() > 0); }

void DrinkMixerFloatItem::PageOpens()
{
    const auto* icon = Scene::Current().Find<DrinkMixerFloatItem>();
    if (!icon) return;
    icon->UpdateReddot();
    // Without bottles the flag stays up, so the first ones can still bring the dot.
    if (TheMixer().GetCurrentUserScore() > 0) NeedShowRedDot() = false;
}

void DrinkMixerFloatItem::OnButtonClicked()
{
    // Once the introduction has been displayed, a tap goes straight to the game.
    if (TheMixer().IsMainPopupDisplayed())
        DrinkMixerMainPage::Show();
    else
        FloatItem::OnButtonClicked();
}
