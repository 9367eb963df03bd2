/*
 * Tests the settings, privacy, avatar, icon and membership dialogs by pressing their buttons as a
 * player would and reading the nodes that are shown. A test first boots the game, on a chosen
 * channel if that matters, then opens a dialog and finds its parts by path through Shown, on which
 * Press and TextOf rely. The short runs after each step give dialogs time to open, close or
 * redraw. Pages that would open in a browser are caught from the log instead.
 */
#include "boot/StartTest.h"

#include "account/avatars/UIPopupAvatar.h"
#include "account/login/UIPopup_EraseData.h"
#include "account/privacy/ATTGuidePopup.h"
#include "account/privacy/ZQURL.h"
#include "account/privilege/ZQPrivilegePopup.h"
#include "account/settings/UIPopup_About.h"
#include "account/settings/UIPopup_ChooseIcon.h"
#include "account/settings/UIPopup_Setting.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "config/ZQGameConfigManager.h"
#include "engine/input/EventSystem.h"
#include "engine/system/Device.h"
#include "engine/system/Settings.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/BootHooks.h"
#include "platform/notifications/ZQLocalNotificationManager.h"
#include "player/ZQPrivilegeManager.h"
#include "player/profile/AvatarDataManager.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "services/Phone.h"
#include "ui/tips/MessageTips.h"

namespace
{
// What stories can't reach: other channels, sleeping dialogs, and what leaves the game.
class SettingsTest : public StartTest
{
protected:
    void BootOn(CHANNEL channel)
    {
        Launch();
        // The channel is set between the launch and the first frames, so that the boot already
        // runs with it.
        ZQGameConfigManager::Instance().SetChannel(channel);
        Run(1.5);
    }
    void BootWithoutConsent(CHANNEL channel = CHANNEL::ZQ_GOOGLEPLAY)
    {
        Launch();
        // Without the stored answer the boot asks for consent again, so the privacy dialog is open
        // when this returns.
        Settings::Delete(UIPopup_Privacy::KEY_USER_ACCEPT_PRIVACY);
        ZQGameConfigManager::Instance().SetChannel(channel);
        Run(1.5);
    }

