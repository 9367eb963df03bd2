#pragma once

#include "config/BigInteger.h"
#include "config/Ids.h"
#include "config/Rules.h"

#include <array>
#include <optional>

// The numeric forms of one text parameter. Each is parsed on its first read and then kept; 0 when the text is no such number.
class ParsedParameter
{
public:
    int Int(const std::string& text);
    float Float(const std::string& text);

    // asleep
    const BigInteger& Big(const std::string& text);

private:
    std::optional<int> m_int;
    std::optional<float> m_float;
    std::optional<BigInteger> m_big;
};

// The name of an item's sprite in the list of ZQResourceLoader.prefab.
std::string ItemIconName(int item);

// A row of the global key table: a key and up to eight text parameters. Keys about items, worlds or kitchens have a row for
// each of them.
struct CD0_GConfig
{
    int id = 0;
    Enum_CD0_GConfig_k k{};
    std::string p1, p2, p3, p4, p5, p6, p7, p8;
    mutable std::array<ParsedParameter, 8> parsed{};

    int p1_vint() const { return parsed[0].Int(p1); }
    int p2_vint() const { return parsed[1].Int(p2); }
    int p3_vint() const { return parsed[2].Int(p3); }
    int p4_vint() const { return parsed[3].Int(p4); }
    int p5_vint() const { return parsed[4].Int(p5); }

    // What the parameters hold, by key.
    int DefaultValue() const { return p1_vint(); } // of a value that the player has once
    int InitialValue() const { return p2_vint(); } // S_PropState, S_PropCount: of an item
    int PriceOfOne() const { return p2_vint(); }   // PropPrice, in diamonds
    int PriceOfThree() const { return p3_vint(); }
    int UnlockKitchen() const { return p2_vint(); } // PropUnlockLevel
    int UnlockLevel() const { return p3_vint(); }
    int NameText() const { return p2_vint(); } // PropList
    int DescriptionText() const { return p3_vint(); }
    // PropList: an item of an event is worth this while the event rests, and the event itself shows it.
    bool IsOfEvent() const { return !p4.empty(); }
    int DiamondsAtRest() const { return p4_vint(); }
    int CoinsAtRest() const { return p5_vint(); }
    int YachtKitchen() const { return p1_vint(); } // OpenYachtKitchen_Id, and the kitchen of a map that it looks like
    int LenderWorld() const { return p2_vint(); }
    int LenderKitchen() const { return p3_vint(); }

    CD0_GConfig Clone() const { return {id, k, p1, p2, p3, p4, p5, p6, p7, p8}; } // with nothing parsed yet
    void Describe(Columns& has);

    // asleep
    int p6_vint() const { return parsed[5].Int(p6); }
    int p7_vint() const { return parsed[6].Int(p7); }
    int p8_vint() const { return parsed[7].Int(p8); }
    float p1_vfloat() const { return parsed[0].Float(p1); }
    float p2_vfloat() const { return parsed[1].Float(p2); }
    float p3_vfloat() const { return parsed[2].Float(p3); }
    float p4_vfloat() const { return parsed[3].Float(p4); }
    float p5_vfloat() const { return parsed[4].Float(p5); }
    float p6_vfloat() const { return parsed[5].Float(p6); }
    float p7_vfloat() const { return parsed[6].Float(p7); }
    float p8_vfloat() const { return parsed[7].Float(p8); }
    const BigInteger& p1_BigInteger() const { return parsed[0].Big(p1); }
    const BigInteger& p2_BigInteger() const { return parsed[1].Big(p2); }
    const BigInteger& p3_BigInteger() const { return parsed[2].Big(p3); }
    const BigInteger& p4_BigInteger() const { return parsed[3].Big(p4); }
    const BigInteger& p5_BigInteger() const { return parsed[4].Big(p5); }
    const BigInteger& p6_BigInteger() const { return parsed[5].Big(p6); }
    const BigInteger& p7_BigInteger() const { return parsed[6].Big(p7); }
    const BigInteger& p8_BigInteger() const { return parsed[7].Big(p8); }
};
