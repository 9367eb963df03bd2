/*
 * Checks that a phase's gems can be placed, and keeps the flag that its reward has been taken. The
 * check draws trial boards with the same TreasureQuestBoard code that the game draws with, so both
 * follow one set of rules. The flag lives in the user's store under a key made from the phase id.
 */
#include "events/treasure/quest/TreasureQuestConfig.h"

#include "engine/scene/FieldValue.h"
#include "events/treasure/quest/TreasureQuestBoard.h"
#include "player/stores/GUserActivityData.h"

namespace
{
ZQKVDataBase& FlagStore() { return GUserActivityData::Instance().GetDataBase(); }

std::vector<std::string> NamesIn(std::string_view list)
{
    const std::vector<std::string_view> names = SplitList(list, ',');
    return {names.begin(), names.end()};
}

// Every draw has to succeed by far: a board that only some tries can fill would make the player wait, or fail one day.
// The rule's least and most are the phase and the size of its board.
bool DoGemsFit(std::string_view cell, const Rule& rule, const OtherTables& tables)
{
    // 1000 / 20 = 50 tries for each of the 200 draws, far fewer than the game allows itself.
    constexpr int Draws = 200, FewTries = TreasureQuestBoard::MaxTries / 20;
    const std::vector<std::string> names = NamesIn(cell);
    if (!std::ranges::all_of(names, [](const std::string& name) { return GemShape::Named(name); })) return false;
    // A list of zeros: only the number of rewards matters for the room they need, not their ids.
    const std::vector<int> rewards(tables.Count("TreasureQuestEmptyReward.phase_id", WriteNumber(rule.least)));
    Random::Generator random;
    // A fixed seed gives the same table the same verdict each time.
    random.Seed(1);
    for (int draw = 0; draw < Draws; draw++)
    {
        const auto board =
            TreasureQuestBoard::PlaceGemsRandomly(static_cast<int>(rule.most), names, rewards, FewTries, random);
        // A board that has room for the gems but not for every reward fails too.
        if (!board || board->PlacedEmptyRewards.size() < rewards.size()) return false;
    }
    return true;
}
} // namespace

// Takes copies of both numbers, so the row's id and boardSize have to be filled before this is
// called.
Rule TreasureQuestConfig::GemsThatFit(int phaseId, int boardSize)
{
    return {.expected = "gem shapes that fit the board beside the phase's small rewards, as 2x2_A,1x3",
            .holds = &DoGemsFit,
            .least = static_cast<double>(phaseId),
            .most = static_cast<double>(boardSize)};
}

std::vector<std::string> TreasureQuestConfig::GemShapeNames() const
{
    return HasBoard() ? NamesIn(gem_list) : std::vector<std::string>();
}

std::string TreasureQuestConfig::RewardKey(int phaseId) { return "KEY_TQ_REWARD_PREFIX_" + std::to_string(phaseId); }
bool TreasureQuestConfig::IsAwardObtained() const { return FlagStore().ReadBool(RewardKey(id)); }
void TreasureQuestConfig::SetAwardObtained() const { FlagStore().WriteBool(RewardKey(id), true); }
void TreasureQuestConfig::ResetAwardStatus() const { FlagStore().WriteBool(RewardKey(id), false); }
