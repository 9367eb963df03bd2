#include "config/CD0_GConfig.h"

#include <cstdlib>

void CD0_GConfig::Describe(Columns& has)
{
    using Key = Enum_CD0_GConfig_k;
    Rule first, second, third;
    switch (k)
    {
    case Key::LatestEnabledWorldId:
    case Key::WorldLevelConfig: first = InTable("MapWorldConfig"); break;
    case Key::OpenDiningCarKitchen_World1_Kitchen2:
    case Key::OpenSeasonKitchen_World1_Kitchen2:
    case Key::OpenEndlessChallengeKitchen_World1_Kitchen2:
        first = InTable("MapWorldConfig");
        second = InTable("MapKitchenConfig.kitchen");
        break;
    case Key::S_PropState:
    case Key::S_PropCount:
        first = ItemId;
        second = Between(0, 999);
        break;
    case Key::PropList:
        first = ItemId;
        second = third = TextId;
        break;
    case Key::PropPrice:
        first = ItemId;
        second = third = Between(1, 9999);
        break;
    case Key::PropUnlockLevel:
        first = ItemId;
        second = InTable("MapKitchenConfig.kitchen");
        third = Between(1, 99);
        break;
    default: break;
    }

    has.Key("id", id);
    has.Column("k", k);
    has.Column("p1", p1, first);
    has.Column("p2", p2, second);
    has.Column("p3", p3, third);
    has.Column("p4", p4);
    has.Column("p5", p5);
    has.Column("p6", p6);
    has.Column("p7", p7);
    has.Column("p8", p8);
}

int CD0_GConfig::Number(const std::string& text)
{
    char* end = nullptr;
    const long number = std::strtol(text.c_str(), &end, 10);
    while (std::isspace(static_cast<unsigned char>(*end))) end++;
    return *end || number != static_cast<int>(number) ? 0 : static_cast<int>(number);
}
