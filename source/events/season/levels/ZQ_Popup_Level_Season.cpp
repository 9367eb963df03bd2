/*
 * Opens the start popup for the season's next level and dresses it for the kitchen. Show loads the
 * kitchen's tables, lets TheSeasonLevels() choose a row and hands both place and row to the popup
 * as its data. OnUpdateUI then sets the title and starts loading the kitchen's decoration, which
 * appears when it is ready.
 */
#include "events/season/levels/ZQ_Popup_Level_Season.h"

#include "engine/ui/Image.h"
#include "events/season/levels/ZQ_SeasonFightManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/ZQDebug.h"
#include "map/event/EventMapScene.h"

REGISTER_DIALOG(ZQ_Popup_Level_Season);

namespace
{
constexpr LevelType Type = LevelType::Season;

// The first number tells the cases apart: 1 when the kitchen's tables are incomplete, 2 when no
// row could be chosen.
void ReportMissingRow(int fault, int kitchen, int level)
{
    ZQDebug::LogError(Format("季节活动关卡配置错误{0}：wid={1}, kitchenId={2}, level={3}, star={4}", fault,
                             ZQ_SeasonFightManager::FightWorld, kitchen, level, 1));
}
} // namespace

ZQ_Popup_Level_Season::Data ZQ_Popup_Level_Season::Sample()
{
    const CF2_1 row{.m = Enum_CF2_1_m::CustomerMode,
                    .t = Enum_CF2_1_t::EarnCoins,
                    .m1_Real = 11,
                    .t1_Real = 240,
                    .lc_Real = Enum_CF2_1_lc::Angry};
    return {.level = {{ZQ_SeasonFightManager::FightWorld, 1, 7, 1}, row, {.type = Type}}, .number = 7};
}

Task<> ZQ_Popup_Level_Season::Show()
{
    const int kitchen = TheSeasonLevels().FightKitchen();
    const auto tables = co_await LoadKitchen(ZQ_SeasonFightManager::FightWorld, kitchen, Type);
    // No level has been chosen at this point, so the report names level 1.
    if (!tables->IsComplete()) co_return ReportMissingRow(1, kitchen, 1);
    const auto next = TheSeasonLevels().ChooseNext(*tables);
    // Reports the player's stored number, which may be below 1, although ChooseNext searches with
    // at least 1.
    if (!next) co_return ReportMissingRow(2, kitchen, TheSeasonLevels().GetUserLevel());

    // Asked once, so that the log text and the flag below agree even though the popup is shown
    // asynchronously.
    const bool endless = TheSeason().IsEndlessMode();
    co_await ShowOrRefresh<ZQ_Popup_Level_Season>(
        {.level = {{ZQ_SeasonFightManager::FightWorld, kitchen, next->number, 1}, next->row, {.type = Type}},
         .number = next->number,
         .startLog = endless ? "开始季节活动关卡[无尽模式]" : "开始季节活动关卡",
         .FoodGuideDisableFlag = endless,
         .leaveMap = &EventMapScene::Leave});
}

void ZQ_Popup_Level_Season::Bind(Binder& b)
{
    LevelStartPopup::Bind(b);
    b.Node("Bg/Dect", m_Dect);
}

void ZQ_Popup_Level_Season::OnUpdateUI()
{
    constexpr int LevelTitle = 9301022, EndlessTitle = 9301112;
    // Show sets this flag from the endless mode, so it also tells which title fits.
    m_text_level->OnSetLanCfgId(data.FoodGuideDisableFlag ? EndlessTitle : LevelTitle);
    LevelStartPopup::OnUpdateUI();
    LoadDect(m_Dect, data.level.place.kitchenId);
}

// Takes the picture as a Ref by value and is static, so that after the wait it depends on nothing
// but this reference, which tells whether the image still exists.
Task<> ZQ_Popup_Level_Season::LoadDect(Ref<Image> picture, int kitchen)
{
    // Hidden first: a popup that is refreshed for another kitchen must not keep the old picture,
    // and a kitchen without one shows none.
    picture->GetNode().SetActive(false);
    const std::string address = Format("Assets/Duviriz/Act_Season/Fight/Sprites/{0}/level_decorate.png", kitchen);
    if (!Sprite::Exists(address)) co_return;
    const Sprite* sprite = co_await ZQAsyncLoader::LoadAssetAsync<Sprite>(address);
    if (!picture || !sprite) co_return;
    picture->SetSprite(sprite);
    // The pictures differ by kitchen, so the image takes the size of the new one before it becomes
    // visible.
    picture->SetNativeSize();
    picture->GetNode().SetActive(true);
}
