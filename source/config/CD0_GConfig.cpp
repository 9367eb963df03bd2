/*
 * Reads the text parameters of the key table as numbers, and tells the table's checks what each
 * parameter may hold. ParsedParameter parses a cell when it is first asked for and keeps the
 * result, while Describe chooses the rules by the row's key. The icon rule and the item's display
 * share ItemIconName, so both mean the same sprite.
 */
#include "config/CD0_GConfig.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/assets/Assets.h"
#include "engine/base/ReadWhole.h"
#include "engine/base/Trim.h"
#include "ui/sprites/ZQResourceLoader.h"

namespace
{
template <class Number>
Number ParseOrZero(std::string_view text)
{
    text = Trim(text);
    // A single plus is dropped, but "+-5" keeps its own, so that it isn't taken for -5.
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    Number number = 0;
    return ReadWhole(text, number) ? number : 0;
}

// Fails when the prefab or its atlas is missing. Empty places in the list are skipped, and a cell
// that is no number is looked up as item 0.
bool HasIcon(std::string_view cell, const Rule&, const OtherTables&)
{
    // Held until the end, because the list below points into this template.
    const auto source = Assets::LoadTemplate(ZQResourceLoader::ResourcePath);
    const ZQ_SpriteAtlas* list = source ? source->Root().Get<ZQ_SpriteAtlas>() : nullptr;
    const std::string name = ItemIconName(ParseOrZero<int>(cell));
    return list && std::ranges::any_of(list->m_Sprites, [&](auto* sprite) { return sprite && sprite->Name() == name; });
}
const Rule ItemWithIcon{"an item whose icon is in the list of ZQResourceLoader.prefab", &HasIcon};
} // namespace

std::string ItemIconName(int item)
{
    return item == static_cast<int>(Enum_CD0_GConfig_data::SkipAd) ? "reward_skip" : std::to_string(item);
}

// The text counts only at the first read; a later change to it goes unnoticed. A 0 from a bad text
// is kept too. Int, Float and Big each keep their own result.
int ParsedParameter::Int(const std::string& text) { return m_int ? *m_int : m_int.emplace(ParseOrZero<int>(text)); }

float ParsedParameter::Float(const std::string& text)
{
    return m_float ? *m_float : m_float.emplace(ParseOrZero<float>(text));
}

const BigInteger& ParsedParameter::Big(const std::string& text) { return m_big ? *m_big : m_big.emplace(text); }

void CD0_GConfig::Describe(Columns& has)
{
    using Key = Enum_CD0_GConfig_k;
    // A rule that the switch leaves alone sets no condition, so keys without a case accept any
    // parameters.
    Rule first, second, third, fourth, fifth;
    switch (k)
    {
    case Key::LatestEnabledWorldId:
    case Key::WorldLevelConfig: first = InTable("MapWorldConfig"); break;
    case Key::OpenDiningCarKitchen_World1_Kitchen2:
    case Key::OpenEndlessChallengeKitchen_World1_Kitchen2:
        first = InTable("MapWorldConfig");
        second = InTable("MapKitchenConfig.kitchen");
        break;
    case Key::OpenSeasonKitchen_World1_Kitchen2: // the seasons' own kitchens, which aren't on the map
        // Both bounds are the same, so 902 is the only world accepted.
        first = Between(902, 902);
        second = Between(1, 99);
        break;
    case Key::S_PropState:
    case Key::S_PropCount:
        first = ItemId;
        second = Between(0, 999);
        break;
    case Key::PropList:
        first = ItemWithIcon;
        second = third = TextId;
        fourth = fifth = Between(0, 999);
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
    // May be empty, unlike the columns above: IsOfEvent takes a filled p4 as the mark of an
    // event's item.
    has.Optional("p4", p4, fourth);
    has.Optional("p5", p5, fifth);
    has.Column("p6", p6);
    has.Column("p7", p7);
    has.Column("p8", p8);
}
