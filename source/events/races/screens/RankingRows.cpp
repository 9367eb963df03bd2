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
        auto* row = node->GetBelow<RankingUserItem>();
        row->SetRace(race, onGift);
        row->UpdateView(data);
        m_rows.push_back(row);
        if (!data.IsPlayer) continue;
        row->SetRank(static_cast<int>(m_rows.size())); // the others have their new ranks already
        _playerItem = row;
    }
    if (_playerItem) _playerItem->GetNode().Parent()->SetLastSibling();
}

// The opponents have gone on as well, and may have overtaken each other.
Task<> RankingRows::ShowRankChange()
{
    if (!_playerItem) co_return;
    std::vector<RankingUserItem*> ranked;
    for (const ZQLocRankDataAI& data : m_race->GetRankData())
    {
        const auto row = std::ranges::find(m_rows, data.Id, &RankingUserItem::UserId);
        if (row == m_rows.end()) continue;
        const int shown = (*row)->Rank();
        (*row)->UpdateView(data);
        (*row)->SetRank(shown);
        ranked.push_back(*row);
    }
    if (ranked.size() != m_rows.size()) co_return;
    if (ranked != m_rows) co_await MoveTo(std::move(ranked));
    m_race->UpdateLastUserRank(_playerItem->Rank());
}

// The player's row is lifted out, and all slide to their places. They belong to them from then on, as a window that changes its shape
// moves the places.
Task<> RankingRows::MoveTo(std::vector<RankingUserItem*> ranked)
{
    constexpr float PlayerSeconds = 0.3f, OthersSeconds = 0.5f;
    std::vector<Node*> places;
    for (const RankingUserItem* row : m_rows) places.push_back(row->GetNode().Parent());
    Node& player = _playerItem->GetNode();
    const Vec2 scale = player.Scale();
    const int from = _playerItem->Rank();
    co_await Lift(player);

    m_rows = std::move(ranked);
    for (std::size_t i = 0; i < m_rows.size(); i++)
    {
        const bool isPlayer = m_rows[i] == _playerItem;
        Node& row = m_rows[i]->GetNode();
        row.SetParent(places[i], Node::Keep::WorldPlace);
        if (isPlayer) places[i]->SetLastSibling();
        Tween(row).Then(SlideTo(row, {}), isPlayer ? PlayerSeconds : OthersSeconds, Ease::InOutQuart);
        if (!isPlayer) m_rows[i]->SetRank(static_cast<int>(i) + 1);
    }
    Bounce(player, scale);
    const auto place = std::ranges::find(m_rows, _playerItem.Get()) - m_rows.begin();
    co_await CountRank(from, static_cast<int>(place) + 1, OthersSeconds);
}
