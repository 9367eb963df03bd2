#pragma once

#include "config/Rules.h"

// What comes on top of a gift bag of the album.
struct AlbumGiftBagConfig
{
    int id = 0;
    std::string ref_product_id;
    int index = 0;
    int diamond = 0, coin = 0;
    std::string props;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("ref_product_id", ref_product_id, ProductId);
        has.Column("index", index);
        has.Column("diamond", diamond);
        has.Column("coin", coin);
        has.Optional("props", props, ItemList);
    }
};
