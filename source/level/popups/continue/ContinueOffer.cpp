/*
 * Runs an offer from its first display to its single answer. Using an item, paying, watching an ad
 * or giving up each store an action through Answer, which locks the buttons, and then close the
 * popup. OnDestory runs the stored action, or giveUp if there is none. OnUpdateUI derives the
 * visible buttons from the free use, the stock and whether the loss warning is up.
 */
#include "level/popups/continue/ContinueOffer.h"

#include "engine/ui/Layout.h"
#include "engine/ui/Text.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/leave/LeaveChecks.h"
#include "level/popups/revive/ZQ_FightLeftPanel.h"
#include "level/view/items/ZQ_FightRightItemGroup.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/currency/CurrencyHooks.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"

void ContinueOffer::Bind(Binder& b)
{
    b.Node("Bg/content", m_Content);
    b.Node("Bg/content/reason", m_reason);
    b.Node("Bg/content/icon", m_ItemIconObject);
    b.Node("Bg/content/icon/num", m_ItemNumberObject);
    b.Node("Bg/content/icon/num/num", m_ItemNumber);
    b.Node("Bg/content/icon/free", m_FreeUseIconObject);
    b.Node("Bg/confirm", m_ActConfirm);
    b.Node("Bg/confirm/bg", m_loss);
    b.Node("Bg/confirm/content_text", m_content_text);
    b.Node("Bg/LeftPanel", m_LeftPanel);
    b.Node("Bg/buttons/btn_use", m_btn_use);
    b.Node("Bg/buttons/btn_cost", m_btn_cost);
    b.Node("Bg/buttons/btn_cost/num", m_TextPrice);
    b.Node("Bg/buttons/btn_ad", m_ad);
    b.Button("Bg/buttons/btn_use", this, &ContinueOffer::OnBtn_btn_use);
    b.Button("Bg/buttons/btn_cost", this, &ContinueOffer::OnBtn_btn_use);
    b.Button("Bg/buttons/btn_ad", [this] { m_ad->Watch(); });
    b.Node("Bg/btn_close", m_btn_close);
    b.Button("Bg/btn_close", this, &ContinueOffer::OnBtn_Close);
    m_restart.Bind(b, "Bg/buttons/btn_ad_restart", "Bg/buttons/btn_replay");
}

void ContinueOffer::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsCloseAni = ZQUIDialogOptionsCloseAni::Default;
}

int ContinueOffer::CurrencyBarDisplayType() const { return static_cast<int>(CurrencyType::DIAMOND); }
int ContinueOffer::CurrencyBarAlignment() const { return static_cast<int>(Corner::MiddleRight); }

// ---- showing

void ContinueOffer::OnStart()
{
    // Read before anything is shown, because OnUpdateUI and the derived popups' OnStart rely on
    // it.
    m_FreeUse = ContinueHooks::isLessonDue(m_kind.lesson);
    m_reason->OnSetLanCfgId(m_kind.reasonText);
    m_content_text->OnSetLanCfgId(m_kind.questionText);
    m_ad->Init(m_kind.ad, {this, &ContinueOffer::OnAdWatched});
    m_LeftPanel->Init(*m_DialogContentObject, {m_kind.item, {this, &ContinueOffer::OnUseItemRetry}});
}

void ContinueOffer::OnShow()
{
    ZQ47UIDialog::OnShow();
    OnUpdateUI();
}

void ContinueOffer::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    // An answer can already be there when the popup has come in; then its buttons are locked, and
    // neither the lesson nor the side panel starts.
    if (m_answer)
        OnDisableButtons();
    else if (m_FreeUse)
        ContinueHooks::showLesson(m_kind.lesson, *this);
    else
        m_LeftPanel->Show();
}

void ContinueOffer::SetItemFreeUse()
{
    m_FreeUse = true;
    OnUpdateUI();
}

void ContinueOffer::OnUpdateUI()
{
    // After an answer, the buttons must stay as OnDisableButtons has left them.
    if (IsDestory() || m_answer) return;
    const int owned = m_kind.Owned();
    m_FreeUseIconObject->SetActive(m_FreeUse);
    m_ItemNumberObject->SetActive(!m_FreeUse);
    m_ItemNumber->SetText(std::to_string(owned));
    m_TextPrice->SetText(std::to_string(m_kind.GetPrice()));

    // A free use or an owned item shows btn_use, and otherwise btn_cost shows the price. Both lead
    // to OnBtn_btn_use, which decides again what to take.
    const bool needsDiamonds = !m_FreeUse && owned < 1;
    m_btn_use->SetActive(!needsDiamonds);
    m_btn_cost->SetActive(needsDiamonds);
    // A restart is offered only once the warning is up. It then replaces the ad for playing on, so
    // the two ads are never offered together.
    const bool offersRestart = m_ActConfirm->IsActiveSelf() && RestartOffer::AdTypeRestart();
    m_restart.Show(offersRestart);
    m_ad->Offer(!offersRestart && !m_FreeUse);
}

