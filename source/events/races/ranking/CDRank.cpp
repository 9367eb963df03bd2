/*
 * Finds the range of scores at which an opponent with a given final rank aims. The text t1 is
 * parsed at the first question, and the ranges then stay in the row, in members that a const
 * method may fill.
 */
#include "events/races/ranking/CDRank.h"

#include "engine/base/Format.h"
#include "engine/base/ReadWhole.h"

#include <algorithm>

namespace
{
// Unlike SplitList, it also returns an empty part at the end, which makes the text a wrong one.
std::vector<std::string_view> Split(std::string_view text, char separator)
{
    std::vector<std::string_view> parts;
    // The bound is included, so an empty text still yields one empty part. "1-3-90-100," yields an
    // empty second entry, which has one number instead of four and is refused.
    for (std::size_t from = 0; from <= text.size();)
    {
        const std::size_t to = std::min(text.find(separator, from), text.size());
        parts.push_back(text.substr(from, to - from));
        from = to + 1;
    }
    return parts;
}
} // namespace

void CDRank::ParseTargets() const
{
    // Set before the parsing, so a faulty text throws once, and later calls search the ranges that
    // were read before the fault.
    m_isParsed = true;
    for (const std::string_view entry : Split(t1, ','))
    {
        const std::vector<std::string_view> parts = Split(entry, '-');
        CDRankScore range;
        int* const numbers[] = {&range.RStart, &range.REnd, &range.SStart, &range.SEnd};
        if (parts.size() != std::size(numbers)) throw ZQLocRankException(Format("CDRank配置表t1配置错误，ID:{0}", id));
        for (std::size_t i = 0; i < parts.size(); i++)
            if (!ReadWhole(parts[i], *numbers[i]))
                throw ZQLocRankException(Format("CDRank配置表t1配置错误{0}，ID:{1}", i + 1, id));
        list.push_back(range);
    }
}

const CDRankScore* CDRank::GetTargetScore(int rank) const
{
    if (!m_isParsed) ParseTargets();
    const auto found = std::ranges::find_if(
        list, [=](const CDRankScore& range) { return range.RStart <= rank && rank <= range.REnd; });
    return found == list.end() ? nullptr : &*found;
}
