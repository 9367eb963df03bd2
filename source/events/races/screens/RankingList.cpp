/*
 * Lays out a row for each participant in the order last seen, then plays the player's way to the
 * new rank. Show has to come first, as it fills the items that the climb works on. The player's
 * row changes between two parents: the content, where SlotOf gives its place, and the scroll view
 * itself while it is pinned or travels. m_isClimbing keeps the pinning away from the row during a
 * climb.
 */
#include "events/races/screens/RankingList.h"

#include "engine/animation/Tween.h"
#include "engine/ui/Text.h"

REGISTER_COMPONENT(RankingList);

void RankingList::Bind(Binder& b)
{
    b.Node("", m_scrollView);
    b.Node("UserItem", m_template);
}

void RankingList::Show(RaceManager& race, const OnGift& onGift)
{
    m_race = &race;
    m_template->SetActive(false);
    const bool isFirstLook = race.GetLastUserRank() < 1;
    const std::vector<ZQLocRankDataAI> rows = race.RowsAsLastSeen();
    if (rows.empty()) return;
    const int count = static_cast<int>(rows.size());
    Node& content = *m_scrollView->Content();
    // Rows 100 high give a step of 110, so 50 of them need 50 * 110 + 10 = 5510.
    content.SetSize({content.Size().x, static_cast<float>(count) * Step() + Gap});
    for (int i = 0; i < count; i++)
    {
        Node& node = m_template->Copy(&content);
        node.SetActive(true);
        node.SetAt(SlotOf(i + 1));
        auto& item = *node.Get<RankingUserItem>();
        item.SetRace(race, onGift);
        item.UpdateView(rows[i]);
        _userItems.emplace_back(&item);
        if (!item.IsPlayer()) continue;
        item.SetRank(i + 1); // the others have their new ranks already
        _playerItem = &item;
    }
    _playerItem->GetNode().SetLastSibling();
    const int last = _playerItem->Rank(), rank = race.GetCurrentUserRanking();
    // At this offset the row's lower edge, with its gap, meets the lower edge of the view. It
    // serves a rank that hasn't changed; a climb starts with the old place in the middle.
    const float toLowerEdge = -SlotOf(last).y + m_template->Size().y / 2 + Gap - ViewHeight();
    ScrollTo(isFirstLook ? 0 : last == rank ? toLowerEdge : OffsetFor(last));
    AdjustPlayerItemPosition();
    m_scrollView->onValueChanged = [this](Vec2) { AdjustPlayerItemPosition(); };
}

float RankingList::OffsetFor(int rank) const { return -SlotOf(rank).y - ViewHeight() / 2; }

float RankingList::Clamped(float offset) const
{
    // On a list shorter than the view the inner max keeps the upper bound at 0, as std::clamp
    // needs bounds in order.
    return std::clamp(offset, 0.f, std::max(0.f, m_scrollView->Content()->Size().y - ViewHeight()));
}

void RankingList::ScrollTo(float offset)
{
    Node& content = *m_scrollView->Content();
    m_scrollView->StopMovement();
    content.SetAt({content.At().x, Clamped(offset)});
}

// ---- the pinned row

void RankingList::PutPlayerBack()
{
    Node& row = _playerItem->GetNode();
    if (row.Parent() != m_scrollView->Content()) row.SetParent(m_scrollView->Content());
    row.SetAt(SlotOf(_playerItem->Rank()));
}

void RankingList::AdjustPlayerItemPosition()
{
    if (m_isClimbing || !_playerItem) return;
    PutPlayerBack();
    const float half = m_template->Size().y / 2,
                depth = -SlotOf(_playerItem->Rank()).y - Offset(); // of the row's middle
    // In a view 500 high with rows of 100 the middle may lie from 50 to 450. Unscrolled, rank 10
    // lies at 1050 and is pinned at 450; scrolled by 800 it lies at 250 and stays in the list.
    const float seen = std::clamp(depth, half, std::max(half, ViewHeight() - half));
    if (seen == depth) return;
    Node& row = _playerItem->GetNode();
    row.SetParent(&m_scrollView->GetNode());
    row.SetAt({0, -seen});
}

// ---- the climb

