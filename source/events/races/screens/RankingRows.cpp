#include "events/races/screens/RankingRows.h"

#include "engine/animation/Tween.h"

REGISTER_COMPONENT(RankingRows);

void RankingRows::Show(RaceManager& race, const OnGift& onGift)
{
    m_race = &race;
    for (const ZQLocRankDataAI& data : race.RowsAsLastSeen())
    {
        Node* node = GetNode().Child(std::to_string(m_rows.size() + 1));
        if (!node) break;
        auto* row = node->Get<RankingUserItem>();
        row->SetRace(race, onGift);
        row->UpdateView(data);
        m_rows.push_back(row);
        row->SetRank(static_cast<int>(m_rows.size()));
        if (data.IsPlayer) m_player = row;
    }
    if (m_player) m_player->GetNode().SetLastSibling();
}

// The opponents have gone on as well, and may have overtaken each other.
Task<> RankingRows::ShowRankChange()
{
    std::vector<RankingUserItem*> ranked;
    for (const ZQLocRankDataAI& data : m_race ? m_race->GetRankData() : std::vector<ZQLocRankDataAI>())
    {
        const auto row = std::ranges::find(m_rows, data.Id, &RankingUserItem::UserId);
        if (row == m_rows.end()) continue;
        const int shown = (*row)->Rank();
        (*row)->UpdateView(data);
        (*row)->SetRank(shown);
        ranked.push_back(*row);
        if (data.IsPlayer) m_race->UpdateLastUserRank(data.Rank);
    }
    if (ranked.size() == m_rows.size() && ranked != m_rows) co_await MoveTo(std::move(ranked));
}

// The player's row is lifted out, and all slide to their places.
Task<> RankingRows::MoveTo(std::vector<RankingUserItem*> ranked)
{
    constexpr float LiftSeconds = 0.3f, SlideSeconds = 0.5f, LiftedScale = 1.06f;
    std::vector<Vec2> slots;
    for (const RankingUserItem* row : m_rows) slots.push_back(row->GetNode().At());
    Node& player = m_player->GetNode();
    const Vec2 scale = player.Scale();
    Tween(player).Then(ScaleTo(player, scale * LiftedScale), LiftSeconds, Ease::InOutQuart);
    co_await Seconds(LiftSeconds);

    m_rows = std::move(ranked);
    for (std::size_t i = 0; i < m_rows.size(); i++)
    {
        Node& row = m_rows[i]->GetNode();
        Tween(row).Then(SlideTo(row, slots[i]), SlideSeconds, Ease::InOutQuart);
        m_rows[i]->SetRank(static_cast<int>(i) + 1);
    }
    co_await Seconds(SlideSeconds);
    Tween(player).Then(ScaleTo(player, scale), LiftSeconds);
}
