#pragma once

#include "config/CD2_1_Guide.h"
#include "engine/tables/Table.h"
#include "framework/core/ZQSingleton.h"

#include <memory>
#include <unordered_map>

// Finds a step of the lessons by its number.
class CD2_1_Guide_Helper final : public ZQSingleton<CD2_1_Guide_Helper>
{
public:
    void CacheData(std::shared_ptr<const TableAsset<CD2_1_Guide>> asset); // none: there are no lessons
    const CD2_1_Guide* GetCD10_GuideById(int gt) const;                   // none when it has no row

private:
    std::shared_ptr<const TableAsset<CD2_1_Guide>> m_table;
    std::unordered_map<int, const CD2_1_Guide*> m_Cached_CD10_Guide;
};
