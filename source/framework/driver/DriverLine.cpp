/*
 * Gives commands checked access to their arguments: a missing or malformed one throws a Mistake,
 * while an object that merely differs makes Matches return false.
 */
#include "framework/driver/DriverLine.h"

#include "engine/scene/FieldValue.h"

const std::string& DriverLine::operator[](std::size_t i) const
{
    if (!Has(i)) throw Mistake("argument " + std::to_string(i + 1) + " is missing");
    return m_arguments[i];
}

double DriverLine::Number(std::size_t i) const
{
    double number = 0;
    if (!ReadNumber((*this)[i], number)) throw Mistake("\"" + (*this)[i] + "\" is not a number");
    return number;
}

bool DriverLine::Matches(const Json& object, std::size_t first) const
{
    for (std::size_t i = first; Has(i); i++)
    {
        const std::string& pair = m_arguments[i];
        // Only the first equals sign splits, so the value may contain more.
        const std::size_t equals = pair.find('=');
        if (equals == pair.npos) throw Mistake("\"" + pair + "\" is not member=value");
        const auto member = object.find(pair.substr(0, equals));
        if (member == object.end()) return false;
        // Strings compare without their quotes, anything else by its JSON text: 3 matches "3" but
        // not "3.0".
        if ((member->is_string() ? member->get<std::string>() : member->dump()) != pair.substr(equals + 1))
            return false;
    }
    return true;
}
