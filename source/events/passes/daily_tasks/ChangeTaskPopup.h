#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// Asks how the player wants to pay for another daily task.
class ChangeTaskPopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DailyTask/map/Prefab/popup_change_task.prefab";
    enum class Choice { Keep, WatchAd, PayDiamonds };
    struct Data
    {
        std::shared_ptr<Choice> choice = std::make_shared<Choice>(Choice::Keep);
    } data;
    static Data Sample() { return {}; }
    static Task<Choice> Show(); // once it has closed

    void Bind(Binder& b) override;

private:
    void Choose(Choice choice);
    void OnDiamondBtnClicked();
};