Task<> RankingList::ShowRankChange()
{
    const auto player = m_race ? m_race->GetPlayerRankData() : std::nullopt;
    if (!player || !_playerItem) co_return;
    const int from = m_race->GetLastUserRank(), to = player->Rank;
    _playerItem->UpdateView(*player);
    // UpdateView has just set the new rank along with the score, so the old one is put back for
    // the climb to start from.
    _playerItem->SetRank(from);
    if (from != to)
    {
        m_isClimbing = true;
        co_await Climb(from, to);
        m_isClimbing = false;
        m_race->UpdateLastUserRank(to);
    }
    AdjustPlayerItemPosition();
}

// Between places at the same end of the board the row only slides. On a longer way it is lifted out, and the list passes
// below it.
Task<> RankingList::Climb(int from, int to)
{
    constexpr int Top = 3, Bottom = 47;
    // The row may be pinned, and both ways start from its place within the content.
    PutPlayerBack();
    return std::max(from, to) <= Top || std::min(from, to) >= Bottom ? Slide(from, to) : Travel(from, to);
}

Task<> RankingList::Slide(int from, int to)
{
    constexpr float SlideSeconds = 0.5f, OthersSeconds = 0.3f;
    Node& row = _playerItem->GetNode();
    const Vec2 scale = row.Scale();
    ScrollTo(OffsetFor(to));
    _playerItem->SetRank(to);
    co_await Lift(row);
    MoveOthers(from, to, OthersSeconds);
    Tween(row).Then(SlideTo(row, SlotOf(to)), SlideSeconds, Ease::InOutQuart);
    co_await Seconds(SlideSeconds);
    co_await Bounce(row, scale);
}

Task<> RankingList::Travel(int from, int to)
{
    constexpr float SecondsPerRank = 0.05f, ShortestSeconds = 0.5f, OthersSeconds = 0.5f;
    Node& row = _playerItem->GetNode();
    Node& content = *m_scrollView->Content();
    const Vec2 scale = row.Scale();
    row.SetParent(&m_scrollView->GetNode(), Node::Keep::WorldPlace);
    Tween(row).Then(SlideTo(row, {0, -ViewHeight() / 2}), LiftSeconds, Ease::InOutQuart);
    co_await Lift(row);

    // From 40 to 10 this takes 30 * 0.05 = 1.5 seconds; from 12 to 8 it would be 0.2, so the
    // shortest time holds.
    const float seconds = std::max(SecondsPerRank * static_cast<float>(std::abs(to - from)), ShortestSeconds);
    Tween(content).Then(SlideTo(content, {content.At().x, Clamped(OffsetFor(to))}), seconds, Ease::InOutQuart);
    MoveOthers(from, to, OthersSeconds);
    co_await CountRank(from, to, seconds);
    // Near the ends of the board the clamped scroll stops before the slot is in the middle, so the
    // row slides the rest of the way itself.
    row.SetParent(&content, Node::Keep::WorldPlace);
    Tween(row).Then(SlideTo(row, SlotOf(to)), LiftSeconds, Ease::InOutQuart);
    Bounce(row, scale);
    co_await Seconds(LiftSeconds);
}

// The others make room: each moves by one place, and takes the rank that it has there.
void RankingList::MoveOthers(int from, int to, float seconds)
{
    const int step = from < to ? -1 : 1;
    for (RankingUserItem* item : _userItems)
    {
        if (!item || item == _playerItem) continue;
        // SlotOf backwards, since the place can't be taken from the item's rank, which may be the
        // new one already. With rows of 100, y = -280 gives (280 - 50 - 10) / 110 + 1 = 3. On a
        // climb from 10 to 7 the rows in 7, 8 and 9 move to 8, 9 and 10.
        const int slot =
            static_cast<int>(std::lround((-item->GetNode().At().y - m_template->Size().y / 2 - Gap) / Step())) + 1;
        if (slot < std::min(from, to) || slot > std::max(from, to)) continue;
        Node& node = item->GetNode();
        Tween(node).Then(SlideTo(node, SlotOf(slot + step)), seconds, Ease::InOutQuart);
        item->SetRank(slot + step);
    }
}
