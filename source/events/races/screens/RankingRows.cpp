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

Task<> RankingRows::ShowRankChange()
{
    const auto player = m_race ? m_race->GetPlayerRankData() : std::nullopt;
    if (!player || !m_player) co_return;
    const int from = m_race->GetLastUserRank(), to = player->Rank;
    m_race->UpdateLastUserRank(to);
    m_player->UpdateView(*player);
    if (from != to && std::max(from, to) <= std::ssize(m_rows)) co_await Climb(from, to);
}

Task<> RankingRows::Climb(int from, int to)
{
    constexpr float LiftSeconds = 0.3f, SlideSeconds = 0.5f, LiftedScale = 1.06f;
    std::vector<Vec2> slots;
    for (const RankingUserItem* row : m_rows) slots.push_back(row->GetNode().At());
    m_player->SetRank(from);
    Node& player = m_player->GetNode();
    const Vec2 scale = player.Scale();
    Tween(player).Then(ScaleTo(player, scale * LiftedScale), LiftSeconds, Ease::InOutQuart);
    co_await Seconds(LiftSeconds);

    std::erase(m_rows, m_player);
    m_rows.insert(m_rows.begin() + to - 1, m_player);
    for (std::size_t i = 0; i < m_rows.size(); i++)
    {
        Node& row = m_rows[i]->GetNode();
        Tween(row).Then(SlideTo(row, slots[i]), SlideSeconds, Ease::InOutQuart);
        m_rows[i]->SetRank(static_cast<int>(i) + 1);
    }
    co_await Seconds(SlideSeconds);
    Tween(player).Then(ScaleTo(player, scale), LiftSeconds);
}
