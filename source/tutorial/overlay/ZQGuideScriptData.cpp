/*
 * Finds the chef's place for a lesson by searching the loaded rows in order, so the first row with
 * a key wins.
 */
#include "tutorial/overlay/ZQGuideScriptData.h"

#include <algorithm>

[[maybe_unused]] static const TableKind& placesOfTheChef = RegisterTable<ZQGuideScript_Data>("GuideData");

const ZQGuideScript_Data* ZQGuideScriptData::GetData(Enum_CD2_1_Guide_gt gtId) const
{
    if (!m_Data) return nullptr;
    const auto found = std::ranges::find(m_Data->data, gtId, &ZQGuideScript_Data::m_GuideGtId);
    return found == m_Data->data.end() ? nullptr : &*found;
}
