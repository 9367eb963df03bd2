/*
 * Pages through the permanent packs that are available, and decides when this popup comes by
 * itself. The policy asks the data manager for packs and compares the levels started now with
 * those at the last display, which OnShow records. UpdateView builds one page for each pack whose
 * template loads, and runs again after a purchase while packs remain. The clock is moved along
 * with the pages in each update.
 */
#include "offers/permanent_packs/PermanentPack.h"

#include "engine/assets/Assets.h"
#include "offers/pack/LastDisplay.h"
#include "offers/permanent_packs/PermanentPackDataManager.h"
#include "player/UserGameCountManager.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"
#include "ui/lists/ZQScrollPageView.h"

REGISTER_DIALOG(PermanentPack);

namespace
{
const PermanentPackDataManager& Packs() { return PermanentPackDataManager::Instance(); }
int StartedLevels(const PopupDataConfig& row)
{
    return UserGameCountManager::Instance().GetUserEnterFightCount(row.availableLevel);
}
} // namespace

class ZQPermanentPackPopupPolicy final : public ZQPopupPolicyBase
{
public:
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override { registry.Register("PermanentPack", this); }
    bool CanShowPopup(Row& row) const override
    {
        // The difference must be greater than this: after a display at 10 started levels, 13 is
        // too early and 14 will do.
        constexpr int LevelsBetween = 3;
        return !Packs().GetAvailableConfigs().empty() &&
               StartedLevels(row) - LastDisplay<PermanentPack>::Levels() > LevelsBetween;
    }
    bool CanShowFloat(Row&) const override { return !Packs().GetAvailableConfigs().empty(); }
    std::optional<std::string> GetFloatResourcePath(Row&) const override
    {
        const std::string name = Packs().GetFloateResourceName();
        // Without a name the path is empty too, instead of a bare folder.
        return name.empty() ? "" : "Assets/Duviriz/UI_Float/Prefab/items/" + name;
    }
    Task<OpenedPopup> CreatePopup(Row&, std::string resourcePath, bool) const override
    {
        return OpenDialog<PermanentPack>(std::move(resourcePath));
    }
};
PLUG_IN(PermanentPack) { AddPopupPolicy<ZQPermanentPackPopupPolicy>(); }

void PermanentPack::Bind(Binder& b)
{
    PackPopup::Bind(b);
    b.Node("Bg/ScrollView", m_PageView);
    // The base binds this node as optional; here it must exist, since OnUpdateDialog moves it
    // without a test.
    b.Node("Bg/timeLimited", m_clock);
}

void PermanentPack::OnShow()
{
    PackPopup::OnShow();
    // Recorded when the popup is shown, not when the policy is asked, so a check alone does not
    // restart the wait.
    if (Config()) LastDisplay<PermanentPack>::Levels() = StartedLevels(*Config());
}

// A finger can pull the pages up and down, too. The clock goes with them, or it would lie over the goods.
void PermanentPack::OnUpdateDialog(float) { m_clock->SetAt(m_clockAt + Vec2{0, m_PageView->ContentView()->At().y}); }

void PermanentPack::OnDataAssigned()
{
    PackPopup::OnDataAssigned();
    // The place at rest. OnUpdateDialog adds the pages' offset to this and not to the clock's
    // present place, or the offsets would pile up.
    m_clockAt = m_clock->At();
    UpdateView();
    m_PageView->SetDragEnable(Packs().GetAvailableConfigs().size() > 1);
}

void PermanentPack::UpdateView()
{
    Node& pages = *m_PageView->ContentView();
    // The old pages go first, since this also runs after a purchase.
    pages.DestroyChildren();
    const auto packs = Packs().GetAvailableConfigs();
    for (const PermanentPackConfig* pack : packs)
    {
        const std::string address = "Assets/Duviriz/UI_Pub/Prefab/PermanentPack/" + pack->resourceName + ".prefab";
        const std::shared_ptr<const Template> page = Assets::LoadTemplate(address);
        if (!page) continue;
        // An id that gives no product is passed on as null, and its page then looks sold.
        Sell(page->Instantiate(&pages).GetOrAdd<PackOffer>(),
             ShopDataManager::Instance().GetProductByProductID(pack->ref_product_id));
    }
    m_PageView->UpdateLayout();
    m_PageView->MoveToPageIndex(static_cast<int>(packs.size()) - 1); // glides past all that there is
}

void PermanentPack::OnBought(const ShopDataConfig&)
{
    // With nothing left to sell the popup closes for the goods. Otherwise it builds its pages anew
    // once the goods have been shown.
    if (Packs().GetAvailableConfigs().empty()) return CloseForGoods();
    ShowGoods({this, &PermanentPack::UpdateView});
}
