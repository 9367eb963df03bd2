#include "offers/seven_day_pack/SevenDayPackItem.h"

#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/rewards/ZQRewardItem.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(SevenDayPackItem);

void SevenDayPackItem::Bind(Binder& b)
{
    b.Node("bg_today", m_currentDayBg);
    b.Node("mask", m_dayMask);
    b.Node("title", m_dayText);
    b.Node("goods", m_goods);
    b.Node("item", m_item);
    b.Button("btn", this, &SevenDayPackItem::OnItemClicked);
}

void SevenDayPackItem::Init(const SevenDayPackRewardData& day)
{
    using Pack = SevenDayPackDataManager;
    const bool isBought = Pack::IsPackPurchased(); // otherwise the marks are those of last year's pack
    const bool isClaimed = isBought && day.IsAwardObtained();
    m_data = &day;
    m_dayText->OnSetText(day.dayIndex);
    m_dayMask->SetActive(isClaimed);
    GetNode().Find("btn")->Get<ZQUIButton>()->SetEnabled(!day.propsDictionary.empty()); // diamonds need no explanation
    m_currentDayBg->SetActive(isBought && !isClaimed && day.dayIndex == Pack::GetCurrentRewardDayIndex());
    constexpr float IconSize = 60; // two fit side by side
    if (!m_goods->Children().empty()) return;
    for (const RewardObject& reward : ZQRewardHelper::BuildRewardList(day.Contents()))
    {
        Node& item = m_item->Copy(m_goods);
        item.SetActive(true);
        item.GetOrAdd<ZQRewardItem>().SetReward(reward, IconSize, IconSize);
    }
}

Task<> SevenDayPackItem::ShowCollection()
{
    std::vector<Task<>> flights;
    for (Node* item : m_goods->Children())
        if (auto* reward = item->Get<ZQRewardItem>())
            flights.push_back(reward->ShowCollectAnimation(/*aniNodeScale=*/1, ZQRewardItem::Cell::Stays));
    for (Task<>& flight : flights) co_await std::move(flight);
}

void SevenDayPackItem::OnItemClicked()
{
    ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerCenter, GetNode().Position().xy(),
                                       m_data->Contents());
}