// ---- playing on

bool ContinueOffer::Answer(Action<> answer)
{
    // The first answer wins. Callers close the popup, or settle what was paid, according to the
    // result.
    if (IsDestory() || m_answer) return false;
    m_answer = std::move(answer);
    OnDisableButtons();
    return true;
}

void ContinueOffer::OnBtn_btn_use()
{
    // Nothing may be taken while an ad still owes its reward, or the player would pay twice for
    // one continue.
    if (IsDestory() || m_answer || IsAdOwed()) return;
    // A free use skips Pay, so neither the stock nor the condition count changes. Its -1 is still
    // a value, and only an empty optional means that the player can't pay.
    const std::optional<int> diamonds = m_FreeUse ? FreeOfCharge : m_kind.Pay();
    if (!diamonds) return CurrencyHooks::openShop();
    // The action is bound now but runs in OnDestory, so it carries its own copy of useItem and the
    // amount.
    Answer(std::bind_front(data.useItem, /*watchAd=*/false, *diamonds));
    OnClose();
}

void ContinueOffer::OnAdWatched()
{
    // The reward came after another answer or after the popup's end, so it can't continue the
    // level any more and is paid out through PayLate.
    if (!Answer(std::bind_front(data.useItem, /*watchAd=*/true, 0))) return LevelAd::PayLate(m_kind.ad);
    OnClose();
}

// The pack has brought the item. It is taken only afterwards, so it stays the player's if the game is killed meanwhile.
Task<> ContinueOffer::OnUseItemRetry(RewardReceipt pack)
{
    co_await CommonRewardDialog::ShowRewardAnimation(
        pack, {.RewardDialogOptionsShow = ZQUIDialogOptionsShow::Default}); // this popup stays behind it
    // The pack may have changed the stock that the level's prop bar shows.
    if (auto* propsBar = Scene::Current().Find<ZQ_FightRightItemGroup>()) propsBar->OnUpdateUI();
    // Takes the normal way, where Pay finds the new item and uses it up instead of diamonds. If
    // the popup has been answered meanwhile, nothing is taken.
    OnBtn_btn_use();
}

// ---- giving up

bool ContinueOffer::OnEscapePressed()
{
    // Escape acts as a tap on the close button, so it gets the same warning and the same delay.
    m_btn_close->SimTouched(); // which may be too soon
    return true;
}

// The first tap shows the loss and stops there, and the second gives up. If there is nothing to
// lose, the first tap goes straight on to giving up.
Task<> ContinueOffer::OnBtn_Close()
{
    constexpr float PulseSeconds = 0.31f; // of the warning, as in its template
    if (m_answer || IsAdOwed() || m_FlagConfirmAni) co_return;
    // The exchange sets the flag at once, so ShowLoss runs at most once per popup.
    if (!std::exchange(m_FlagConfirm, true))
    {
        m_FlagConfirmAni = true;
        const bool isWarned = co_await ShowLoss();
        if (isWarned)
        {
            m_btn_close->SetCosts(false); // it has been read: from here on, the pulse alone holds a tap back
            co_await NextFrame();         // a long one counts as no time to read
            co_await Seconds(PulseSeconds);
        }
        m_FlagConfirmAni = false;
        if (isWarned) co_return;
    }
    // Captures a copy of giveUp, not the dialog, because it runs while the dialog is being
    // destroyed.
    if (Answer([giveUp = data.giveUp] { giveUp(); })) OnClose();
}

// False when nothing would be lost.
Task<bool> ContinueOffer::ShowLoss()
{
    const LostItems items = LeaveChecks::OnCheckActConfirmItem(ZQ_FightResultState::Fail).items;
    if (items.empty()) co_return false;
    if (co_await m_loss->Show(items))
        m_loss->GetNode().Get<Image>()->SetColor({1, 1, 1, 0}); // a panel has its own ground
    m_Content->SetActive(false);
    m_ActConfirm->SetActive(true);
    // This must follow the activation of m_ActConfirm, from which OnUpdateUI learns that a restart
    // may be offered.
    OnUpdateUI();
    co_return true;
}

// The one place where the level gets its answer. A popup that is destroyed without any choice
// counts as giving up, so the level isn't left waiting.
void ContinueOffer::OnDestory()
{
    ZQ47UIDialog::OnDestory();
    (m_answer ? m_answer : data.giveUp)();
}
