#pragma once

#include "engine/tables/NamedEnum.h"
#include "engine/tables/Rule.h"

#include <string>
#include <string_view>
#include <variant>
#include <vector>

// A row's schema, declared once, right below its fields. The file reader, the build's check and the driver's `see
// table` all come from it:
//
//     struct AlbumCardConfig
//     {
//         int id = 0, setId = 0, cardLevel = 0;
//         bool isGolden = false;
//
//         void Describe(Columns& has)
//         {
//             has.Key("id", id);
//             has.Column("setId", setId, InTable("AlbumSetConfig"));
//             has.Column("cardLevel", cardLevel, Between(1, 5));
//             has.Column("isGolden", isGolden);
//         }
//     };
//
// A std::vector<int> is written "3020;3030", and the rule applies to each number.
class Columns
{
public:
    // Unique among the rows. For a key of two columns, `within` is the other one's value.
    template <class T>
    void Key(std::string_view name, T& value, int within = 0, const Rule& rule = {})
    {
        Visit(name, value, Place::Key, rule, within);
    }
    template <class T>
    void Column(std::string_view name, T& value, const Rule& rule = {})
    {
        Visit(name, value, Place::Needed, rule);
    }
    // A number that never falls from one row to the next, among those with the same `within`.
    template <class T>
    void Rising(std::string_view name, T& value, int within, const Rule& rule = {})
    {
        Visit(name, value, Place::Rising, rule, within);
    }
    // 0 or an empty text means none, and is exempt from the rule.
    template <class T>
    void Optional(std::string_view name, T& value, const Rule& rule = {})
    {
        Visit(name, value, Place::Optional, rule);
    }

protected:
    ~Columns() = default;

    enum class Place { Key, Needed, Rising, Optional };
    struct Cell
    {
        std::string_view name;
        std::variant<int*, float*, bool*, std::string*, std::vector<int>*> value;
        Place place;
        const Rule& rule;
        int within;
    };
    virtual void See(const Cell& cell) = 0;

private:
    template <class T>
    void Visit(std::string_view name, T& value, Place place, const Rule& rule, int within = 0)
    {
        if constexpr (NamedEnum<T>)
        {
            int number = static_cast<int>(value);
            See({name, &number, place, rule.holds ? rule : MemberOf(MembersOf(T{})), within});
            value = static_cast<T>(number);
        }
        else
            See({name, &value, place, rule, within});
    }
};
