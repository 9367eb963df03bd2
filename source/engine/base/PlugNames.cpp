/*
 * Holds the names still awaited: Expect adds one, Found strikes it off, and Missing reports the
 * rest, sorted by file, line and name.
 */
#include "engine/base/PlugNames.h"

#include "engine/base/Format.h"

#include <set>
#include <tuple>

namespace
{
using Name = std::tuple<std::string_view, std::uint_least32_t, std::string_view>; // after its list's file and line

Name NameIn(const PlugNames::List& list, std::string_view name) { return {list.file_name(), list.line(), name}; }

// Lists are filled before main().
std::set<Name>& Expected()
{
    // Made at first use, so it is ready whichever file's lists are initialized first.
    static std::set<Name> names;
    return names;
}
} // namespace

void PlugNames::Expect(const List& list, std::string_view name) { Expected().insert(NameIn(list, name)); }

// Erasing a name that the order doesn't mention does nothing.
void PlugNames::Found(const List& list, std::string_view name) { Expected().erase(NameIn(list, name)); }

std::vector<std::string> PlugNames::Missing()
{
    std::vector<std::string> lines;
    for (const auto& [file, line, name] : Expected())
        lines.push_back(Format("{0}:{1}: no member is named {2}", file.substr(file.rfind('/') + 1), line, name));
    return lines;
}
