// Registers the reward views with the gallery, and adds the driver's command `reward`.

#include "framework/driver/DriverLine.h"
#include "player/rewards/RewardClaim.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/rewards/RestoreRewardDialog.h"
#include "popups/rewards/RewardSamples.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/screen/UIMainCamera.h"

namespace
{
// A world position, from the middle of the screen.
Vec2 OnScreen(Vec2 offset) { return UIMainCamera::UICamera()->GetNode().Position().xy() + offset; }

// These complete at once: the driver goes on while the view is up.
Task<> StartDialog(RewardReceipt receipt)
{
    CommonRewardDialog::ShowRewardAnimation(std::move(receipt));
    co_return;
}

Task<> StartGiftBox(RewardReceipt receipt)
{
    // Starts off the middle and at 0.4 of its size, so that both the flight and the growth to full
    // size can be seen. Without autoCollection the view then waits for its button.
    const GiftBoxParam box{.worldPosition = OnScreen({4, -2}), .Scale = {0.4f, 0.4f}, .Sprite = Sprite::Load("gift4")};
    ZQGiftBoxRewardView::ShowRewardAnimation(box, std::move(receipt), {.title = GiftBoxOptions::YourReward()});
    co_return;
}

Task<> StartRestore(RewardReceipt receipt)
{
    constexpr int PurchasesRestored = 9100030;
    RestoreRewardDialog::ShowReward(std::move(receipt), ZQLanguageManager::Instance().GetLanString(PurchasesRestored),
                                    RewardPanel::Collection::Automatic);
    co_return;
}

Task<> StartTips(RewardReceipt receipt)
{
    // The bubble takes the bare bundle, not the receipt, since it only lists rewards and pays
    // nothing out. With the arrow on its lower edge it lies above the point.
    ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerCenter, OnScreen({0, -1}),
                                       receipt.Reward());
    co_return;
}

// One view, for both uses: the command finds it by its word, the gallery by its screen, and both
// bring it up through start.
struct RewardScreen
{
    std::string_view word; // in the command
    Task<> (*start)(RewardReceipt);
    ScreenClass screen;
};
// The words here have to match the ones listed in ClaimAndShow's error message. The box is hidden
// through the escape key because it waits for its button, which OnEscapePressed presses; the
// bubble has HideTips for that.
const RewardScreen RewardScreens[] = {
    {"dialog", StartDialog, {.name = "CommonRewardDialog.Twelve", .find = Screens::RootWith<RewardPanel>}},
    {"box",
     StartGiftBox,
     {.name = "ZQGiftBoxRewardView",
      .find = Screens::RootWith<ZQGiftBoxRewardView>,
      .hide = ZQInputController::DispatchEscapePressedEvent,
      .secondsToSettle = 3}},
    {"restore",
     StartRestore,
     {.name = "RestoreRewardDialog", .find = Screens::RootWith<RestoreRewardDialog>, .secondsToSettle = 1.5f}},
    {"tips",
     StartTips,
     {.name = "ZQCommonRewardTips",
      .find = Screens::RootWith<ZQCommonRewardTips>,
      .hide = ZQCommonRewardTips::HideTips,
      .secondsToSettle = 0.5f}},
};

// The words after the command: "dialog k1 25 1200" claims 25 diamonds and 1200 coins under the key
// k1 and shows them in the dialog. Props and avatars may be left out and are then parsed from an
// empty text.
void ClaimAndShow(DriverLine& line)
{
    const auto view = std::ranges::find(RewardScreens, line[0], &RewardScreen::word);
    // Checked before the claim, so that a mistyped view doesn't use up the key.
    if (view == std::end(RewardScreens)) throw DriverLine::Mistake("the views are dialog, box, restore and tips");
    const CommomRewardData reward{.diamond = line.Int(2),
                                  .coin = line.Int(3),
                                  .PropsDictionary = ZQPropHelper::ParsePropsDictionary(line.Has(4) ? line[4] : ""),
                                  .AvatarIds = ZQRewardHelper::ParseAvatarIds(line.Has(5) ? line[5] : "")};
    // The claim comes first and the view only shows its receipt. A key that was used before yields
    // none, so each try needs a new key.
    const auto receipt = RewardClaim::Claim(reward, RewardClaim::Once(line[1]));
    if (!receipt) DriverLine::Fail("it is claimed already");
    view->start(*receipt);
}
} // namespace

PLUG_IN(RewardScreens)
{
    for (const RewardScreen& view : RewardScreens)
    {
        // A copy, because the table is const and the stage and the show function are filled in
        // here.
        ScreenClass screen = view.screen;
        screen.stage = Screens::Map;
        // The reference stays valid after the loop, as it names an element of the static table. No
        // claim is made here, so the same sample can be shown again and again.
        screen.show = [&view] { return view.start(RewardReceipt::AlreadyGranted(RewardSamples::Twelve())); };
        Screens::Add(screen);
    }
    driverCommands.Add("reward", {"VIEW KEY DIAMONDS COINS [PROPS] [AVATARS]", ClaimAndShow});
}
