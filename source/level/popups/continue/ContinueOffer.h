#pragma once

#include "level/popups/continue/ContinueKind.h"
#include "level/popups/leave/LossView.h"
#include "level/popups/leave/RestartOffer.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class ContinueOffer;
class RewardReceipt;
class Text;
class ZQ_FightLeftPanel;
class ZQUILangText;

// For the tutorial, which gives the first offers for free.
namespace ContinueHooks
{
inline Hook<bool(Enum_CD2_1_Guide_gt lesson)> isLessonDue;
inline Hook<void(Enum_CD2_1_Guide_gt lesson, ContinueOffer&)> showLesson; // each time a free offer comes to the top
} // namespace ContinueHooks

// The base of the popups that offer to play on: for an item, diamonds, an ad or the revive pack. Closing it first shows
// what would be lost, and then gives up. However it goes away, the level gets exactly one answer.
class ContinueOffer : public ZQ47UIDialog
{
public:
    static constexpr const char* Stage = Screens::Level;
    static constexpr int FreeOfCharge = -1;
    struct Data
    {
        Action<bool, int> useItem; // whether an ad has paid, and the diamonds spent: 0 for an item, or FreeOfCharge
        Action<> giveUp;
    } data;
    static Data Sample() { return {}; }

    // ---- for the tutorial

    void SetItemFreeUse();
    void OnBtn_btn_use();
    Node& ItemIconObject() const { return *m_ItemIconObject; }
    Node& BtnUse() const { return *m_btn_use; }

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;
    void OnShow() override;
    void OnShowed() override;
    void OnDestory() override;
    bool OnEscapePressed() override;
    int CurrencyBarDisplayType() const override;
    int CurrencyBarAlignment() const override;

protected:
    explicit ContinueOffer(const ContinueKind& kind) : m_kind(kind) {}
    bool IsFree() const { return m_FreeUse; }

    Ref<ZQUILangText> m_reason;

private:
    void OnUpdateUI();
    Task<> OnBtn_Close();
    Task<bool> ShowLoss();
    void OnAdWatched();
    bool IsAdOwed() const { return m_ad->IsOwed() || m_restart.IsOwed(); }
    Task<> OnUseItemRetry(RewardReceipt pack);
    bool Answer(Action<> answer); // false when there is one already

    const ContinueKind& m_kind;
    Action<> m_answer; // given once the popup is gone; from then on, the buttons do nothing
    bool m_FreeUse = false;
    bool m_FlagConfirm = false;    // the player has been warned
    bool m_FlagConfirmAni = false; // the warning is coming in: a tap on the close button does nothing

    Ref<Node> m_Content, m_ItemIconObject, m_ItemNumberObject, m_FreeUseIconObject, m_ActConfirm;
    Ref<Node> m_btn_use, m_btn_cost;
    Ref<ZQUIButton> m_btn_close;
    Ref<Text> m_ItemNumber, m_TextPrice;
    Ref<ZQUILangText> m_content_text;
    Ref<LossView> m_loss;
    Ref<LevelAd> m_ad;
    Ref<ZQ_FightLeftPanel> m_LeftPanel;
    RestartOffer m_restart;
};
