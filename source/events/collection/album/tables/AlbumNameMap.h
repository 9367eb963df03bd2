#pragma once

#include "config/Rules.h"

// The name of a card or a set in one album. All albums share the same card rows.
struct AlbumNameMap
{
    int id = 0;
    std::string activityName;
    int cardId = 0;
    int setId = 0; // for a row that names a set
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
