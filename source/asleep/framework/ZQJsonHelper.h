#pragma once

#include <nlohmann/json.hpp>

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Reads and writes arrays wrapped in an object, for JSON readers that need an object at the top level. An element type
// defines its format with to_json and from_json.
namespace ZQJsonHelper
{
enum class Print { Compact, Pretty };

template <class T>
std::string Write(const char* member, const std::vector<T>& array, Print print)
{
    const nlohmann::ordered_json wrapper{{member, array}};
    constexpr auto Replace = nlohmann::ordered_json::error_handler_t::replace; // invalid UTF-8 becomes U+FFFD
    return wrapper.dump(print == Print::Pretty ? 4 : -1, ' ', false, Replace);
}

// {"Items":[…]}
template <class T>
std::string ToJson(const std::vector<T>& array)
{
    return Write("Items", array, Print::Compact);
}

// {"data":[…]}
template <class T>
std::string ToJsonDatas(const std::vector<T>& array, Print print = Print::Compact)
{
    return Write("data", array, print);
}

// The inverse of ToJson; none when the text has another form.
template <class T>
std::optional<std::vector<T>> FromJson(std::string_view json)
{
    try
    {
        return nlohmann::ordered_json::parse(json).at("Items").get<std::vector<T>>();
    }
    catch (const nlohmann::json::exception&)
    {
        return std::nullopt;
    }
}
} // namespace ZQJsonHelper
