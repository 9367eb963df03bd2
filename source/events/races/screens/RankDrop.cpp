/*
 * OnInit binds the nodes and runs the first update; each update then picks the text for the time,
 * shows or hides medal and rank, and hands a changed rank on to RaceFloatItem.
 */
#include "events/races/screens/RankDrop.h"

#include "engine/ui/Text.h"
#include "events/races/screens/RaceFloatItem.h"
#include "framework/time/ZQTimeSystem.h"
#include "popups/PopupBase.h"
#include "ui/language/ZQUILangText.h"

void RankDrop::Bind(Binder& b)
{
    b.Node("icon/medal", m_medal);
    b.Node("icon/txt", m_rank);
    b.Node("time/time_text", m_time);
    b.Button("bg",
             [this] {
                 if (m_EntryType == ZQ_ActFightDropEntryType::PopLevel) OpenRace();
             },
             {.scale = false});
}

Task<> RankDrop::OnInit()
{
    BindNodeAndEvent(*this, GetNode());
    co_await NextFrame();
    OnUpdate(0);
}

void RankDrop::OnUpdate(float)
{
    constexpr int JoinText = 9303307;
    const std::int64_t left = IsJoined() ? SecondsLeft() : 0;
    // 0 means no fixed text, so the time left is written instead. Before joining, `left` is 0 as
    // well, which is why the invitation is tested ahead of it.
    const int textId = !IsJoined() ? JoinText : left < 1 ? PopupBase::OverText : 0;
    if (m_time->LanCfgId() != textId) m_time->OnSetLanCfgId(textId);
    if (textId == 0) m_time->SetText(ZQTimeSystem::TimeSpanFormat(left));
    m_medal->SetActive(IsJoined());
    m_rank->GetNode().SetActive(IsJoined());
    if (!IsJoined()) return;
    const int rank = m_race.GetCurrentUserRanking();
    if (rank == std::exchange(m_shownRank, rank)) return;
    m_rank->SetText(std::to_string(rank));
    RaceFloatItem::ShowRank(m_race, rank);
}
