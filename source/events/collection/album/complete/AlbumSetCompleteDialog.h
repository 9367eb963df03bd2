#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

class AlbumSetBar;
class Animator;
class ZQRewardGift;
struct AlbumSetConfig;

// Celebrates full card sets one after another: the gift box of each flies off its bar, and opens. When they complete the album,
// it hands over to the dialog for that.
class AlbumSetCompleteDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_AlbumCollection/map/Prefab/SetComplete.prefab";
    struct Data
    {
        std::vector<int> setIds;
        Action<> completeAction; // all of it is over
    } data;
    static Data Sample();
    static constexpr float SecondsToSettle = 4.2f; // until the first box has flown off
    static Task<> SetStage();

    static Task<> Show(std::vector<int> setIds, Action<> completeAction = {});

    void Bind(Binder& b) override;
    void OnShowed() override;
    bool OnEscapePressed() override { return true; }

protected:
    void OnRemoved() override;

private:
    Task<> ProcessSetCompleteAction();
    Task<> ShowSetCompleteReward(const AlbumSetConfig& set);
    void Finish();

    Ref<Animator> m_animator;
    Ref<AlbumSetBar> m_setBar;
    Ref<ZQRewardGift> m_giftBox;
    bool m_isStarted = false; // it is shown again after a reward has covered it
};
