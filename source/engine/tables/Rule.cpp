/*
 * Builds the rules for columns, each a plain function together with the data it needs. The check
 * calls `holds` with a cell's text, and Expected fills the gaps of the description for the
 * message. A rule keeps views, so the text given to Like, InTable and the others must live as long
 * as the rule.
 */
#include "engine/tables/Rule.h"

#include "engine/assets/Assets.h"
#include "engine/base/ReadWhole.h"
#include "engine/scene/FieldValue.h"
#include "engine/tables/NamedEnum.h"

namespace
{
std::string Filled(std::string_view text, std::string_view with)
{
    std::string filled(text);
    // Only the first gap is filled; a text without one stays as it is.
    if (const std::size_t gap = filled.find("{}"); gap != filled.npos) filled.replace(gap, 2, with);
    return filled;
}

bool IsInRange(std::string_view cell, const Rule& rule, const OtherTables&)
{
    double number = 0;
    // Both bounds belong to the range.
    return ReadNumber(cell, number) && number >= rule.least && number <= rule.most;
}
bool IsInTable(std::string_view cell, const Rule& rule, const OtherTables& tables)
{
    return tables.Have(rule.of, cell);
}

// "1-2-10" becomes "#-#-#".
std::string ShapeOf(std::string_view text)
{
    std::string shape;
    for (const char letter : text)
        if (letter < '0' || letter > '9')
            shape += letter;
        else if (!shape.ends_with('#'))
            shape += '#';
    return shape;
}

bool IsLike(std::string_view cell, const Rule& rule, const OtherTables&)
{
    constexpr std::string_view AndSoOn = "…";
    std::string_view examples = rule.of;
    char separator = '\0'; // in no text
    if (examples.ends_with(AndSoOn))
    {
        // For "1_60,…" the ending goes, the comma before it becomes the separator and "1_60"
        // remains as the example, so "2_5,3_90" is checked as two entries. The ending is several
        // bytes long, hence its size().
        examples.remove_suffix(AndSoOn.size());
        separator = examples.back();
        examples.remove_suffix(1);
    }
    const auto isLikeOne = [examples](std::string_view entry) {
        // With the examples "1|2_5", 7 and 3_4 pass, but 3_4_5 has the shape #_#_# and fails.
        const auto isAlike = [entry](std::string_view example) { return ShapeOf(entry) == ShapeOf(example); };
        return std::ranges::any_of(SplitList(examples, '|'), isAlike);
    };
    return !cell.empty() && std::ranges::all_of(SplitList(cell, separator), isLikeOne);
}

bool IsAsset(std::string_view cell, const Rule& rule, const OtherTables&)
{
    return Assets::Exists(Filled(rule.of, cell));
}
bool IsMember(std::string_view cell, const Rule& rule, const OtherTables&)
{
    int number = 0;
    // Stricter than NameOf: a number without a member fails the check.
    return ReadWhole(cell, number) && !MemberName(rule.of, number).empty();
}
} // namespace

Rule Between(double least, double most) { return {"a number from {} to {}", &IsInRange, {}, least, most}; }
Rule InTable(std::string_view column) { return {"a row of {}", &IsInTable, column}; }
Rule Like(std::string_view example) { return {"something like {}", &IsLike, example}; }
Rule AssetAt(std::string_view address) { return {"an asset {}", &IsAsset, address}; }
Rule MemberOf(std::string_view members) { return {"one of {}", &IsMember, members}; }

std::string Expected(const Rule& rule)
{
    // The first call puts `least` in the first gap and leaves the second for `most`.
    if (rule.holds == &IsInRange) return Filled(Filled(rule.expected, WriteNumber(rule.least)), WriteNumber(rule.most));
    return Filled(rule.expected, rule.of);
}
