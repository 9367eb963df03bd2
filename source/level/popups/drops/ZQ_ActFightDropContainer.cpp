/*
 * Fills and shows the column of event drops beside a level popup, and keeps the win streaks of
 * those events. OnInit picks and sorts the schedule rows for its entry type, and OnShow then loads
 * their templates one by one and slides the column in. Drops and streaks are for blue levels only.
 * OnInit has to come before OnShow, which uses up the list.
 */
#include "level/popups/drops/ZQ_ActFightDropContainer.h"

#include "engine/base/Format.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Guarded.h"
#include "framework/core/Singletons.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/drops/DropHooks.h"
#include "player/PlayerHooks.h"
#include "popups/schedule/PopupManager.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(ZQ_ActFightDropContainer);

namespace
{
using Entry = ZQ_ActFightDropEntryType;

constexpr int MaxDrops = 2;
constexpr float DropHeight = 200, EmptyColumnY = 565, HiddenY = 600;

// Holds the colour for the time when no run exists yet, as in the start popup.
struct StartPopupLevel
{
    bool isBlue = false;
};

template <class Member>
const Member* MemberFor(const PlugList<Member>& list, const PopupDataConfig& row)
{
    for (const Member& member : list.Members())
        if (member.rowId == row.id) return &member;
    return nullptr;
}

bool TakeForStart(const PopupDataConfig& row)
{
    const DropHooks::Condition* condition = MemberFor(DropHooks::startConditions, row);
    // A row without a condition of its own needs only the schedule's consent.
    return row.ShowPopup_level() && (!condition || condition->isAvailable());
}

bool TakeForWin(const PopupDataConfig& row)
{
    const bool isStreak = MemberFor(DropHooks::winStreaks, row);
    // A streak's drop follows the same test as CountWin, so it shows for the wins that count.
    return isStreak ? row.IsActiveWin(PlayerHooks::latestLevel()) : row.ShowDialogWin();
}

bool TakeForLoss(const PopupDataConfig& row) { return row.ShowDialogLose(); }

struct Host
{
    float x;
    bool (*take)(const PopupDataConfig&); // whether the row's drop shows
};
// Indexed by the value of ZQ_ActFightDropEntryType, so the order here must stay PopLevel, Win,
// Lose.
constexpr Host Hosts[] = {{-210, TakeForStart}, {-260, TakeForWin}, {-220, TakeForLoss}}; // by entry type
} // namespace

bool ZQ_ActFightDropContainer::IsBlueLevel()
{
    // A running level knows its own colour; without one, the last SetBlueLevel decides.
    return TheLevel().FightData() ? TheLevel().IsBlueLevel() : Singletons::The<StartPopupLevel>().isBlue;
}

void ZQ_ActFightDropContainer::SetBlueLevel(bool isBlue) { Singletons::The<StartPopupLevel>().isBlue = isBlue; }

void ZQ_ActFightDropContainer::CountWin()
{
    if (!IsBlueLevel()) return;
    const LevelPlace latest = PlayerHooks::latestLevel();
    for (const PopupDataConfig* row : PopupManager::Instance().GetFightAvailablePopConfig())
        if (const DropHooks::WinStreak* streak = MemberFor(DropHooks::winStreaks, *row))
            if (row->IsActiveWin(latest)) Guarded(streak->countWin);
}

// Runs in two passes: all available streaks read their counts before any count is cleared. The
// second pass covers every registered streak, even one whose row isn't available.
void ZQ_ActFightDropContainer::CountLoss()
{
    const Rows rows = IsBlueLevel() ? PopupManager::Instance().GetFightAvailablePopConfig() : Rows();
    // With no available row, or on a level that isn't blue, the counts stay as they are.
    if (rows.empty()) return;
    for (const PopupDataConfig* row : rows)
        if (const DropHooks::WinStreak* streak = MemberFor(DropHooks::winStreaks, *row)) Guarded(streak->rememberLoss);
    for (const DropHooks::WinStreak& streak : DropHooks::winStreaks.Members()) Guarded(streak.clearCount);
}

PLUG_IN(WinStreaksOfDrops) { LevelHooks::levelLost.Add("WinStreaks", ZQ_ActFightDropContainer::CountLoss); }

