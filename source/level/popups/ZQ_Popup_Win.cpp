/*
 * Presents the reward of a won level and then leaves the fight. OnStart sets up the guards that
 * hold the reward back from the currency display, and OnDestory drops them. The first OnShow fills
 * in the level, stars and diamonds and starts CountCoins, whose tween ends in FlyRewards. The
 * continue button closes the dialog and passes on a callback that quits the fight as won.
 */
#include "level/popups/ZQ_Popup_Win.h"

#include "engine/animation/Tween.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "popups/currency/flights/ZQIconAnimationHelper.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_DIALOG(ZQ_Popup_Win);

Task<std::shared_ptr<ZQ_Popup_Win>> ZQ_Popup_Win::Show(CommomRewardData reward)
{
    ZQKitchenSoundsManager::StopMusic();
    return ZQUIDialogManager::ShowDialog<ZQ_Popup_Win>({.reward = std::move(reward)},
                                                       ZQUIDialogManager::WhenBusy::WaitForTurn);
}

void ZQ_Popup_Win::Bind(Binder& b)
{
    b.Node("Bg/level_text", m_level_text);
    b.Node("Bg/stars", m_stars);
    b.Node("Bg/content/coin/text", m_CoinText);
    b.Node("Bg/content/coin/icon", m_coinIcon);
    b.Node("Bg/content/diamond/icon", m_diamondIcon);
    b.Node("Bg/content/diamond", m_diamond);
    b.Node("Bg/content/diamond/text", m_DiamondText);
    b.Button("Bg/btn_continue", this, &ZQ_Popup_Win::OnBtn_Continue);
}

void ZQ_Popup_Win::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    m_CanPlayDefaultSound = false;
}

void ZQ_Popup_Win::OnStart()
{
    ZQ47UIDialog::OnStart();
    m_touchOff.emplace();
    m_freeze.emplace();
    // The reward has been granted before the popup opens, so without this the new totals could
    // show before the icons fly.
    m_freeze->Withhold(CurrencyType::COIN, data.reward.coin);
    m_freeze->Withhold(CurrencyType::DIAMOND, data.reward.diamond);
}

void ZQ_Popup_Win::OnDestory()
{
    m_freeze.reset();
    m_touchOff.reset();
    ZQ47UIDialog::OnDestory();
}

void ZQ_Popup_Win::OnShow()
{
    // Read before the base call, so that a change of the flag there can't hide the first show.
    // Later shows must not replay the sound or the count.
    const bool isFirst = m_IsFirstShow;
    ZQ47UIDialog::OnShow();
    if (!isFirst) return;
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::LevelWon2);
    const ZQ_FightManager::Level& level = ZQ_FightManager::Instance().CurrentLevel();
    m_level_text->OnSetText(level.level, level.star);
    // Stars count from 1 and children from 0: with level.star at 2, children 0 and 1 light up and
    // child 2 stays dark.
    for (int star = 1; star <= 3; star++) m_stars->Children()[star - 1]->Child("star")->SetActive(star <= level.star);
    m_diamond->SetActive(data.reward.diamond > 0);
    m_DiamondText->SetText("+" + std::to_string(data.reward.diamond));
    CountCoins();
}

void ZQ_Popup_Win::CountCoins()
{
    const auto show = [text = m_CoinText](float coins) { text->SetText("+" + std::to_string(std::lround(coins))); };
    show(0);
    const auto none = [] { return 0.0f; };
    // The text stands at "+0" for 0.8 seconds and counts for another 0.8, so the icons fly about
    // 1.6 seconds after the show. A reward without coins takes the same path, as its diamonds
    // still have to fly.
    Tween(*m_CoinText)
        .Wait(0.8f)
        .Then(ValueTo(none, show, static_cast<float>(data.reward.coin)), 0.8f)
        .OnEnd(Action<>(this, &ZQ_Popup_Win::FlyRewards));
}

void ZQ_Popup_Win::FlyRewards()
{
    using namespace ZQIconAnimationHelper;
    const CommomRewardData& reward = data.reward;
    if (reward.coin > 0)
        ShowCoinFlyAnimation(m_coinIcon->GetSprite(), m_coinIcon->GetNode().Position().xy(), reward.coin);
    if (reward.diamond > 0) ShowDiamondFlyAnimation(m_diamondIcon->Position().xy(), reward.diamond);
}

void ZQ_Popup_Win::OnBtn_Continue()
{
    OnClose([] { ZQ_FightManager::Instance().OnQuitFight(ZQ_FightResultState::Win); });
}
