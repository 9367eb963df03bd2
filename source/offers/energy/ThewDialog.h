#pragma once

#include "engine/base/PlugList.h"
#include "popups/currency/CurrencyGuards.h"
#include "shop/ads/ZQRewardAdsDelegate.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class ScrollView;
class ThewPackItem;
class ZQUILangText;
class ZQ_ScrollPage;

// Refills energy, by diamonds, an ad or a pack. It opens when the player wants to play without energy, and when they tap
// their energy. While that is full or unlimited, it only offers to play.
class ThewDialog final : public ZQ47UIDialog, public ZQRewardAdsDelegate
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/popup_energe.prefab";
    struct Data
    {
        Action<> playActionCallback; // starts the player's level. Without it, Play leads to the next one on the map
    } data;
    static Data Sample() { return {}; }
    static Task<> SetStage(); // a player who has two units left

    static void Show(Action<> playActionCallback = {});

    // Opens the page that sells the pass, which raises the maximum. Without a member its board isn't shown.
    static inline Hook<void(const std::string& sourcePage)> showPassSales;

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShow() override;
    void OnShowed() override;
    void OnHide() override;
    void OnUpdateDialog(float seconds) override;
    int CurrencyBarDisplayType() const override;
    int CurrencyBarAlignment() const override;

    void OnAdsRewarded(AdPosition position) override;

private:
    void OnRemoved() override;
    void OnPayResult(const std::string& page, bool success, const std::string& productID, const std::string&);

    void UpdateView();
    void UpdatePacks(bool isWanted);
    void UpdateOffers(bool isWanted);
    void UpdateCountDownTime();
    Task<> FlyEnergy(Vec2 from);

    void OnPlayBtnClicked();
    Task<> OnBuyBtnClicked();
    void OnAdsBtnClicked();
    void OnPackBuyClicked(ThewPackItem& pack);
    void OnGoldenBoardClicked();

    Ref<ZQUILangText> m_titleText, m_contentText, m_countDownText, m_thewText, m_numOfDiamond, m_numOfDiamond_ad;
    Ref<Node> m_countDown, m_normalThewView, m_infinityThewView, m_icon, m_playBtn, m_normalBuyContainer,
        m_adBtnContainer, m_boardGolden, m_thewPackContainer;
    Ref<ZQ_ScrollPage> m_scrollPage;
    Ref<ScrollView> m_scrollRect; // of the same node
    Ref<ThewPackItem> m_lowPack, m_highPack;
    int m_shownEnergy = 0;
    std::int64_t m_shownSecond = 0; // of this run
    bool m_trackAdsExposureEvent = true;
};
