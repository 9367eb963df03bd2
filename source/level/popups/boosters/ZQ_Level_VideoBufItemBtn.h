#pragma once

#include "level/engine/items/ZQ_FightUserData.h"
#include "shop/ads/ZQRewardAdsDelegate.h"
#include "ui/binding/Binder.h"

class Image;
class ZQ_PopSprites;
class ZQ_Popup_VideoBufItem;

// The button that offers a random timed booster for an ad, while the level can take one (widgets/buff_button.prefab).
class ZQ_Level_VideoBufItemBtn final : public Component, public ZQUIObject, public ZQRewardAdsDelegate
{
public:
    void Init(ZQ_Popup_VideoBufItem& pop);
    void OnCheckBufItemAdStatus(const ZQ_FightUserData::BuffLevel& level, bool hard);
    void OnPicked(const ZQ_FightUserData::BuffLevel& level); // the player has picked other boosters
    void Refresh();

    void Bind(Binder& b) override;
    void OnAdsRewarded(AdPosition position) override;
    void Destroyed() override;

private:
    bool IsOffered() const;
    void OnBtn_Ad();

    ZQ_FightUserData::BuffLevel m_level;
    bool m_Hard = false;
    Ref<ZQ_PopSprites> m_PopSprites;
    Ref<Image> m_bg;
    Ref<ZQ_Popup_VideoBufItem> m_Pop;
};
