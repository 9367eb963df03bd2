#pragma once

#include "player/rewards/RewardObject.h"
#include "player/rewards/RewardReceipt.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class RewardRows;

// Shows a gift that has been granted, and flies it to the currency bar on a tap or on the back key.
class GiftDialog : public ZQ47UIDialog
{
public:
    struct Data
    {
        std::vector<RewardObject> rewards;
    } data;

    void OnShow() override;
    bool OnEscapePressed() override;

protected:
    void BindGift(Binder& b, std::string_view claimButton);

private:
    Task<> OnClaimBtnClicked();

    Ref<RewardRows> m_content;
    Ref<ZQUIButton> m_btnGet;
    bool m_isClaimed = false;
};

// Welcomes a player back.
class RerunRewardDialog final : public GiftDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/ReturnReward.prefab";
    static Data Sample();
    // Claims the gift if it is due, and ends when it has been shown, or couldn't be.
    static Task<> Show();

    void Bind(Binder& b) override { BindGift(b, "Bg/btn_get"); }
};

// Thanks a player for updating.
class ZQNewVersionRewardDialog final : public GiftDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/popup_NewVersionReward.prefab";
    static Data Sample();
    // The same, and it ends only when the gift's card packs are opened.
    static Task<> Show();

    void Bind(Binder& b) override { BindGift(b, "Bg/btn_claim"); }
};
