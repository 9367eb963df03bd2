#pragma once

#include "events/races/ranking/RaceManager.h"
#include "popups/rewards/ZQRewardGift.h"
#include "ui/binding/Binder.h"

class Animator;
class Text;

// A milestone's gift box on a race's bar. Its node is named by the id of its reward row.
class RaceGiftBox final : public Component, public ZQUIObject
{
public:
    void SetData(RaceManager& race, Action<RaceGiftBox*> giftClickCallback);
    void UpdateView();
    const RankingRewardConfig* Config() const { return _config; } // null: no row has that id
    bool IsClaimable() const { return _config && _config->IsClaimable(); }
    const Node& Picture() const { return *_icon; }
    GiftBoxParam Gift() const { return _icon->GetOrAdd<ZQRewardGift>().Param(); }

    void Bind(Binder& b) override;

private:
    RaceManager* m_race = nullptr;
    const RankingRewardConfig* _config = nullptr;
    Action<RaceGiftBox*> _giftClickCallback;
    Ref<Node> _icon, _iconOpened, _tick, _get;
    Ref<Text> _txt;
    Ref<Animator> _animator;
};
