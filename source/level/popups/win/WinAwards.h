/*
 * Builds the award rows of a popup under one parent node and remembers them. Both ways of adding
 * return the new row by reference, so that the caller can set more of its fields before its icon
 * is loaded.
 */
#pragma once

#include "level/popups/win/ZQ_Popup_Win_Award.h"

#include <vector>

// The award rows of one win popup, in the order in which they were added.
class WinAwards
{
public:
    WinAwards(const Node& awardPrafab, Node& awardContent) : m_prefab(awardPrafab), m_content(awardContent) {}

    template <std::derived_from<ZQ_Popup_Win_Award> Row>
    Row& Add(int number)
    {
        Row& row = ZQ_UIAward::Create<Row>(m_prefab, m_content);
        row.OnSetNumber(number);
        rows.emplace_back(&row);
        return row;
    }
    ZQ_Popup_Win_Comm& Add(std::string icon, int number)
    {
        auto& row = Add<ZQ_Popup_Win_Comm>(number);
        row.rewardIcon = std::move(icon);
        return row;
    }

    using Rows = std::vector<Ref<ZQ_Popup_Win_Award>>;
    Rows rows;

private:
    // Both nodes are held by reference and must outlive this object.
    const Node& m_prefab;
    Node& m_content;
};
