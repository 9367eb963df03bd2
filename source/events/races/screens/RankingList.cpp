#include "events/races/screens/RankingList.h"

#include "engine/animation/Tween.h"
#include "engine/time/Clock.h"
#include "engine/ui/Text.h"

REGISTER_COMPONENT(RankingList);

namespace
{
constexpr float LiftSeconds = 0.3f, LiftedScale = 1.1f;

void Pulse(Node& node)
{
    constexpr float Seconds = 0.1f;
    Tween(node)
        .Then(ScaleTo(node, 0.98f), 1.5f * Seconds)
        .Then(ScaleTo(node, 1.02f), Seconds)
        .Then(ScaleTo(node, 1), Seconds);
}
} // namespace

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
    m_gap = GapForWholeRows();
    Node& content = *m_scrollView->Content();
    content.SetSize({content.Size().x, static_cast<float>(count) * Step() + m_gap});
    for (int i = 0; i < count; i++)
    {
        Node& node = m_template->Copy(&content);
        node.SetActive(true);
        node.SetAt(SlotOf(i + 1));
        auto& item = *node.Get<RankingUserItem>();
        item.SetRace(race, onGift);
        item.UpdateView(rows[static_cast<std::size_t>(i)]);
        item.SetRank(i + 1);
        _userItems.emplace_back(&item);
        if (item.IsPlayer()) m_player = &item;
    }
    m_player->GetNode().SetLastSibling();
    const int last = m_player->Rank(), rank = race.GetCurrentUserRanking();
    const float toLowerEdge = -SlotOf(last).y + m_template->Size().y / 2 + m_gap - ViewHeight();
    ScrollTo(isFirstLook ? 0 : last == rank ? toLowerEdge : OffsetFor(last));
    AdjustPlayerItemPosition();
    m_scrollView->onValueChanged = [this](Vec2) { AdjustPlayerItemPosition(); };
}

// At either end of the list, no row is cut at an edge of the view, whatever its height.
float RankingList::GapForWholeRows() const
{
    constexpr float Least = 5;
    const float height = m_template->Size().y;
    const float rows = std::max(1.0f, std::floor((ViewHeight() - Least) / (height + Least)));
    return std::max(Least, (ViewHeight() - rows * height) / (rows + 1));
}

float RankingList::OffsetFor(int rank) const { return -SlotOf(rank).y - ViewHeight() / 2; }

float RankingList::Clamped(float offset) const
{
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
    Node& row = m_player->GetNode();
    if (row.Parent() != m_scrollView->Content()) row.SetParent(m_scrollView->Content());
    row.SetAt(SlotOf(m_player->Rank()));
}

void RankingList::AdjustPlayerItemPosition()
{
    if (m_isClimbing || !m_player) return;
    PutPlayerBack();
    const float half = m_template->Size().y / 2, depth = -SlotOf(m_player->Rank()).y - Offset(); // of the row's middle
    const float first = half + m_gap; // it covers a whole row
    const float seen = std::clamp(depth, first, std::max(first, ViewHeight() - first));
    if (seen == depth) return;
    Node& row = m_player->GetNode();
    row.SetParent(&m_scrollView->GetNode());
    row.SetAt({0, -seen});
}

// ---- the climb

Task<> RankingList::ShowRankChange()
{
    const auto player = m_race ? m_race->GetPlayerRankData() : std::nullopt;
    if (!player || !m_player) co_return;
    const int from = m_race->GetLastUserRank(), to = player->Rank;
    m_player->UpdateView(*player);
    m_race->UpdateLastUserRank(to);
    if (from != to)
    {
        m_isClimbing = true;
        m_player->SetRank(from);
        co_await Climb(from, to);
        m_isClimbing = false;
    }
    AdjustPlayerItemPosition();
}

// Between two neighbouring places at either end of the board the row only slides. On a longer way it is lifted out, and the
// list passes below it.
Task<> RankingList::Climb(int from, int to)
{
    constexpr int Top = 3, Bottom = 47;
    constexpr float SlideSeconds = 0.5f, SecondsPerRank = 0.05f, LongestSeconds = 1;
    const bool isShort = std::max(from, to) <= Top || std::min(from, to) >= Bottom;
    Node& row = m_player->GetNode();
    Node& content = *m_scrollView->Content();
    PutPlayerBack();
    if (isShort)
        ScrollTo(OffsetFor(to));
    else
    {
        row.SetParent(&m_scrollView->GetNode(), Node::Keep::WorldPlace);
        Tween(row).Then(SlideTo(row, {0, -ViewHeight() / 2}), LiftSeconds, Ease::InOutQuart);
    }
    Tween(row).Then(ScaleTo(row, LiftedScale), LiftSeconds, Ease::InOutQuart);
    co_await Seconds(LiftSeconds);

    if (isShort)
    {
        m_player->SetRank(to);
        Tween(row).Then(SlideTo(row, SlotOf(to)), SlideSeconds, Ease::InOutQuart);
        co_await MoveOthers(from, to, SlideSeconds);
    }
    else
    {
        const float seconds =
            std::clamp(SecondsPerRank * static_cast<float>(std::abs(to - from)), SlideSeconds, LongestSeconds);
        Tween(content).Then(SlideTo(content, {content.At().x, Clamped(OffsetFor(to))}), seconds, Ease::InOutQuart);
        MoveOthers(from, to, SlideSeconds);
        co_await CountRank(from, to, seconds);
        row.SetParent(&content, Node::Keep::WorldPlace);
        Tween(row).Then(SlideTo(row, SlotOf(to)), LiftSeconds, Ease::InOutQuart);
        co_await Seconds(LiftSeconds);
    }
    Pulse(row);
}

// The others make room: each moves by one place, and takes the rank that it has there.
Task<> RankingList::MoveOthers(int from, int to, float seconds)
{
    const int step = from < to ? -1 : 1;
    for (RankingUserItem* item : _userItems)
    {
        if (!item || item == m_player) continue;
        const int slot =
            static_cast<int>(std::lround((-item->GetNode().At().y - m_template->Size().y / 2 - m_gap) / Step())) + 1;
        if (slot < std::min(from, to) || slot > std::max(from, to)) continue;
        Node& node = item->GetNode();
        Tween(node).Then(SlideTo(node, SlotOf(slot + step)), seconds, Ease::InOutQuart);
        item->SetRank(slot + step);
    }
    co_await Seconds(seconds);
}

Task<> RankingList::CountRank(int from, int to, float seconds)
{
    for (float time = 0; time < seconds; time += Clock::Delta())
    {
        const float way = Eased(Ease::InOutQuart, time / seconds);
        m_player->SetRank(
            static_cast<int>(std::lround(static_cast<float>(from) + static_cast<float>(to - from) * way)));
        co_await NextFrame();
    }
    m_player->SetRank(to);
}
