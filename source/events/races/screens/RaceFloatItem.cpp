/*
 * Keeps a race's icon on the map in step with the race. The subclass's CurrentLook decides which
 * time text shows and whether there is a rank, and UpdateItemView applies that on each config
 * update and each tap. The static methods search the current scene for icons, so a page can
 * refresh them without holding one.
 */
#include "events/races/screens/RaceFloatItem.h"

#include "engine/animation/Animator.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Text.h"
#include "ui/binding/Binder.h"

void RaceFloatItem::Bind(Binder& b)
{
    RemotePackFloatItem::Bind(b);
    b.Node("bg/phase", _phaseNode);
    b.Node("bg/phase/Text", _phaseText);
    b.Node("time_bg/finishText", _finishText);
    b.Node("time_bg/startText", _startText);
    b.Node("little_icon/number", _collectCount);
    b.Animation("", Collects);
}

void RaceFloatItem::UpdateItem(PopupDataConfig& config)
{
    RemotePackFloatItem::UpdateItem(config);
    UpdateItemView();
}

void RaceFloatItem::UpdateItemView()
{
    const Look look = CurrentLook();
    _phaseNode->SetActive(look.hasRank);
    if (look.hasRank) _phaseText->SetText(std::to_string(m_race.GetCurrentUserRanking()));
    _finishText->SetActive(look.time == Time::Over);
    _startText->SetActive(look.time == Time::NotJoined);
    m_itemCountDownText->GetNode().SetActive(look.time == Time::Left);
    UpdateRedDot();
}

void RaceFloatItem::UpdateRedDot() const { ShowRedDot(NeedsRedDot()); }

void RaceFloatItem::ClearRedDot(RaceManager& race)
{
    race.ClearRedDot();
    for (const auto* icon : Scene::Current().FindAll<RaceFloatItem>()) icon->UpdateRedDot();
}

void RaceFloatItem::ShowRank(const RaceManager& race, int rank)
{
    // Races are compared by address, so the icons of other races keep their numbers.
    for (const auto* icon : Scene::Current().FindAll<RaceFloatItem>())
        if (&icon->m_race == &race) icon->_phaseText->SetText(std::to_string(rank));
}

void RaceFloatItem::OnItemClicked()
{
    UpdateItemView();
    OpenRace();
}

Task<> RaceFloatItem::CheckCollectionAnimation()
{
    const int count = m_race.GetActivityCollectCount();
    if (count < 1) co_return;
    // Cleared before the animation is awaited, so a call in the meantime finds 0 and doesn't show
    // the same points again.
    m_race.SetActivityCollectCount(0);
    // An icon that hides its count still plays the animation, with an empty text.
    _collectCount->SetText(ShowsCollectedCount() ? "+" + std::to_string(count) : "");
    m_animator->SetTrigger(ANI_ID_COLLECT_SHOW);
    co_await m_animator->Ended(Collects);
}
