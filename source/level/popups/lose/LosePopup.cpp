/*
 * Runs the popup after a loss, from the report of the result to a retry or the way out. OnStart
 * fills what stays the same, and OnShow refreshes what may change while another dialog lies above.
 * A retry goes through an ad and then Restart, directly or after an energy refill. m_WaitClose and
 * m_isRefilling tell OnDestory that a retry decides what happens to the level.
 */
#include "level/popups/lose/LosePopup.h"

#include "engine/time/Clock.h"
#include "level/popups/drops/ZQ_ActFightDropContainer.h"
#include "level/popups/leave/ZQ_ActFightConfirmCheck_Thew.h"
#include "level/popups/widgets/EnergyCheck.h"
#include "level/popups/widgets/ZQ_Com_LevelProp.h"
#include "level/popups/widgets/ZQ_Com_PopupBackground.h"
#include "level/view/root/ZQ_FightMono.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "shop/ads/ZQInterstitialAdsManager.h"
#include "ui/language/ZQUILangText.h"

namespace
{
constexpr int AdPatienceMs = 5000;

// The broken rule, or a word of comfort for a missed goal.
int ReasonText(const ZQ_FightManager& level)
{
    constexpr int SoClose = 9402810, NextTime = 9402811;
    constexpr float ClosePart = 0.8f;
    switch (level.LoseConditionType())
    {
    case Enum_CF2_1_lc::Trash: return 9301105;
    case Enum_CF2_1_lc::Angry: return 9301106;
    case Enum_CF2_1_lc::Burnt: return 9301107;
    default: break;
    }
    const ZQ_FightDataManager* run = level.FightData();
    // With a target of 20 the limit is 16, so 17 gives SoClose and 15 gives NextTime. Without run
    // data it is NextTime as well.
    return run && run->GetProgress().Reached >= ClosePart * run->GetProgress().Target ? SoClose : NextTime;
}
} // namespace

// Show calls this before it asks for the dialog, so the music stops and the result is sent even
// while the popup still waits for its turn.
void LosePopup::ReportLoss()
{
    ZQKitchenSoundsManager::StopMusic();
    QTRPro_SGameEvent::SendEvent_LevelResult(QTRPro_SGameEvent::LevelResult::Failed);
}

void LosePopup::Bind(Binder& b)
{
    b.Node("Bg/bg_image", m_PopupBackground);
    b.Node("Bg/title_bg", m_title_bg);
    b.Node("Bg/limits_bg", m_limits_bg);
    b.Node("Bg/LimitsGroup", m_levelProp);
    b.Node("Bg/reason", m_reason);
    b.Node("Bg/CharacterLeft/Icon", m_TipIcon);
    b.Node("activities", m_ActFightDropContainer);
    b.Button("Bg/btn_close", this, &LosePopup::OnBtn_Close, {.quick = true});
    // The comparisons rely on the order of Parts. A popup with only Result binds neither boosters
    // nor retry, so its template may lack those nodes.
    if (m_parts >= Parts::Boosters) m_loadout.Bind(b);
    if (m_parts < Parts::Retry) return;
    m_loadout.BindBuffs(b, "Bg/btn_retry/Item");
    b.Button("Bg/btn_retry/retry", this, &LosePopup::OnBtn_Retry);
}

void LosePopup::OnStart()
{
    // Read first, because the calls below, OnShow and the item tip all use it.
    m_level = LevelSetup::OfRun();
    m_PopupBackground->Init();
    m_PopupBackground->SetImage(m_title_bg, m_limits_bg, nullptr);
    m_PopupBackground->OnUpdateUI(m_level.row, m_level.Type());
    m_levelProp->Init();
    m_levelProp->OnUpdateUI(m_level.row);
    m_reason->OnSetLanCfgId(ReasonText(TheLevel()));
    if (m_parts >= Parts::Boosters) m_loadout.Init(BoosterChoice::BeforeLevel);
}

void LosePopup::OnShow()
{
    ZQ47UIDialog::OnShow();
    // When the popup comes back from under the energy dialog, its buttons must work again and
    // closing it must count as leaving again.
    m_isRefilling = m_WaitClose = false;
    m_TipIcon->SetActive(ZQ_ActFightConfirmCheck_Thew::IsAtStake()); // a refill forgives it
    if (m_parts >= Parts::Boosters) m_loadout.OnUpdateUI(m_level);
    if (!std::exchange(m_LoseSoundPlay, true)) ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::LevelFailed);
}

