#pragma once

#include "framework/time/ZQTimeSystem.h"
#include "map/hub/EventPage.h"
#include "ui/screen/DrawnPlace.h"

class AlbumCurrencyStar;
class AlbumSetItemView;
class Animator;
class ZQTweenProgressBar;
class ZQUILangText;
struct CommomRewardData;

// The album's home, over the world map: its card sets, how far it is from the phase's prize, and the way to the chests.
class AlbumCollectionMainPage final : public EventPage
{
public:
    AlbumCollectionMainPage();
    static Task<> Show(Action<> completeCallback = {}); // which runs when the page has closed, or couldn't open

    void Bind(Binder& b) override;
    void Created() override;
    void Started() override;
    void RectResized() override { FitToScreen(); }

private:
    Task<> ComeIn();
    Task<> ShowLesson();
    void FitToScreen();
    void EnlargePrize() const;
    void ArrangeSets() const;

    void InitView();
    void BuildSets();
    void UpdateCountDown();
    void UpdateProgress();
    void RefreshSets();

    void OnSetItemClicked(AlbumSetItemView* item);
    void OnStoreClicked();
    void OnStoreClosed();
    void OnPacksOpened();
    void ShowPrize(const Node& button, CommomRewardData shown) const;
    void OnBack() override { Leave(); }

    Countdown m_countdown;
    bool m_isInStore = false;

    Ref<Animator> m_animator;
    Ref<ZQUILangText> m_titleText, m_countDownText, m_finishText, m_progressText;
    Ref<Node> m_scrollView, m_setsContainer, m_setItemTemplate, m_prize;
    DrawnPlace m_drawnScrollView, m_drawnPrize;
    Ref<ZQTweenProgressBar> m_progressBar;
    Ref<AlbumCurrencyStar> m_stars;
    Ref<Node> m_btnDescri, m_storeBtn, m_reddot, m_badgePhase1, m_badgePhase2, m_diamondBtn, m_giftBoxBtn;
};
