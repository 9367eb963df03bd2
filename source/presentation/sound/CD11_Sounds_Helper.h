#pragma once

#include "engine/tables/Table.h"
#include "framework/core/ZQSingleton.h"
#include "presentation/sound/CD11_Sounds.h"

#include <memory>
#include <unordered_map>

// The sound table, cached by sound id. Of two rows with one id, the first wins.
class CD11_Sounds_Helper final : public ZQSingleton<CD11_Sounds_Helper>
{
public:
    void CacheData(std::shared_ptr<const TableAsset<CD11_Sounds>> asset); // null empties the cache
    const CD11_Sounds* GetSounds(Enum_CD11_Sounds_gt gt) const;           // null without a row

private:
    std::shared_ptr<const TableAsset<CD11_Sounds>> m_table;
    std::unordered_map<Enum_CD11_Sounds_gt, const CD11_Sounds*> m_Cached_CD11_Sounds;
};
