/*
 * Offers a level of the ladder with the row of steps above the usual start popup. FindLevel loads
 * the kitchen's tables, looks up the row for the offered number and packs both into Data, or gives
 * nothing if that fails. OnUpdateUI then draws the steps from Data's number.
 */
#include "events/ladders/voyage/fight/VoyageStartPopup.h"

#include "framework/core/ZQDebug.h"
#include "map/event/EventMapScene.h"

VoyageStartPopup::Data VoyageStartPopup::SampleOf(LevelType type)
{
    const CF2_1 row{.m = Enum_CF2_1_m::CustomerMode, .t = Enum_CF2_1_t::EarnCoins, .m1_Real = 12, .t1_Real = 280};
    return {.level = {{.level = 3}, row, {.type = type}}, .number = 3};
}

void VoyageStartPopup::Bind(Binder& b)
{
    LevelStartPopup::Bind(b);
    b.Node("Bg/ActPro", m_ActPro);
}

void VoyageStartPopup::OnUpdateUI()
{
    LevelStartPopup::OnUpdateUI();
    m_ActPro->OnUpdateUI(data.number, ZQ_Popup_ActProgressEnum::Level);
}

Task<std::optional<LevelStartPopup::Data>> VoyageStartPopup::FindLevel(Offer offer, std::string fromlocation,
                                                                       Errors errors, IfMissing ifMissing)
{
    ZQ_FightManager::Level place{offer.world, offer.kitchen, offer.number};
    // It captures place by reference, so a report names the level being tried at that moment:
    // first the one asked for, and 1 after the fallback.
    const auto report = [&](const char* error) {
        ZQDebug::LogError(Format(error, fromlocation, place.worldId, place.kitchenId, place.level, place.star));
    };
    const auto tables = co_await LoadKitchen(offer.world, offer.kitchen, offer.type);
    if (!tables->IsComplete())
    {
        report(errors.noTables);
        co_return std::nullopt;
    }
    const CF2_1* row = tables->GetLevelConfigByLevelStar(place.level, place.star);
    if (!row && ifMissing == IfMissing::OfferFirst)
    {
        report(errors.noLevel);
        place.level = 1;
        row = tables->GetLevelConfigByLevelStar(place.level, place.star);
    }
    // Reached with no row if the caller chose GiveUp, or if level 1 is missing as well.
    if (!row)
    {
        report(errors.noLevel);
        co_return std::nullopt;
    }
    // The number comes from place and not from offer, so that after a fallback the steps show
    // level 1 too.
    co_return Data{.level = {place, *row, {.type = offer.type}},
                   .number = place.level,
                   .startLog = offer.startLog,
                   .leaveMap = &EventMapScene::Leave};
}
