#pragma once

#include <string>
#include <string_view>

// Access to the other tables, for rules that check references.
class OtherTables
{
public:
    // How many rows of the table have this cell: in "AvatarConfig" as their key, in "ShopDataConfig.discount" in that column.
    virtual int Count(std::string_view column, std::string_view cell) const = 0;
    bool Have(std::string_view column, std::string_view cell) const { return Count(column, cell) > 0; }

protected:
    ~OtherTables() = default;
};

// A constraint on a column, checked by the build and never at run time. Cells arrive as text. A new kind of rule is a
// function and its description; see config/Rules.h.
struct Rule
{
    std::string_view expected; // "a number from {}"
    bool (*holds)(std::string_view cell, const Rule& rule, const OtherTables& tables) = nullptr;
    std::string_view of{}; // replaces the {}
    double least = 0, most = 0;
};

Rule Between(double least, double most);
// A row of that table, known by its key or by the column: "AvatarConfig", "ShopDataConfig.product_id_internal".
Rule InTable(std::string_view column);
// Written like the example, with other numbers: "1-2-10-3". "1|2_5" gives a choice, and "1_60,…" is a list of such.
Rule Like(std::string_view example);
// An asset at the address, with the cell for its {}.
Rule AssetAt(std::string_view address);
Rule MemberOf(std::string_view members);

std::string Expected(const Rule& rule);
