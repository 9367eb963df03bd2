/*
 * Shows one notice from a fixed table and acts on the answer. The id in data picks the row twice:
 * in OnStart for the text and in OnConfirm for what follows. EventMessageIsDirty goes up before
 * the dialog loads and comes down in OnRemoved, or in ShowNotice if no dialog appears. The
 * authentication button leads on to the form instead.
 */
#include "asleep/age/AuthenticationNocticePopup.h"

#include "asleep/age/AuthenticationManager.h"
#include "asleep/age/AuthenticationPopup.h"

REGISTER_DIALOG(AuthenticationNocticePopup);

namespace
{
constexpr int AboveOtherDialogs = 1000;

// What happens on "OK".
enum class Then { GoOn, Quit };
// The id is searched for, so the order of the rows doesn't matter, but a repeated id would hide
// the later row.
struct NoticeText
{
    int id;
    Then then;
    std::string_view text; // {0} is the age band
};

#define ABOUT_MINORS "<b>【健康系统】</b>根据国家新闻出版署《关于防止未成年人沉迷网络游戏的通知》的相关要求，"
#define ALLOWED_TIMES "仅可在周五、周六、周日和法定节假日每日20时至21时登录游戏,请合理安排游戏时间，劳逸结合"

// The texts are the authorities', so they exist in Chinese only.
constexpr NoticeText Notices[] = {
    {1, Then::Quit, ABOUT_MINORS "您是{0}的未成年人," ALLOWED_TIMES "，点击“确定”即可退出游戏。"},
    {2, Then::Quit, ""},
    {3, Then::Quit, ""},
    {4, Then::Quit,
     "现在是游客体验模式！您在15日内累计试玩游戏时间已经超过1个小时。请尽快进行实名认证。点击“关闭”即可退出游戏。"},
    {5, Then::GoOn,
     "<b>【健康系统】</b>根据国家新闻出版署《关于防止未成年人沉迷网络游戏的通知》的相关要求,"
     "您是16周岁以上未满18周岁的未成年人，每月充值金额累计不得超过400元人民币，单次充值金额不得超过100元人民币，"
     "点击确定即可返回游戏。"},
    {6, Then::GoOn,
     "<b>【健康系统】</b>根据国家新闻出版署《关于防止未成年人沉迷网络游戏的通知》的相关要求,"
     "您是8周岁以上未满16周岁的未成年人，每月充值金额累计不得超过200元人民币，单次充值金额不得超过50元人民币，"
     "点击确定即可返回游戏。"},
    {7, Then::Quit, "现在是游客体验模式！该模式下无法为您提供充值服务。请尽快进行实名认证。"},
    {8, Then::GoOn,
     "该账号已被纳入防沉迷系统。您是未满8周岁的未成年用户。该游戏将不为您提供游戏付费服务。" ALLOWED_TIMES
     "。请知晓，谢谢！"},
    {9, Then::GoOn,
     "该账号已被纳入防沉迷系统。您是8周岁以上未满16周岁的未成年用户。您的单次充值金额不得超过50元人民币，"
     "每月充值金额累计不得超过200元人民币。" ALLOWED_TIMES "。请知晓，谢谢！"},
    {10, Then::GoOn,
     "该账号已被纳入防沉迷系统。您是16周岁以上未满18周岁的未成年用户。您的单次充值金额不得超过100元人民币，"
     "每月充值金额累计不得超过400元人民币。" ALLOWED_TIMES "。请知晓，谢谢！"},
    {11, Then::GoOn,
     ABOUT_MINORS "您是{0}的未成年人，您可玩游戏时间还剩余5分钟，游戏时间结束后无法登陆游戏。"
                  "请合理安排游戏时间，劳逸结合，点击“确定”即可返回游戏。"},
    {12, Then::Quit,
     "<b>亲爱的主厨：</b>根据国家最新法规规定，所有游戏用户均需进行实名认证，且未成年人将受到防沉迷功能限制。"
     "未实名认证的用户不能体验任何游戏内容，请尽快完成实名。您的实名信息将会提交至国家信息中心进行认证，"
     "我们将严格保护您的个人信息安全。"}};

#undef ABOUT_MINORS
#undef ALLOWED_TIMES

// Null for an id that isn't in the table. Callers take that as an empty text and as no reason to
// quit.
const NoticeText* NoticeOf(int id)
{
    const auto found = std::ranges::find(Notices, id, &NoticeText::id);
    return found == std::end(Notices) ? nullptr : found;
}

// Null for adults and unverified players. TextOf then returns an empty text instead of a sentence
// without its age band.
const char* BandOf(AgeState age)
{
    switch (age)
    {
    case AgeState::Age16To18: return "16周岁-18周岁";
    case AgeState::Age8To16: return "8周岁-16周岁";
    case AgeState::Under8: return "未满8周岁";
    default: return nullptr;
    }
}
} // namespace

