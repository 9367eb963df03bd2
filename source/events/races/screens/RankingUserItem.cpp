/*
 * Fills one row from a participant's data, and derives medal, number and gift from the rank it is
 * told to show. SetRace has to come before UpdateView, because it binds the nodes and supplies the
 * race that names and rewards are read from. SetRank can be called alone, so a leaderboard can
 * show a rank other than the one in the data while rows move.
 */
#include "events/races/screens/RankingUserItem.h"

#include "engine/ui/Text.h"
#include "events/passes/golden_ticket/page/SuperGoldenUserText.h"
#include "player/profile/AvatarDataManager.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/sprites/ZQResourceLoader.h"

REGISTER_COMPONENT(RankingUserItem);

void RankingUserItem::Bind(Binder& b)
{
    b.Node("avatar", _avatar);
    b.Node("avatar/frame", _avatarFrame);
    b.Node("avatar/text", _userName);
    b.Node("bg/bg_player", _playerBg);
    b.Node("giftbox", _giftBoxNode);
    b.Node("rank/bg", _rankBg);
    b.Node("rank/text", _rankNumber);
    b.Node("score/count", _score);
    b.Button("giftbox", [this] {
        if (_rankingRewardConfig) _giftBoxClickCallback(this);
    });
}

void RankingUserItem::SetRace(const RaceManager& race, Action<RankingUserItem*> giftBoxClickCallback)
{
    BindNodeAndEvent(*this, GetNode());
    m_race = &race;
    _giftBoxClickCallback = std::move(giftBoxClickCallback);
}

void RankingUserItem::UpdateView(const ZQLocRankDataAI& data)
{
    _userId = data.Id;
    // This replaces whatever rank was shown; a caller that wants to keep the old one sets it again
    // afterwards.
    SetRank(data.Rank);
    _playerBg->SetActive(data.IsPlayer);
    if (data.IsPlayer)
    {
        _userName->SetColor({0.125f, 0.286f, 0.655f, 1});
        _userName->GetNode().GetOrAdd<SuperGoldenUserText>();
    }
    _userName->SetText(m_race->NameOf(data));
    _score->SetText(std::to_string(data.Score));
    ShowAvatar(data, *_avatar, *_avatarFrame);
}

void RankingUserItem::ShowAvatar(const ZQLocRankDataAI& participant, Image& avatar, Image& frame)
{
    AvatarDataManager& player = AvatarDataManager::Instance();
    const auto show = [](Image& image, int id) {
        // Without a sprite for the id the image keeps the one it has.
        if (const Sprite* sprite = ZQResourceLoader::Instance().GetAvatarSprite(id)) image.SetSprite(sprite);
    };
    show(avatar, participant.IsPlayer ? player.GetSelectedAvatarId() : participant.Icon);
    show(frame, participant.IsPlayer ? player.GetSelectedAvatarFrameId() : participant.IconBorder);
}

void RankingUserItem::SetRank(int rank)
{
    // The same rank again changes nothing, so it doesn't bring back a box that HideGift has put
    // away.
    if (std::exchange(_rank, rank) == rank) return;
    constexpr int Medals = 3;
    _rankNumber->SetText(std::to_string(rank));
    _rankNumber->GetNode().SetActive(rank > Medals);
    _rankBg->SetActive(rank <= Medals);
    for (Node* medal : _rankBg->Children()) medal->SetActive(medal->Name() == std::to_string(rank));
    _rankingRewardConfig = m_race->RewardOf(rank);
    UpdateGiftBox();
}

// The gift node has a box for each rank reward, named by its place in the list.
void RankingUserItem::UpdateGiftBox()
{
    const RaceManager::Rows rewards = m_race->RankingRewardConfigs();
    // The second reward gives "2". Without a reward the search runs to the end of the list, but
    // then the whole gift node is hidden.
    const auto number = std::ranges::find(rewards, _rankingRewardConfig) - rewards.begin() + 1;
    _giftBoxNode->SetActive(_rankingRewardConfig != nullptr);
    for (Node* box : _giftBoxNode->Children()) box->SetActive(box->Name() == std::to_string(number));
}

void RankingUserItem::HideGift() const
{
    for (Node* box : _giftBoxNode->Children()) box->SetActive(false);
}

GiftBoxParam RankingUserItem::Gift() const
{
    // The box that UpdateGiftBox left active describes the gift. With none active, only the place
    // of the gift node is returned.
    for (Node* box : _giftBoxNode->Children())
        if (box->IsActiveSelf()) return box->GetOrAdd<ZQRewardGift>().Param();
    return {.worldPosition = _giftBoxNode->Position().xy()};
}
