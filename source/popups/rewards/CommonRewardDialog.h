#pragma once

#include "player/rewards/RewardReceipt.h"
#include "popups/rewards/RewardPanel.h"
#include "ui/dialogs/ZQ47UIDialog.h"

struct RewardDialogOptions
{
    std::string title, subTitle; // translated already; the title defaults to "Your reward"
    bool autoCollection = false; // the rewards fly without a tap
    int worldId = 0;             // that has got the coins; 0: the latest one
    ZQUIDialogOptionsShow RewardDialogOptionsShow = ZQUIDialogOptionsShow::HidePrevious;
};

// The dialog through which most rewards reach the player:
//
//     if (const auto receipt = BakeSale::Instance().Claim(row)) co_await CommonRewardDialog::ShowRewardAnimation(*receipt);
//
// Every request waits its turn and completes. It waits for taps, so don't hold an InputBlock across it.
class CommonRewardDialog : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = RewardPanel::Prefab;
    struct Data
    {
        RewardReceipt receipt;
        RewardDialogOptions options;
    } data;
    static Data Sample();

    // Only shows. Score alone isn't shown.
    static Task<> ShowRewardAnimation(RewardReceipt receipt, RewardDialogOptions options = {});

    // For a gift that needs no mark: these grant it before they return, and then show it. Score alone isn't granted, and
    // avatars alone aren't exchanged.
    static Task<> ShowReward(CommomRewardData reward, RewardDialogOptions options = {});
    static Task<> ShowPropsReward(const Props& props, RewardDialogOptions options = {});

    static void DelayAutoCollectReward(float delaySeconds); // presses Get for a player who doesn't
    static void CacheResource();                            // reads its templates ahead, so that it opens sooner

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnShow() override;
    void OnShowed() override;
    bool OnEscapePressed() override { return true; }

    // asleep
    static Task<> ShowCoinReward(int coin, RewardDialogOptions options = {}); // to the latest world
    static Task<> ShowDiamondReward(int diamond, RewardDialogOptions options = {});

private:
    Task<> Play();

    Ref<RewardPanel> m_panel;
    bool m_isSetUp = false, m_isRewardDisplayed = false; // it is shown again after another dialog has covered it
};
