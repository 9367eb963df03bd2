#pragma once

#include <nlohmann/json.hpp>

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Lists as JSON, each in an object of its own, for readers that want an object at the top. What a record looks like there
// says its to_json and from_json.
namespace ZQJsonHelper
{
enum class Print { Compact, Pretty };

template <class T>
std::string Write(const char* member, const std::vector<T>& array, Print print)
{
    const nlohmann::ordered_json wrapper{{member, array}};
    constexpr auto Replace = nlohmann::ordered_json::error_handler_t::replace; // what is no text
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

// What ToJson wrote; none for anything else.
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
