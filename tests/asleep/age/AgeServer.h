#pragma once

#include "HttpServer.h"

#include "asleep/age/ZQAgeSDK.h"

#include <atomic>

// The time and the verification service. The age rules ask these while it lives.
class AgeServer
{
public:
    AgeServer() { ZQAgeSDK::ApiHost = m_server.Url(""); }
    ~AgeServer() { ZQAgeSDK::ApiHost = m_host; }

    static constexpr DateTime Down = Year1970; // the time service answers nonsense
    void SetTime(DateTime time) { m_time = (time - Year1970) / std::chrono::milliseconds(1); }

    static constexpr int Nonsense = 0, Error = 500;
    std::atomic<int> status = 1; // of each verification
    std::atomic<int> requests = 0;

private:
    HttpServer::Reply Answer(const std::string& request)
    {
        requests++;
        if (request.starts_with("GET /timer/now"))
            return {200, m_time ? R"({"rd":{"suc":0,"ts":)" + std::to_string(m_time) + "}}" : "broken"};
        if (status == Error) return {500, ""};
        return {200, status == Nonsense ? "<html>" : R"({"suc":0,"rd":{"st":)" + std::to_string(status) + "}}"};
    }

    const std::string m_host = ZQAgeSDK::ApiHost;
    std::atomic<std::int64_t> m_time = 0;
    const HttpServer m_server{[this](const std::string& request) { return Answer(request); }};
};

// An identity number with this birth date, "20110101".
inline std::string CardNumber(const std::string& birthDate)
{
    const std::string digits = "110101" + birthDate + "123";
    return digits + ZQIDCard::CalculateVerifyCode(digits);
}
