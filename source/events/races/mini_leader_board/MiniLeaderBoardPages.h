#pragma once

#include "engine/ui/Image.h"
#include "events/races/mini_leader_board/MiniLeaderBoardManager.h"
#include "popups/PopupBase.h"
#include "popups/rewards/ZQRewardGift.h"
#include "ui/tips/CommonIntroduceTips.h"

class Text;
class ZQUILangText;

// How the delivery race is played.
class MiniLeaderBoardTips final : public EventTips<MiniLeaderBoardTips>
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_MiniLeaderBoard/map/Prefab/tips.prefab";
};

// The prize of the current phase: one of the boxes "1", "2", "3" below its node.
class MiniLeaderBoardGiftNode final : public Component
{
public:
    void Created() override;
    GiftBoxParam Gift() const;
};

// A participant on the road to the target.
class MiniLeaderBoardUserItem final : public Component, public ZQUIObject
{
public:
    void SetData(const ZQLocRankDataAI& row, Action<MiniLeaderBoardUserItem*> giftBoxClickCallback);
    Task<> UpdateView(float delay); // drives from where it was last shown
    const ZQLocRankDataAI& UserData() const { return _userData; }
    MiniLeaderBoardGiftNode& GiftNode() const { return *_giftNode; }

    void Bind(Binder& b) override;

private:
    void ShowPerson();
    void PlaceCar(float progress) const;

    ZQLocRankDataAI _userData;
    Action<MiniLeaderBoardUserItem*> _giftBoxClickCallback;
    Ref<Image> _avatar, _avatarFrame;
    Ref<Text> _userName, _scoreBlueText, _scoreYellowText;
    Ref<Node> _carBlue, _carYellow, _road, _carNode, _bgNode;
    Ref<MiniLeaderBoardGiftNode> _giftNode;
};

// The invitation to a phase.
class MiniLeaderBoardPopup final : public PopupBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_MiniLeaderBoard/map/Prefab/MiniLeaderBoard.prefab";
    static Task<> Show(Action<> completeCallback = {});
    static PopupDataConfig* SampleRow() { return RowNamed(MiniLeaderBoardManager::RowName); }

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShow() override;

private:
    void OnDataAssigned() override;
    void OnGoBtnClicked();

    Ref<ZQUILangText> _countDownText, _phaseText, _descriptionText;
};

// The race itself. It pays a phase that is won, and leads back to the invitation when the race is over.
class MiniLeaderBoardMainPage final : public PopupBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_MiniLeaderBoard/map/Prefab/MainPage.prefab";
    static Task<> Show(Action<> completeCallback = {});
    static PopupDataConfig* SampleRow() { return RowNamed(MiniLeaderBoardManager::RowName); }
    static Task<> SetStage();

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShow() override;
    void OnShowed() override;
    void OnClosed() override;

private:
    void OnDataAssigned() override;
    bool CountsDisplay() const override { return false; }
    void OnRemoved() override;
    void UpdateView();
    Task<> Drive();
    Task<> PayPhase();

    bool NeedReStartRank = false; // the race is over
    Task<> m_drive;
    std::vector<MiniLeaderBoardUserItem*> _cachedUserItem;
    Ref<Node> _btnPlay, _content;
    Ref<ZQUILangText> _countDownText, _phaseText, _descriptionText, _targetText;
};
