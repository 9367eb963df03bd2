#pragma once

#include "framework/util/OutsideJson.h"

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
            const nlohmann::json result = OutsideJson::Parse(text).value("rd", nlohmann::json());
            return result.is_null() ? AgeServiceReply{} : AgeServiceReply{Data::From(result)};
        }
        catch (const std::exception&)
        {
            return std::nullopt;
        }
    }
};

struct ZQNetTimeStruct_RD
{
    std::int64_t ts = 0; // milliseconds since 1970, UTC
    int suc = 0;         // 0 is success

    static ZQNetTimeStruct_RD From(const nlohmann::json& result)
    {
        using namespace OutsideJson;
        return {.ts = WholeNumber<std::int64_t>(result, "ts"), .suc = WholeNumber<int>(result, "suc")};
    }
};
using ZQNetTimeStruct = AgeServiceReply<ZQNetTimeStruct_RD>;

struct ZQNppaVerifyResponseData
{
    int st = 0; // 1 and 3: the identity is accepted

    static ZQNppaVerifyResponseData From(const nlohmann::json& result)
    {
        return {.st = OutsideJson::WholeNumber<int>(result, "st")};
    }
};
using ZQNppaVerifyResponse = AgeServiceReply<ZQNppaVerifyResponseData>;