Task<> AuthenticationNocticePopup::ShowNotice(int id)
{
    AuthenticationManager::Instance().EventMessageIsDirty = true; // already while it loads
    const auto notice = co_await ZQUIDialogManager::ShowDialog<AuthenticationNocticePopup>(
        {id}, ZQUIDialogManager::WhenBusy::WaitForTurn);
    // Without a dialog there is no OnRemoved to lower the flag, and the manager would go on
    // ignoring messages.
    if (notice)
        notice->SetDialogOrder(AboveOtherDialogs);
    else
        AuthenticationManager::Instance().EventMessageIsDirty = false;
}

// Notices that name an age band are for minors.
std::string AuthenticationNocticePopup::TextOf(int id)
{
    const NoticeText* notice = NoticeOf(id);
    if (!notice) return "";
    // Notice 12 has no {0} and is returned as it stands. Notice 1 has one, so for Age8To16 it gets
    // "8周岁-16周岁" put in.
    if (notice->text.find("{0}") == std::string_view::npos) return std::string(notice->text);
    const char* band = BandOf(ZQAgeSDK::Instance().GetUserState());
    return band ? Format(notice->text, band) : "";
}

void AuthenticationNocticePopup::Bind(Binder& b)
{
    b.Node("Bg/content_text", m_content);
    b.Node("Bg/btn/authentication", m_authentication);
    b.Node("Bg/btn/btn_confirm", m_btnConfirm);
    b.Button("Bg/btn/authentication/btn_authentication", this, &AuthenticationNocticePopup::OnAuthentication);
    b.Button("Bg/btn/authentication/btn_confirm_auth", this, &AuthenticationNocticePopup::OnConfirm);
    b.Button("Bg/btn/btn_confirm", this, &AuthenticationNocticePopup::OnConfirm);
    b.CloseButton("Bg/btn_close", this);
}

void AuthenticationNocticePopup::OnStart()
{
    // Raised again because another popup, removed while this one waited for its turn, may have
    // lowered the flag since ShowNotice.
    AuthenticationManager::Instance().EventMessageIsDirty = true;
    const bool isVerified = AuthenticationManager::IsValidate();
    // Exactly one of the two groups is visible. Each has a confirm button and both lead to
    // OnConfirm, so the notice has the same consequence whether or not the player is verified.
    m_authentication->SetActive(!isVerified);
    m_btnConfirm->SetActive(isVerified);
    m_content->SetText(TextOf(data.id));
}

void AuthenticationNocticePopup::OnConfirm()
{
    const NoticeText* notice = NoticeOf(data.id);
    // Notice 1 ends the game, notice 5 just closes, and so does an id that isn't in the table.
    if (notice && notice->then == Then::Quit) AuthenticationManager::QuitGame();
    OnClose();
}

void AuthenticationNocticePopup::OnAuthentication()
{
    // The form is opened from the callback of OnClose, so that it follows this notice instead of
    // being requested while the notice is still up.
    OnClose([] { AuthenticationPopup::ShowAuthentication(); });
}

// However it was closed, the next message counts again: a minor must not play on.
void AuthenticationNocticePopup::OnRemoved()
{
    AuthenticationManager::Instance().EventMessageIsDirty = false;
    ZQ47UIDialog::OnRemoved();
}
