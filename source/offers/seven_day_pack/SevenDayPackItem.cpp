/*
 * Shows one day of the pack: its claimed mark, a button that explains its props, and the flight of
 * its contents. Init() has to come first, as the tap and the flight read the day it stores.
 */
#include "offers/seven_day_pack/SevenDayPackItem.h"

#include "popups/currency/flights/ZQIconAnimationHelper.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/sprites/ZQResourceLoader.h"

REGISTER_COMPONENT(SevenDayPackItem);

void SevenDayPackItem::Bind(Binder& b)
{
    b.Node("mask", m_dayMask);
    b.Node("btn", m_button);
    b.Button("btn", this, &SevenDayPackItem::OnItemClicked);
}

void SevenDayPackItem::Init(const SevenDayPackRewardData& day)
{
    // Only the address is kept, so the row must outlive the item; the manager's static rows do.
    m_data = &day;
    // Before the purchase, the marks are those of last year's pack.
    m_dayMask->SetActive(SevenDayPackDataManager::IsPackPurchased() && day.IsAwardObtained());
    m_button->SetEnabled(!day.propsDictionary.empty()); // diamonds need no explanation
}

Task<> SevenDayPackItem::ShowCollection()
{
    using namespace ZQIconAnimationHelper;
    const Vec2 from = GetNode().Position().xy();
    // The flights are started one after another without waiting, so diamonds and props fly
    // together.
    std::vector<Task<>> flights;
    flights.push_back(ShowDiamondFlyAnimation(from, IconsInABurst));
    for (const auto& [item, count] : m_data->propsDictionary)
    {
        const Sprite* icon = ZQResourceLoader::Instance().GetSpriteAsync(std::to_string(static_cast<int>(item)));
        flights.push_back(ShowPropsFlyAnimation(nullptr, icon, from, PropTarget::Pack));
    }
    // The caller goes on only once the last flight has landed, so the popup can't close under
    // them.
    co_await AllOf(std::move(flights));
}

void SevenDayPackItem::OnItemClicked()
{
    ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerLeft, GetNode().Position().xy(),
                                       m_data->Contents());
}
