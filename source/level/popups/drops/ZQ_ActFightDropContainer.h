#pragma once

#include "engine/scene/ComponentClass.h"
#include "level/popups/drops/ZQ_ActFightDrop.h"
#include "ui/binding/ZQUIObject.h"

class Animator;

// The column of at most two drops that slides in beside the popups of a blue level. A popup's template
// has it as a child of its root:
//
//     <use name="activities" template="Assets/Duviriz/RidurovOzaze/UI/Drops/activities.prefab"/>
class ZQ_ActFightDropContainer final : public Component, public ZQUIObject
{
public:
    // While a level runs, whether that one is blue. Before, what the start popup has set for the level it shows.
    static bool IsBlueLevel();
    static void SetBlueLevel(bool isBlue);

    // Count the level for the win streaks, before a popup shows them: when a win is paid, and when the level is lost.
    static void CountWin();
    static void CountLoss();

    // Chooses the drops, and leaves the column hidden.
    void OnInit(ZQ_ActFightDropEntryType entryType);
    // Loads the chosen drops and slides them in, once after each build. A drop that fails is logged and left out.
    void OnShow();

    void Bind(Binder& b) override;

private:
    using Rows = std::vector<PopupDataConfig*>;

    void Clear();
    Task<> ShowDrops(Rows rows);
    Task<ZQ_ActFightDrop*> Place(PopupDataConfig& row, int position);

    ZQ_ActFightDropEntryType m_EntryType = ZQ_ActFightDropEntryType::PopLevel;
    Rows m_ActList; // chosen, and not shown yet
    Ref<Node> m_Container;
    Ref<Animator> m_ActAnimator;
    Task<> m_showing;
};