    template <class Dialog>
    void Open()
    {
        Dialog::Show();
        Run(0.5);
    }
    // A shown node of the dialogs, by its path from their panel.
    static Node* Shown(const std::string& path)
    {
        // The same path may exist in several dialogs. A hidden match doesn't end the search, and
        // the first visible one is taken.
        for (const Node* dialog : ZQUIDialogManager::DialogParent()->Children())
            if (Node* node = dialog->Find("Bg/" + path); node && node->IsActive()) return node;
        return nullptr;
    }
    static std::string TextOf(const std::string& path)
    {
        return Shown(path) ? Shown(path)->Get<Text>()->GetText() : "";
    }
    // A failed ASSERT leaves only this helper, so the calling test goes on after a missing button.
    void Press(const std::string& path)
    {
        ASSERT_TRUE(Shown(path)) << path;
        Shown(path)->Get<ZQUIButton>()->SimTouched();
        Run(0.5);
    }
    std::string PageOpenedBy(const std::string& path)
    {
        std::string page;
        // Listens to the log while the button is pressed and keeps the address from the last line
        // that has one. The result is empty if no page was opened.
        const Log::Listener listener([&](LogLevel, std::string_view line) {
            if (const auto start = line.find("https://"); start != line.npos) page = line.substr(start);
        });
        Press(path);
        return page;
    }
};

TEST_F(SettingsTest, AdsStartOnlyOnceThePrivacyTermsAreAccepted)
{
    // Leaving by the back key closes the dialog without consent, so the game can be played but the
    // hook must not be told.
    const std::pair<std::string, bool> cases[] = {{"btn_confirm", true}, {"btn_exit", false}, {"back", false}};
    for (const auto& [answer, isAccepted] : cases)
    {
        SCOPED_TRACE(answer);
        int told = 0;
        Replace(BootHooks::onPrivacyAccepted, [&] { told++; });
        NewPhone();
        BootWithoutConsent();
        ASSERT_TRUE(Shown("btn_confirm"));
        answer == "back" ? ZQInputController::DispatchEscapePressedEvent() : Press(answer);
        EXPECT_EQ(Device::TakeQuitApp(), answer == "btn_exit");
        // The exit button only asks the system to quit, so its dialog is still there. The other
        // two answers close it.
        EXPECT_EQ(!Shown("btn_confirm"), answer != "btn_exit");
        FindPlayButton()->SimTouched();
        EXPECT_EQ(told, isAccepted);
        EXPECT_EQ(Settings::GetInt(UIPopup_Privacy::KEY_USER_ACCEPT_PRIVACY), isAccepted);
    }
}

// There is no browser here, so the text is shown for all of them.
TEST_F(SettingsTest, LinksOpenTheChannelsPagesOrElseTheGamesOwnText)
{
    // Gives the text id of the legal page that is open, or 0 if there is none.
    const auto ownText = [] {
        const Node* text = Shown("content/ScrollView/Viewport/Content/legal");
        return text ? text->Get<ZQUILangText>()->LanCfgId() : 0;
    };
    const std::string chinaLinks = "content/ScrollView/Viewport/Content/links/";
    BootWithoutConsent();
    EXPECT_FALSE(Shown(chinaLinks + "privacy"));
    EXPECT_EQ(PageOpenedBy("content/Terms"), "") << "the publisher has no site";
    EXPECT_EQ(ownText(), ZQURL::Terms.text);
    BootWithoutConsent(CHANNEL::ZQ_IOS_CN);
    EXPECT_TRUE(PageOpenedBy(chinaLinks + "kids_potocol").ends_with(".example/privacy/cn/kids_user_protocol.html"));
    EXPECT_EQ(ownText(), ZQURL::Terms.text);
    Open<UIPopup_About>();
    PageOpenedBy("content/links/btn_privacy");
    EXPECT_EQ(ownText(), ZQURL::Privacy.text);
    EXPECT_FALSE(Shown("content/links/btn_kidsprivacy"));
}

TEST_F(SettingsTest, EachChannelHasItsOwnButtons)
{
    // The names of the visible buttons are joined in the order of the paths, each with a space
    // after it. The word typing comes last, if the name field can be edited, so the other rows end
    // in a space.
    const std::pair<CHANNEL, const char*> cases[] = {{CHANNEL::ZQ_GOOGLEPLAY, "btn btn_signin btn_achievement typing"},
                                                     {CHANNEL::ZQ_HARMONY, "btn_signin btn_achievement "},
                                                     {CHANNEL::ZQ_Android_CN, "btn "}};
    for (const auto& [channel, expected] : cases)
    {
        BootOn(channel);
        Open<UIPopup_Setting>();
        std::string shown;
        for (const char* path : {"btn", "setting/content/btn_signin", "setting/bottom/btn_achievement",
                                 "setting/bottom/btn_select_icon", "setting/switchs/btn_vibration"})
            if (const Node* node = Shown(path)) shown += node->Name() + " ";
        // Once the channel has given the player an id, the sign-in button must show, also where it
        // was hidden before.
        ZQEventDispatcher::DoEventAction(GameEvents::ChannelUserIdAssigned);
        EXPECT_TRUE(Shown("setting/content/btn_signin"));
        Open<UIPopupAvatar>();
        if (Shown("content/InputField")->Get<InputField>()->IsEnabled()) shown += "typing";
        EXPECT_EQ(shown, expected) << NameOf(channel);
    }
}

TEST_F(SettingsTest, NoRemindersComeAfterAllDataIsErased)
{
    const auto pending = [] { return Phone::LoadState<nlohmann::json>("reminders").at("pending").size(); };
    BootOn(CHANNEL::ZQ_IOS);
    ZQLocalNotificationManager::Instance().ScheduleNotifications();
    Run(0.5);
    // Makes sure that there are reminders to lose, or the zero at the end would prove nothing.
    EXPECT_GT(pending(), 0u);
    ZQUIDialogManager::ShowDialog<UIPopup_EraseData>(UIPopup_EraseData::Data{});
    Run(0.5);
    Shown("btn/input/text_input")->Get<InputField>()->SetText(UIPopup_EraseData::ConfirmationWord);
    Press("btn/btn_confirm");
    EXPECT_EQ(pending(), 0u);
}

TEST_F(SettingsTest, ANameThatIsBeingTypedAsAnotherPageOpensIsSaved)
{
    Boot();
    Open<UIPopupAvatar>();
    auto& field = *Shown("content/InputField")->Get<InputField>();
    // The field keeps the focus and its editing is never ended by hand, so opening the next page
    // has to save the name.
    EventSystem::Select(&field.GetNode());
    field.SetText("Mia");
    Open<UIPopup_Setting>();
    EXPECT_EQ(AvatarDataManager::Instance().GetUserName(), "Mia");
}

TEST_F(SettingsTest, RestoringPurchasesNeedsTheInternet)
{
    Boot();
    Open<UIPopup_Setting>();
    // The network is off just for the press, so that later steps aren't affected.
    Device::PretendNetwork(false);
    Press("setting/content/btn_purchase");
    Device::PretendNetwork(true);
    EXPECT_TRUE(CharacterMessageTips::CharacterMessageTipsShowing());
}

TEST_F(SettingsTest, TheTrackingGuideComesOnIOSEveryOtherDay)
{
    int completed = 0;
    const auto show = [&] {
        ATTGuidePopup::Show(ATTGuidePopup::NoAdPage, [&] { completed++; });
        Run(0.5);
    };
    // Before the channel is set to iOS, the guide doesn't open and reports completion at once.
    Boot();
    show();
    EXPECT_EQ(completed, 1);

    ZQGameConfigManager::Instance().SetChannel(CHANNEL::ZQ_IOS);
    show();
    // On iOS the guide waits for the player, so the count stays at 1 until the button is pressed.
    EXPECT_TRUE(Shown("ios_att_guide2") && !Shown("ios_att_guide1") && completed == 1);
    Press("btn/btn_OK");
    EXPECT_EQ(completed, 2);
    EXPECT_FALSE(ATTGuidePopup::NeedShowATTGuide());

    ZQKVDataBase& store = GUserData::Instance().GetDataBase();
    EXPECT_EQ(store.ReadString(ATTGuidePopup::KEY_LAST_OPEN_SETTING_PAGE_SOURCE), "ios_att_guide2");
    ATTGuidePopup::CheckLocalAttFlag();
    EXPECT_EQ(store.ReadString(ATTGuidePopup::KEY_LAST_OPEN_SETTING_PAGE_SOURCE), "");
    // Two days are 2 × 86,400 = 172,800 seconds. One second less is still too early, the full span
    // is enough.
    for (const int secondsAgo : {172'799, 172'800})
    {
        store.WriteLong(ATTGuidePopup::KEY_LAST_SHOW_ATTGUIDE_TIMESTAMP, ZQTimeSystem::GetTimeStamp() - secondsAgo);
        EXPECT_EQ(ATTGuidePopup::NeedShowATTGuide(), secondsAgo == 172'800);
    }
}

TEST_F(SettingsTest, AMemberCollectsTheDailyAwardOnce)
{
    Boot();
    GUserData& user = GUserData::Instance();
    const int candies = user.GetItemCount(GUserData::Item::Candy);
    Open<ZQPrivilegePopup>();
    Press("btn_confirm");
    EXPECT_EQ(TextOf("btn_confirm/txt"), "Find out more");

    // The open dialog doesn't learn of the membership by itself. The focus event, as after a
    // return from the store, makes it look again.
    Replace(ZQPrivilegeManager::isMember, [] { return true; });
    ZQEventDispatcher::DoEventAction(GameEvents::OnApplicationFocus, true);
    Run(0.1);
    EXPECT_EQ(TextOf("btn_confirm/txt"), "Collect");
    // The second tap finds the award collected and must not add another candy.
    for (int tap = 0; tap < 2; tap++) Press("btn_confirm"), Run(3);
    EXPECT_EQ(TextOf("btn_confirm/txt"), "Collected");
    EXPECT_EQ(user.GetItemCount(GUserData::Item::Candy), candies + 1);
    // Two taps take 2 × (0.5 + 3) = 7 seconds, so 893 is what remains of 900. The tolerance covers
    // the frames around them.
    EXPECT_NEAR(user.GetIthewTimeSeconds(), 893, 2);
    EXPECT_FALSE(GlobalEventInterrupter::IsEventInterrupted());
}

TEST_F(SettingsTest, OneAppIconIsMarkedAtATime)
{
    const std::string list = "content/ScrollView/Viewport/Content/";
    Boot();
    Open<UIPopup_ChooseIcon>();
    // Saving before anything was picked must do no harm.
    Press("btn_save");
    // Tapping the same icon twice must keep its mark and not switch it off.
    for (const char* icon : {"AppIconPizza", "AppIconSushi", "AppIconSushi"}) Press(list + icon);
    EXPECT_TRUE(Shown(list + "AppIconSushi/bg"));
    EXPECT_FALSE(Shown(list + "AppIconPizza/bg") || Shown(list + "AppIcon/bg"));
}
} // namespace
