#pragma once

#include "player/rewards/RewardReceipt.h"
#include "ui/dialogs/ZQ47UIDialog.h"

// Ends the pass's month: it pays what the player hasn't claimed, or congratulates on having claimed everything.
class GoldenTicketFinishedPopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_GoldenTicket/map/Prefab/1001/GoldenTicketFinished.prefab";
    struct Data
    {
        Action<> CompleteCallback; // when all has been seen
    } data;
    static Data Sample() { return {}; }
    static Task<> Show(Action<> completeCallback);

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;
    bool OnEscapePressed() override;

private:
    Ref<class ZQUILangText> m_text, m_buttonText;

    void OnCollect();
    static Task<> ShowRewards(RewardReceipt receipt, Action<> complete);
};
