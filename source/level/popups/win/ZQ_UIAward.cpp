/*
 * Holds the two parts that award rows share: the start of a count's roll and the choice of an icon
 * by reward type. The roll is only set up here; a subclass moves it in OnUpdateAnimation.
 */
#include "level/popups/win/ZQ_UIAward.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "popups/currency/CurrencyBar.h"
#include "ui/sprites/ZQResourceLoader.h"

void ZQ_UIAward::OnSetAniNumberTarget(int target)
{
    // RewardCount takes the new value at once, and only the shown number lags behind. With a count
    // of 50 and a target of 100, NumStart is 50 and RewardCount already 100.
    NumStart = std::exchange(RewardCount, target);
    NumTarget = target;
    NumAni = true;
}

Task<const Sprite*> ZQ_UIAward::GetSprite(ZQ_RewardType rt, int id)
{
    constexpr int UnlimitedEnergy = static_cast<int>(Enum_CD0_GConfig_data::UnlimitedEnergyOneMinute);
    const auto fromKit = [](const char* name) {
        return ZQAsyncLoader::LoadAssetAsync<Sprite>(Format("Assets/Duviriz/UI_Pub/Sprites/icon/{0}.png", name));
    };
    const CurrencyBar* bar = CurrencyBar::Instance();
    switch (rt)
    {
    case ZQ_RewardType::Diamond: co_return co_await fromKit("diamond_icon");
    case ZQ_RewardType::Key: co_return co_await fromKit("key");
    case ZQ_RewardType::GoldenTicketScore: co_return co_await fromKit("gold_icon");
    // The coin's picture depends on the world, so the currency bar is asked for it; while there is
    // no bar the result is null.
    case ZQ_RewardType::Coin: co_return bar ? bar->GetCurrentWorldCoinIcon() : nullptr;
    case ZQ_RewardType::Avatar: co_return id < 1 ? nullptr : ZQResourceLoader::Instance().GetAvatarSprite(id);
    case ZQ_RewardType::Prop:
        if (id < 1) co_return nullptr;
        // Must come before the general case, which would look for a picture named after the id.
        if (id == UnlimitedEnergy) co_return co_await fromKit("unlimited_icon");
        co_return co_await ZQAsyncLoader::LoadAssetAsync<Sprite>(
            Format("Assets/Duviriz/RidurovOzaze/UI/Sprite/icon/{0}.png", id));
    default: co_return nullptr;
    }
}
