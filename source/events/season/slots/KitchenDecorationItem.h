#pragma once

#include "engine/animation/Animator.h"
#include "engine/base/Action.h"
#include "events/season/decoration/DecorationConfig.h"

class FixNode;
class KitchenCleanMaskItem;

// A place in a season that the player makes beautiful: a run-down carousel that is cleaned, and then furnished. It shows what
// DecorationManager has recorded, on the season's map and in the season's kitchen. Its node is named by the place's
// `decorateType`, and its child "fix_node" is the price tag of the task that is on offer.
class KitchenDecorationItem final : public Component
{
public:
    using FixEvent = Action<KitchenDecorationItem&, const DecorationConfig&>;

    int DecorationTypeID() const { return _decorationTypeID; } // 0 until Init has found it in the tables

    // Shows the recorded state. `onFixEvent` is called when the player has tapped a price tag that they can pay.
    Task<> Init(std::string activityName, FixEvent onFixEvent = {});

    void UpdateFixNode(const std::vector<const DecorationConfig*>& offered);
    void HideFixNode();
    Vec2 GetFixNodePosition() const;
    void OnDecorationFixEvent(const DecorationConfig& task);

    // The two transitions. They record the state, unless the payment has, and complete in any case.
    Task<> Clean();
    enum class Transition { AtOnce, Animated };
    Task<> ChangeDecoration(int decorationID, Transition how);

    Task<bool> ZoomToFit(); // glides the camera there; false when there is nothing to see
    void ShowCompleteStatus();
    void ShowDefaultStatus();

    // asleep
    const std::string& ActivityName() const { return _activityName; }
    int DecorationID() const { return _decorationID; } // the decoration shown; 0 is the bare place

private:
    static constexpr const char* ANI_ID_COMPLETE = "complete"; // whether it looks finished
    static constexpr const char* FixNodeName = "fix_node";

    std::string AddressOf(int asset) const;
    Task<> Show(int asset);
    void ClearDecorationItems();
    void UpdateComponents();
    Animator* FindAnimator();
    Task<> PlayTransition();
    Task<> PlayMask();

    std::string _activityName;
    int _decorationTypeID = 0, _decorationID = 0;
    FixEvent _onFixEvent;
    Ref<Node> m_displayed;
    Ref<Animator> _animator;
    Ref<KitchenCleanMaskItem> _cleanMaskItem;
    Ref<FixNode> _fixNode;
};