void ZQ_ActFightDropContainer::Bind(Binder& b)
{
    b.Node("act", m_Container);
    b.Node("act", m_ActAnimator);
    b.Animation("act", "activity_in");
}

void ZQ_ActFightDropContainer::OnInit(Entry entryType)
{
    m_EntryType = entryType;
    // Cleared before the check for rows, so a column without drops stays hidden and keeps nothing
    // from an earlier popup.
    Clear();
    const Rows rows = IsBlueLevel() ? PopupManager::Instance().GetFightAvailablePopConfig() : Rows();
    if (rows.empty()) return;

    const Host& host = Hosts[static_cast<int>(entryType)];
    GetNode().SetAt({host.x, HiddenY});
    for (PopupDataConfig* row : rows)
        Guarded([&] {
            if (host.take(*row)) m_ActList.push_back(row);
        });
    // Rows with the same DropOrder keep their order from the schedule.
    std::ranges::stable_sort(m_ActList, {}, &PopupDataConfig::DropOrder);
}

void ZQ_ActFightDropContainer::Clear()
{
    // Binds first, because m_Container is needed below.
    BindNode(*this, GetNode());
    // Ends a show that may still be loading, or it would go on adding drops to the emptied column.
    m_showing.End();
    m_ActList.clear();
    GetNode().SetActive(false);
    // Goes through a copy of the children, since destroying one may change the list. The "tap"
    // node belongs to the column and stays.
    for (Node* child : std::vector(m_Container->Children()))
        if (child->Name() != "tap") child->Destroy();
}

void ZQ_ActFightDropContainer::OnShow()
{
    // Moves the list into the coroutine, so a second OnShow does nothing until OnInit has filled
    // it again.
    if (!m_ActList.empty()) m_showing = ShowDrops(std::exchange(m_ActList, {}));
}

Task<> ZQ_ActFightDropContainer::ShowDrops(Rows rows)
{
    // The awaits below give a drop time to disappear, so it is held by Ref and checked again
    // before its OnShow.
    std::vector<Ref<ZQ_ActFightDrop>> drops;
    for (PopupDataConfig* row : rows)
    {
        // Counts the drops that were really placed, so a row whose template fails doesn't use up
        // one of the two places.
        if (drops.size() == MaxDrops) break;
        if (ZQ_ActFightDrop* drop = co_await Place(*row, static_cast<int>(drops.size()))) drops.emplace_back(drop);
    }
    if (drops.empty()) co_return;

    // More drops pull the column further from its empty position: one gives 565 - 200 = 365, two
    // give 165.
    GetNode().SetAt({GetNode().At().x, EmptyColumnY - DropHeight * static_cast<float>(drops.size())});
    GetNode().SetActive(true);
    co_await ZQAnimatorExt::PlayAsync(*m_ActAnimator, "activity_in");
    for (ZQ_ActFightDrop* drop : drops)
        if (drop) Guarded([drop] { drop->OnShow(); });
}

// Returns null for a row that can't be shown, and then leaves no node behind. The drop is filled
// while the column is still inactive, so the player doesn't see it half done.
Task<ZQ_ActFightDrop*> ZQ_ActFightDropContainer::Place(PopupDataConfig& row, int position)
{
    const std::string address = "Assets/Duviriz/" + row.DropTemplate() + ".prefab";
    // A template name of fewer than two characters counts as none, and a missing asset is skipped
    // before loading.
    if (row.DropTemplate().size() < 2 || !ZQAsyncLoader::IsAddressableResourceExists(address)) co_return nullptr;
    const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(address);
    if (!prefab) co_return nullptr;

    const Ref<Node> node = &prefab->Instantiate(m_Container);
    // The first drop sits at 0 and the second at 200, within the container.
    node->SetLocalPosition({0, DropHeight * static_cast<float>(position), 0});
    if (const Ref<ZQ_ActFightDrop> drop = node->Get<ZQ_ActFightDrop>())
    {
        drop->SetActConfig(row, m_EntryType);
        // OnInit may take several frames, so the drop has to have succeeded and still exist.
        if (co_await Guarded(drop->OnInit()) && drop) co_return drop;
    }
    else
        ZQDebug::LogError(Format("吊牌资源不存在,ID:{0}", row.id));
    if (node) node->Destroy(); // the next drop takes its place
    co_return nullptr;
}
