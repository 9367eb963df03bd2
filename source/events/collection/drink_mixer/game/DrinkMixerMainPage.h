/*
 * Declares the popup page that holds the mixer's board together with its texts, progress bar and
 * gift box. Its longer steps, such as starting, checking a result and handling a win, return
 * tasks, while the popup and touch hooks are plain methods.
 */
#pragma once

#include "config/Enum_CD2_1_Guide_gt.h"
#include "events/collection/drink_mixer/DrinkMixerManager.h"
#include "events/collection/drink_mixer/popups/DrinkMixerProgressBar.h"
#include "popups/PopupBase.h"

class DrinkMixerBoard;
class Text;
class ZQRewardGift;
class ZQUILangText;

// The drink mixer's page. The board below its header is the game; the page explains it, and shows what the levels bring.
class DrinkMixerMainPage final : public PopupBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DrinkMixer/map/Prefab/MainPage.prefab";
    // The callback may be empty: DrinkMixerPopup opens the page without one and doesn't wait for
    // the task.
    static Task<> Show(Action<> completeCallback = {});
    static PopupDataConfig* SampleRow() { return RowNamed(DrinkMixerManager::RowName); }
    static Task<> SetStage();

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;
    void OnShow() override;
    void OnShowed() override;

private:
    using Guide = Enum_CD2_1_Guide_gt;

    void OnDataAssigned() override;
    void UpdateView(int level);
    void UpdateLevelReward();
    void ShowBottleCount();

    Task<> Begin();
    Task<> CheckGuideInit();
    // The list of targets is held by value, but the page and the nodes it points to must outlast
    // the task.
    static Task<bool> ShowGuide(Node& page, Guide guide, std::vector<Node*> targets);

    void OnRoundFull();
    Task<> CheckUserActionResult();
    // Taken by value, so the win stays valid across suspensions whatever becomes of the caller's
    // own.
    Task<> ProcessLevelReward(DrinkMixerManager::Win win);
    Task<> GotoNextLevel();
    Task<> FinishActivity(DrinkMixerManager::Win win);
    static void ReportRewards(const DrinkMixerManager::Win& win);
    static void ReportReward(const DrinkMixerConfig& row, const RewardReceipt& receipt);

    void OnFinalGiftBoxClicked();
    void OnAwardBoxClicked();

    bool m_isBuilt = false, m_hasBegun = false;

    Ref<DrinkMixerBoard> m_board;
    Ref<ZQUILangText> m_countDownText;
    Ref<Text> m_userBottleCount, m_levelText;
    Ref<ZQRewardItem> m_levelAward;
    Ref<Node> m_userBottleGuideNode, m_awardBoxGuideNode, m_progressGuideNode, m_tableGuideNode;
    Ref<DrinkMixerProgressBar> m_progressBar;
    Ref<ZQRewardGift> m_finalGiftBox;
};
