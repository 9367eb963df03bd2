/*
 * Turns the three text columns of a card pack into lookup tables and keeps them in mutable
 * members. Each getter fills its table through ForEachEntry, which splits the text at commas and
 * underscores and hands over the entries with the expected number of parts. A table that is still
 * empty is parsed again on the next call.
 */
#include "events/collection/album/tables/AlbumPackConfig.h"

#include "engine/base/Format.h"
#include "engine/base/ReadWhole.h"
#include "engine/scene/FieldValue.h"
#include "framework/core/ZQDebug.h"

#include <stdexcept>

namespace
{
// Throws instead of returning 0, so that a broken number reaches the catch in ForEachEntry and
// isn't taken for a real value.
template <class Number>
Number Parse(std::string_view text)
{
    Number number{};
    if (!ReadWhole(text, number)) throw std::invalid_argument("no number: " + std::string(text));
    return number;
}

// Hands over the parts of each entry "a_b_…" that has that many. A number that doesn't parse ends it with one line in the log.
void ForEachEntry(const std::string& text, std::size_t partCount, std::string_view error, int rowId,
                  const std::function<void(const std::vector<std::string_view>&)>& add)
{
    try
    {
        // Entries with another number of parts are skipped without a log line. Those added before
        // a bad number stay: "4_1,x_1,5_1" yields only the four-star entry.
        for (const std::string_view entry : SplitList(text, ','))
            if (const auto parts = SplitList(entry, '_'); parts.size() == partCount) add(parts);
    }
    catch (const std::invalid_argument& problem)
    {
        ZQDebug::LogError(Format(error, rowId, text, problem.what()));
    }
}
} // namespace

const AlbumPackConfig::Guarantees& AlbumPackConfig::GuaranteeDict() const
{
    if (m_guaranteeDict.empty())
        ForEachEntry(guarantee, 2, "解析卡包保底配置失败 id:{0} guarantee:{1} error:{2}", id,
                     [this](const auto& parts) {
                         const int stars = Parse<int>(parts[0]), count = Parse<int>(parts[1]);
                         const auto same = std::ranges::find(m_guaranteeDict, stars, &Guarantees::value_type::first);
                         // Repeated stars add up in the place of the first: "4_1,5_1,4_2" becomes
                         // (4, 3), (5, 1).
                         if (same == m_guaranteeDict.end())
                             m_guaranteeDict.emplace_back(stars, count);
                         else
                             same->second += count;
                     });
    return m_guaranteeDict;
}

const AlbumPackConfig::Chances& AlbumPackConfig::GuaranteeGoldProbabilityDict() const
{
    if (m_guaranteeGoldProbabilityDict.empty())
        ForEachEntry(guaranteeGoldProbability, 2,
                     "解析卡包保底金卡概率配置失败 id:{0} guaranteeGoldProbability:{1} error:{2}", id,
                     [this](const auto& parts) {
                         // Here a later entry replaces an earlier one, so "5_0.2,5_0.5" leaves
                         // 0.5. The right side is evaluated first, and a bad chance therefore
                         // leaves no entry behind.
                         m_guaranteeGoldProbabilityDict[Parse<int>(parts[0])] = Parse<double>(parts[1]);
                     });
    return m_guaranteeGoldProbabilityDict;
}

const AlbumPackConfig::Chances& AlbumPackConfig::ProbabilityDict() const
{
    if (m_probabilityDict.empty())
        ForEachEntry(probability, 3, "解析卡包概率配置失败 id:{0} probability:{1} error:{2}", id,
                     [this](const auto& parts) {
                         const int golden = parts[0] == "g" ? GoldenKey : 0;
                         // Normal and golden cards share one map: "n_1_0.5" is stored under 1 and
                         // "g_5_0.2" under 105.
                         m_probabilityDict[Parse<int>(parts[1]) + golden] = Parse<double>(parts[2]);
                     });
    return m_probabilityDict;
}
