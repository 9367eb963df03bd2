#pragma once

#include "config/Rules.h"

// The extra reward of one of the album's gift bags.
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
