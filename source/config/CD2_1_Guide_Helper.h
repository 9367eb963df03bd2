#pragma once

#include "config/CD2_1_Guide.h"
#include "engine/tables/Table.h"
#include "framework/core/ZQSingleton.h"

#include <memory>
#include <unordered_map>

// Looks up tutorial steps by id. Of duplicate rows the first one wins.
class CD2_1_Guide_Helper final : public ZQSingleton<CD2_1_Guide_Helper>
{
public:
    void CacheData(std::shared_ptr<const TableAsset<CD2_1_Guide>> asset); // null empties the cache
    const CD2_1_Guide* GetCD10_GuideById(Enum_CD2_1_Guide_gt gt) const;   // null when it has no row

private:
    std::shared_ptr<const TableAsset<CD2_1_Guide>> m_table;
    std::unordered_map<Enum_CD2_1_Guide_gt, const CD2_1_Guide*> m_Cached_CD10_Guide;
};