void LosePopup::OnShowed()
{
    const bool isFirst = IsFirstShow();
    ZQ47UIDialog::OnShowed();
    if (IsDestory()) return;
    m_ActFightDropContainer->OnInit(ZQ_ActFightDropEntryType::Lose);
    m_ActFightDropContainer->OnShow();
    // The tip belongs to the first showing and doesn't return after a refill dialog.
    if (isFirst && TheLevel().ShowItemTip()) ShowTip();
}

void LosePopup::ShowItemTip() const { LoseHooks::showItemTip(m_level.row, m_loadout.Boosters()); }

// ---- leaving

bool LosePopup::OnEscapePressed()
{
    OnBtn_Close();
    return true;
}

void LosePopup::OnBtn_Close()
{
    if (m_WaitClose) return;
    // After the patience has run out, the retry may still be waiting for its ad. Left alive, it
    // would restart the level that the player is leaving.
    m_retry.End();
    m_isRefilling = false; // the refill may have been only a toast, after which OnShow doesn't run
    ZQInterstitialAdsManager::Show();
    OnClose();
}

// However the popup goes, the player isn't left behind in a level that is over.
void LosePopup::OnDestory()
{
    ZQ47UIDialog::OnDestory();
    // Restart closes all dialogs, this one included. Without the two flags, that would end the
    // level as lost just when a retry is meant to go on.
    if (!m_WaitClose && !m_isRefilling) TheLevel().OnQuitFight(ZQ_FightResultState::Fail);
}

void LosePopup::OnBtn_Retry()
{
    if (m_WaitClose) return;
    // A copy, because the refill callback may run when this popup and its loadout are gone. For
    // the same reason the callback captures no this and calls a static method.
    const auto boosters = m_loadout.Boosters().GetStartingItemList();
    if (!EnergyCheck::CanPlay())
    {
        // Set before the energy dialog opens, since that dialog may close this popup.
        m_isRefilling = true;
        return EnergyCheck::OfferRefill([boosters] { RetryAfterRefill(boosters); });
    }
    m_WaitClose = true;
    // If an earlier timer is still running, it would free the buttons too soon for this attempt.
    m_adPatience.End();
    m_adPatience = WaitForTheAd();
    m_retry.End(); // an earlier ad may still report its end
    m_retry = Retry(boosters);
}

// One that never reports its end mustn't hold the player.
Task<> LosePopup::WaitForTheAd()
{
    co_await Delay(AdPatienceMs);
    // Only the buttons are freed. The waiting retry stays until the next tap on retry or close
    // ends it.
    m_WaitClose = false;
}

Task<> LosePopup::Retry(std::vector<Enum_CD0_GConfig_data> boosters)
{
    co_await ZQInterstitialAdsManager::Show();
    Restart(std::move(boosters));
}

// All popups have closed, so nobody could tap again. But an ad that is still shown holds the game, however long it is.
Task<> LosePopup::RetryAfterRefill(std::vector<Enum_CD0_GConfig_data> boosters)
{
    // Held and not awaited, so that the loop can watch the ad and the clock together.
    const Task<> ad = ZQInterstitialAdsManager::Show();
    // The limit lies 5000 / 1000.0 = 5 seconds ahead. An ad that hasn't ended by then stops the
    // wait as soon as none is showing; one that ends after 2 seconds stops it at once.
    const double patienceEnds = Clock::Now() + AdPatienceMs / 1000.0;
    while (!ad.IsOver() && (Clock::Now() < patienceEnds || ZQAdsManager::Instance().isShowing())) co_await NextFrame();
    Restart(std::move(boosters));
}

void LosePopup::Restart(std::vector<Enum_CD0_GConfig_data> boosters)
{
    // The old scene goes before the new run begins. There may be no view, and then nothing needs
    // clearing.
    if (auto* view = TheLevel().FightMono<ZQ_FightMono>()) view->ClearScene();
    TheLevel().OnRetry(std::move(boosters));
    ZQUIDialogManager::OnCloseAllDialog();
}
