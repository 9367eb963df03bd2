/*
 * Sends a typed redeem code to the SDK and, when the answer comes back through a callback, grants
 * the gift it lists. VerifyCDKey turns away codes that can't be sent, then waits on m_isAnswered,
 * which both callbacks set. OnUseCDKEYSucceed does its work in a fixed order: read the answer,
 * decide whether it can be honoured, claim goods together with the use record, mark products
 * bought, tell the player, and confirm to the service last. A code turned down before the claim
 * leaves no use record, so it can be entered again.
 */
#include "shop/purchases/ZQCDKeyManager.h"

#include "config/ZQPADManager.h"
#include "engine/system/Device.h"
#include "framework/database/SaveStep.h"
#include "framework/database/ZQKVRecord.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/util/OutsideJson.h"
#include "map/progress/MapDataManager.h"
#include "map/root/SMain.h"
#include "platform/NativeMessage.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/PlayerHooks.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserStore.h"
#include "popups/rewards/LateRewards.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "shop/purchases/CodeGift.h"
#include "shop/purchases/ProductFamily.h"
#include "shop/purchases/PurchaseTexts.h"
#include "shop/purchases/ZQIAPManager.h"
#include "ui/tips/AnswerInTime.h"
#include "ui/tips/FloatTips.h"

namespace
{
// RefusalOf and the claim in OnUseCDKEYSucceed must build the same key, or a used code would no
// longer be recognised.
std::string UseRecordOf(const std::string& code) { return ZQCDKeyManager::CDKEY_USE_RECORD_PREFIX + code; }

// None when the code can be sent.
std::optional<int> RefusalOf(const std::string& code)
{
    if (!Device::IsNetworkReachable()) return PurchaseTexts::Offline;
    // The prefix counts towards the limit: it takes 24 characters, so a code may have at most
    // MaxKeyLength - 24.
    if (UseRecordOf(code).size() > ZQKVRecord::MaxKeyLength) return PurchaseTexts::CodeTooLong; // it can't be recorded
    if (UserStore().ReadBool(UseRecordOf(code))) return PurchaseTexts::CodeUsed;
    return std::nullopt;
}

struct CodeAnswer
{
    std::string code;
    CodeGift gift;
};

// Gives nothing when the code or the list is missing or of the wrong type, because at() and get()
// throw. A single bad line doesn't spoil the rest of the answer.
std::optional<CodeAnswer> ReadCodeAnswer(const nlohmann::json& data)
{
    try
    {
        // The list comes either as a JSON array or as a string that holds one, hence the copy that
        // can be replaced by its parsed form.
        nlohmann::json lines = data.at("type").at("data");
        if (lines.is_string()) lines = OutsideJson::Parse(lines.get<std::string>());
        CodeAnswer answer{data.at("cdkey").get<std::string>()};
        for (const nlohmann::json& line : lines.get<std::vector<nlohmann::json>>())
        {
            // An incomplete line is still passed on, as an item of type 0. That matches no
            // CDItemType, since those start at 1.
            const bool isComplete = line.contains("type") && line["type"].is_number() && line.contains("data");
            answer.gift.Add(isComplete ? ZQCDKeyManager::CDItem{line["type"], NativeMessage::ToText(line["data"])}
                                       : ZQCDKeyManager::CDItem{});
        }
        return answer;
    }
    catch (const nlohmann::json::exception&)
    {
        ZQDebug::LogError("OnUseCDKEYSucceed: the answer is malformed"); // the exception's text may quote the code
        return std::nullopt;
    }
}

// False while it isn't there. Then it is fetched.
bool RequirePackFor(const LevelPlace& target)
{
    const MapWorldConfig* world = MapDataManager::Instance().GetWorldCfg(target.world);
    if (world->IsPackReady()) return true;
    ZQPADManager::Instance().DownloadPack_Background(world->remotePackName);
    return false;
}

// The target is taken by value because the coroutine goes on after its caller has returned. The
// InputBlock lives in the coroutine's frame, so it lasts until the map is built or the jump fails.
Task<> JumpToProgress(LevelPlace target)
{
    const InputBlock block;
    if (!co_await MapDataManager::Instance().JumpToLevle(target, {.updateCurrentWorldInfo = true})) co_return;
    const SMain* main = SMain::Find();
    WorldMapView* map = main ? main->GetNode().GetBelow<WorldMapView>() : nullptr;
    if (map) co_await map->InitMapScene(target.world);
}
} // namespace

