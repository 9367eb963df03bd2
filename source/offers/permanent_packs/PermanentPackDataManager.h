#pragma once

#include "engine/tables/Table.h"
#include "framework/core/SingleTon.h"
#include "shop/products/PermanentPackConfig.h"

// Packs that stay on offer, on their weekdays, until each is bought.
class PermanentPackDataManager final : public SingleTon<PermanentPackDataManager>
{
public:
    using Rows = std::vector<const PermanentPackConfig*>;

    Rows GetAvailableConfigs() const;
    std::string GetFloateResourceName() const; // the icon of the first one on offer; empty when there is none

    // asleep
    const Rows& GetPackDatas() const { return m_permanentPackConfigs; }                    // by id
    const PermanentPackConfig* GetPermanentPackConfig(const std::string& productID) const; // null when it is none

private:
    void Init() override;

    std::shared_ptr<TableAsset<PermanentPackConfig>> m_table;
    Rows m_permanentPackConfigs;
};
