/*
 * Holds a left and a right pack, each in a low and a high version, of which one version is visible
 * at a time. UpdateView makes that choice and can run again after a purchase.
 */
#pragma once

#include "offers/pack/PackPopup.h"

class Animator;
class SeasonActivityPurchaseItem;

// Sells a season's two packs, in their cheaper or dearer version. It closes when both are bought.
class SeasonActivityDoublePackPopup final : public PackPopup
{
public:
    static constexpr const char* Prefab =
        "Assets/Duviriz/Act_Season/map/Prefab/Season_VelkoFair/DoublePackPopup.prefab";
    static Task<> SetStage();
    static PopupDataConfig* SampleRow() { return RowNamed("Season_VelkoFairDoublePack"); }

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnAnimationIn() override;
    void OnShowed() override;

private:
    const char* PageName() const override { return "SeasonActivityDoublePackPopup"; }
    void OnDataAssigned() override;
    void OnBought(const ShopDataConfig&) override;
    void UpdateView();
    static Task<> ShowLastGoods();

    Ref<Animator> _animator;
    Ref<Node> _leftLowPack, _leftHighPack, _rightLowPack, _rightHighPack, _particleNode, _avatarNode, _avatarNode1;
    // Each cell lies inside the pack node of the same side and version, m_leftLow under
    // _leftLowPack for one, so hiding the pack node hides its cell as well.
    Ref<SeasonActivityPurchaseItem> m_leftLow, m_leftHigh, m_rightLow, m_rightHigh;
};
