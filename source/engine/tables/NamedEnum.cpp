/*
 * Looks up an enumeration's members in the text of its own declaration. Both lookups walk that
 * list through FindMember and differ only in the test they pass; the first match wins, and the
 * name found is a view into the list.
 */
#include "engine/tables/NamedEnum.h"

#include "engine/base/ReadWhole.h"
#include "engine/base/Trim.h"
#include "engine/scene/FieldValue.h"

namespace
{
struct Member
{
    std::string_view name;
    int number;
};

// As in C++, a member without a number follows the one before.
template <class IsWanted>
std::optional<Member> FindMember(std::string_view members, const IsWanted& isWanted)
{
    // Starting from -1 gives the first member 0: "A, B = 5, C" yields 0, 5 and 6.
    Member member{"", -1};
    for (const std::string_view text : SplitList(members, ','))
    {
        const std::size_t equals = text.find('=');
        member = {Trim(text.substr(0, equals)), member.number + 1};
        if (equals != text.npos) ReadWhole(Trim(text.substr(equals + 1)), member.number);
        if (isWanted(member)) return member;
    }
    return std::nullopt;
}
} // namespace

std::string_view MemberName(std::string_view members, int number)
{
    const auto member = FindMember(members, [=](const Member& known) { return known.number == number; });
    return member ? member->name : "";
}

std::optional<int> MemberNumber(std::string_view members, std::string_view name)
{
    const auto member = FindMember(members, [=](const Member& known) { return known.name == name; });
    return member ? std::optional(member->number) : std::nullopt;
}
