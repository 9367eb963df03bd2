#pragma once

#include "config/Rules.h"

// What a card or a page is called in this album. All albums share the cards themselves.
struct AlbumNameMap
{
    int id = 0;
    std::string activityName;
    int cardId = 0;
    int setId = 0; // where there is no card
    int cardName = 0;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("activityName", activityName, InTable("PopupDataConfig.resourceName"));
        has.Optional("cardId", cardId, InTable("AlbumCardConfig"));
        has.Optional("setId", setId, InTable("AlbumSetConfig"));
        has.Column("cardName", cardName, TextId);
    }
};
