#include "engine/tables/NamedEnum.h"

#include "engine/scene/FieldValue.h"

#include <charconv>

namespace
{
// Stops when `visit` returns true.
template <class Use>
void ForEachMember(std::string_view members, const Use& use)
{
    int number = -1;
    for (const std::string_view member : SplitList(members, ','))
    {
        const std::size_t equals = member.find('=');
        number++;
        if (equals != member.npos)
            std::from_chars(member.data() + member.find_first_not_of(' ', equals + 1), member.data() + member.size(),
                            number);
        if (use(member.substr(0, member.find_first_of(" =")), number)) return;
    }
}
} // namespace

std::string_view MemberName(std::string_view members, int number)
{
    std::string_view found;
    ForEachMember(members, [&](std::string_view name, int value) {
        if (value == number) found = name;
        return value == number;
    });
    return found;
}

std::optional<int> MemberNumber(std::string_view members, std::string_view name)
{
    std::optional<int> found;
    ForEachMember(members, [&](std::string_view member, int value) {
        if (member == name) found = value;
        return member == name;
    });
    return found;
}
