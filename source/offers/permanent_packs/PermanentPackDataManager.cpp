/*
 * Holds the rows of the permanent pack table in the order of their ids, and picks the available
 * ones afresh at each call.
 */
#include "offers/permanent_packs/PermanentPackDataManager.h"

#include "config/AddressableAssetManager.h"

#include <algorithm>

void PermanentPackDataManager::Init()
{
    m_table = AddressableAssetManager::Instance().GetAssets<PermanentPackConfig>();
    if (!m_table) return;
    // These pointers lead into the table's own data, so m_table has to be kept as long as they are
    // used.
    for (const PermanentPackConfig& row : m_table->data) m_permanentPackConfigs.push_back(&row);
    std::ranges::sort(m_permanentPackConfigs, {}, &PermanentPackConfig::id);
}

PermanentPackDataManager::Rows PermanentPackDataManager::GetAvailableConfigs() const
{
    Rows rows = m_permanentPackConfigs;
    std::erase_if(rows, [](const PermanentPackConfig* row) { return !row->IsAvailable(); });
    return rows;
}

std::string PermanentPackDataManager::GetFloateResourceName() const
{
    const Rows rows = GetAvailableConfigs();
    // The rows keep their order, so this is the available one with the lowest id.
    return rows.empty() ? "" : rows.front()->floatResourceName;
}