// The code is a copy, since the caller's string may be gone by the time the wait ends.
Task<> ZQCDKeyManager::VerifyCDKey(std::string cdKey)
{
    if (const std::optional<int> refusal = RefusalOf(cdKey))
    {
        ZQFloatTipsColor::ShowTips(PurchaseTexts::Translated(*refusal));
        co_return;
    }
    ZQBaseSDKManager::Instance().verifyCDKey(cdKey);
    // A later answer still pays.
    if (!co_await IsAnsweredInTime(m_isAnswered)) FloatTips::ShowTips(PurchaseTexts::CodeUnavailable);
}

void ZQCDKeyManager::OnUseCDKEYSucceed(const std::string& data)
{
    // Set before anything is read, so that even a malformed answer ends the wait in VerifyCDKey.
    m_isAnswered.Set(true);
    const std::optional<nlohmann::json> content = NativeMessage::Read(data, "data");
    if (!content) return;
    const std::optional<CodeAnswer> answer = ReadCodeAnswer(*content);
    if (!answer)
    {
        FloatTips::ShowTips(PurchaseTexts::CodeUnavailable);
        return;
    }
    ZQDebug::Log("OnUseCDKEYSucceed:");

    const CodeGift& gift = answer->gift;
    // Only forward: nobody loses levels by a gift.
    const bool leadsBack = gift.progress && MapDataManager::Instance().GetLatestPlace() >= *gift.progress;
    // A target equal to the latest place counts as leading back, so a jump happens only to a place
    // strictly ahead.
    const bool leadsOn = gift.progress && !leadsBack;
    // Faulty lines alone don't sink a gift: if one of three lines is bad, the other two are still
    // granted.
    const bool isUseless = gift.hasFaults && !gift.progress && !gift.HasGoods();
    // Must come before the claim, which writes the use record. A useless gift stops at the first
    // condition and starts no download.
    if (isUseless || (leadsOn && !RequirePackFor(*gift.progress)))
    {
        FloatTips::ShowTips(PurchaseTexts::CodeUnavailable); // it stays good
        return;
    }
    const auto receipt = RewardClaim::Claim(gift.goods, [&] {
        if (!RewardClaim::Once(UseRecordOf(answer->code))()) return false; // a repeated answer
        if (leadsOn) JumpToProgress(*gift.progress); // writes at once, so the coins are the new world's
        return true;
    });
    // Without a receipt nothing below runs: no products, no tip, no analytics event and no
    // confirmation.
    if (!receipt) return;
    for (const ShopDataConfig* product : gift.products) ProcessRestoreProduct(*product);
    PlayerHooks::saveForCloud();
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData); // an offer may have been bought

    FloatTips::ShowTips(leadsBack && !gift.HasGoods() ? PurchaseTexts::CodeLeadsBack : PurchaseTexts::CodeAccepted);
    QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::RedeemCode, gift.goods);
    LateRewards::ShowOrAdd(*receipt);
    // Passes a copy of the code, as the answer is destroyed when this method returns, before the
    // coroutine resumes.
    FinishOnceSaved(answer->code);
}

// Not before the gift survives a power cut: the service gives a code only once.
Task<> ZQCDKeyManager::FinishOnceSaved(std::string code)
{
    co_await NextFrame();
    if (SaveStep::SyncToDisk()) ZQBaseSDKManager::Instance().FinishCDKey(code);
}

// Grants no contents itself: it marks the product, lets its family react to the redemption, and
// then corrects clock-dependent data.
void ZQCDKeyManager::ProcessRestoreProduct(const ShopDataConfig& product)
{
    product.Purchase(/*needProcessRemoveAds=*/true);
    ProductFamilies::Run(&ProductFamily::afterRedeemed, product);
    ZQIAPManager::AdjustUserData();
}

void ZQCDKeyManager::OnUseCDKeyFailed(const std::string& /*cdKey*/, int errorCode)
{
    using namespace PurchaseTexts;
    constexpr std::pair<int, int> TextOfError[] = {
        {6002, CodeUnknown}, {6003, CodeUsed}, {9000, CodeInvalid}, {9001, CodeUnavailable}};
    m_isAnswered.Set(true);
    // Searches by the first of each pair. Error 6003 shows the text for a used code, while an
    // unlisted one such as 7000 shows as the plain number.
    const auto* known = std::ranges::find(TextOfError, errorCode, &std::pair<int, int>::first);
    FloatTips::ShowTips(known == std::end(TextOfError) ? std::to_string(errorCode) : Translated(known->second));
}
