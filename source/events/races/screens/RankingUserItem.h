#pragma once

#include "engine/ui/Image.h"
#include "events/races/ranking/RaceManager.h"
#include "popups/rewards/ZQRewardGift.h"
#include "ui/binding/Binder.h"

class Text;

// A participant's row on a leaderboard: rank, picture, name and score, and the gift that the rank is worth.
class RankingUserItem final : public Component, public ZQUIObject
{
public:
    void SetRace(const RaceManager& race, Action<RankingUserItem*> giftBoxClickCallback);
    void UpdateView(const ZQLocRankDataAI& data);
    static void ShowAvatar(const ZQLocRankDataAI& participant, Image& avatar, Image& frame);

    int UserId() const { return _userId; }
    bool IsPlayer() const { return _userId == 0; }
    int Rank() const { return _rank; } // the one that is shown
    void SetRank(int rank);
    const RankingRewardConfig* Reward() const { return _rankingRewardConfig; }
    Node& GiftBoxTransform() const { return *_giftBoxNode; }
    GiftBoxParam Gift() const;
    void HideGift() const; // it has left the row

    void Bind(Binder& b) override;

private:
    void UpdateGiftBox();

    const RaceManager* m_race = nullptr;
    Action<RankingUserItem*> _giftBoxClickCallback;
    int _userId = -1, _rank = 0;
    const RankingRewardConfig* _rankingRewardConfig = nullptr;

    Ref<Image> _avatar, _avatarFrame;
    Ref<Text> _userName, _rankNumber, _score;
    Ref<Node> _playerBg, _giftBoxNode, _rankBg;
};
