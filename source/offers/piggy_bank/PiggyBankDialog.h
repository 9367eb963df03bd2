#pragma once

#include "offers/pack/PackPopup.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

class Animator;
class ZQProgressBarImage;

// Shows what the piggy bank holds, and sells it once that is enough.
class PiggyBankDialog final : public PackPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_PiggyBank/map/Prefab/PiggyBank.prefab";
    static PopupDataConfig* SampleRow() { return RowNamed("PiggyBank"); }
    static Task<> SetStage(); // a bank that can be bought

    void Bind(Binder& b) override;
    void Init(Node* node) override;
    void OnConfig() override;
    void OnAnimationIn() override;
    void OnShowed() override;
    void UpdateView();

    // asleep
    static Task<> ShowView(Action<> dismissCallback); // outside the automatic queue

private:
    const char* PageName() const override { return "PiggyBankDialog"; }
    void OnDataAssigned() override { UpdateView(); }

    void OnBtn_price();
    void ShowDiamonds(int stored);
    void ShowDiscount(int stored);
    void ShowProgress(int stored);
    void ShowCountdown();
    void OnTimeUp();
    Task<> ExplainOnce();

    Ref<Animator> m_animator;
    Ref<Node> m_btnBuy, m_btnPlay, m_countDownTrans, m_diamondNumTips, m_fullTips, m_discountNode;
    Ref<ZQUILangText> m_timeLabel, m_diamondCount, m_priceText, m_aim_min, m_aim_max, m_targetTipsText, m_discountText;
    Ref<ZQProgressBarImage> m_progressBar;
    std::array<Ref<Node>, 3> m_diamondDecoBehind, m_diamondDecoFront; // in its belly and at its feet, by stage
    Countdown m_countdown;
    int m_shownDiamonds = 0;
    const ShopDataConfig* m_shownProduct = nullptr;
};

// Comes once by itself when the bank can be bought, and once when it is full; otherwise as often as its row says. The row has no
// time of its own: its count-down is that of the diamonds, so an empty bank has none.
class ZQPiggyBankPopupPolicy final : public ZQPopupPolicyBase
{
public:
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override { registry.Register("PiggyBank", this); }
    bool CanShowPopup(Row& row) const override;
    bool ShouldCheckSessionDisplayCount(Row&) const override { return false; }
    std::optional<int> GetCountDownHours(Row&) const override;
    std::optional<std::int64_t> GetLeftCountDownSeconds(Row&) const override;
    std::optional<bool> CheckAvailable(Row&) const override { return true; }
    Task<OpenedPopup> CreatePopup(Row&, std::string resourcePath, bool) const override
    {
        return OpenDialog<PiggyBankDialog>(std::move(resourcePath));
    }
};
