#include "engine/base/PlugNames.h"

#include "engine/base/Format.h"

#include <set>

namespace
{
using Name = std::pair<std::string, std::string_view>; // with its list's place

Name NameIn(const PlugNames::List& list, std::string_view name)
{
    const std::string_view file = list.file_name();
    return {Format("{0}:{1}", file.substr(file.rfind('/') + 1), list.line()), name};
}

// Lists are filled before main().
std::set<Name>& Expected()
{
    static std::set<Name> names;
    return names;
}
} // namespace

void PlugNames::Expect(const List& list, std::string_view name) { Expected().insert(NameIn(list, name)); }

void PlugNames::Found(const List& list, std::string_view name) { Expected().erase(NameIn(list, name)); }

std::vector<std::string> PlugNames::Missing()
{
    std::vector<std::string> lines;
    for (const auto& [list, name] : Expected()) lines.push_back(Format("{0}: no member is named {1}", list, name));
    return lines;
}
