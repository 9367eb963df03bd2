/*
 * Indexes the tutorial rows by gt. The index points into the table, so m_table holds on to it for
 * as long as the index is used.
 */
#include "config/CD2_1_Guide_Helper.h"

void CD2_1_Guide_Helper::CacheData(std::shared_ptr<const TableAsset<CD2_1_Guide>> asset)
{
    m_Cached_CD10_Guide.clear();
    m_table = std::move(asset);
    if (!m_table) return;
    for (const CD2_1_Guide& row : m_table->data) m_Cached_CD10_Guide.try_emplace(row.gt, &row);
}

const CD2_1_Guide* CD2_1_Guide_Helper::GetCD10_GuideById(Enum_CD2_1_Guide_gt gt) const
{
    const auto found = m_Cached_CD10_Guide.find(gt);
    return found == m_Cached_CD10_Guide.end() ? nullptr : found->second;
}
