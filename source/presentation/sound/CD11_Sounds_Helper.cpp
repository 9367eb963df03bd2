/*
 * Registers the sound table's row type and keeps an index from sound id to row. The index holds
 * pointers into the rows, so the table is kept alive beside it.
 */
#include "presentation/sound/CD11_Sounds_Helper.h"

#include "engine/base/Log.h"
#include "engine/base/PlugList.h"

PLUG_IN(Sounds) { RegisterTables<CD11_Sounds>(); }

namespace
{
std::string RowLabel(const CD11_Sounds& row)
{
    return std::to_string(row.id) + ",GT:" + std::to_string(static_cast<int>(row.gt));
}
} // namespace

void CD11_Sounds_Helper::CacheData(std::shared_ptr<const TableAsset<CD11_Sounds>> asset)
{
    // The index goes first, as its pointers lead into the table that is released next.
    m_Cached_CD11_Sounds.clear();
    m_table = std::move(asset);
    if (!m_table) return;
    for (const CD11_Sounds& row : m_table->data)
        if (const auto [kept, isNew] = m_Cached_CD11_Sounds.try_emplace(row.gt, &row); !isNew)
            Log::Error("音效资源ID重复！" + RowLabel(row) + " -> " + RowLabel(*kept->second));
}

const CD11_Sounds* CD11_Sounds_Helper::GetSounds(Enum_CD11_Sounds_gt gt) const
{
    const auto found = m_Cached_CD11_Sounds.find(gt);
    return found == m_Cached_CD11_Sounds.end() ? nullptr : found->second;
}
