#pragma once

#include "events/season/decoration/DecorationConfig.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class Text;

// A decoration costs more stars than the player has: it leads to the next level, which brings one.
class FixFailedDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/map/Prefab/decorate_failed_tips.prefab";
    struct Data
    {
        int costStar = 0;
        Action<> dismissAction;
    } data;
    static Data Sample() { return {.costStar = 3}; }

    static Task<> Show(const DecorationConfig& task, Action<> completeAction = {});

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnClosed() override;

private:
    void OnGoBtnClicked();

    Ref<Text> _starCountText;
};
