#pragma once

#include <nlohmann/json.hpp>

#include <cstdint>
#include <optional>
#include <string>

// What the time and the verification service reply: {"rd":{…}}.
template <class Data>
struct AgeServiceReply
{
    std::optional<Data> rd; // none after a failure of the service

    // None if the text is no such reply.
    static std::optional<AgeServiceReply> Read(const std::string& text)
    {
        try
        {
            const auto json = nlohmann::json::parse(text).get<std::map<std::string, nlohmann::json>>();
            const auto result = json.find("rd");
            if (result == json.end() || result->second.is_null()) return AgeServiceReply{};
            return AgeServiceReply{result->second.get<Data>()};
        }
        catch (const nlohmann::json::exception&)
        {
            return std::nullopt;
        }
    }
};

struct ZQNetTimeStruct_RD
{
    std::int64_t ts = 0; // milliseconds since 1970, UTC
    int suc = 0;         // 0 is success
};
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(ZQNetTimeStruct_RD, ts, suc)
using ZQNetTimeStruct = AgeServiceReply<ZQNetTimeStruct_RD>;

struct ZQNppaVerifyResponseData
{
    int st = 0; // 1 and 3: the identity is accepted
};
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(ZQNppaVerifyResponseData, st)
using ZQNppaVerifyResponse = AgeServiceReply<ZQNppaVerifyResponseData>;
