#pragma once

#include "config/Enum_CD2_1_Guide_gt.h"
#include "config/Rules.h"
#include "engine/tables/Table.h"

// Where the chef stands while a lesson is shown, in world units: a phone's screen is 14.4 wide and 7.2 high. Without a row
// she would stand in the middle, over what she explains.
struct ZQGuideScript_Data
{
    Enum_CD2_1_Guide_gt m_GuideGtId{};
    bool m_PosAbsolute = false; // the offset is from the middle of the screen, not from the first target
    float m_CharacterOffset_x = 0, m_CharacterOffset_y = 0;

    void Describe(Columns& has)
    {
        has.Key("gt", m_GuideGtId);
        has.Column("absolute", m_PosAbsolute);
        has.Column("x", m_CharacterOffset_x);
        has.Column("y", m_CharacterOffset_y);
    }
};

// The table of the chef's places.
class ZQGuideScriptData
{
public:
    static constexpr const char* Address = "Assets/Duviriz/CD/Assets/GuideData.asset";

    explicit ZQGuideScriptData(std::shared_ptr<const TableAsset<ZQGuideScript_Data>> table) : m_Data(std::move(table))
    {
    }
    const ZQGuideScript_Data* GetData(Enum_CD2_1_Guide_gt gtId) const;

private:
    std::shared_ptr<const TableAsset<ZQGuideScript_Data>> m_Data; // may be null
};
