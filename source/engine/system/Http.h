#pragma once

#include "engine/time/Task.h"

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

// Non-blocking HTTP requests.
namespace Http
{
using Fields = std::vector<std::pair<std::string, std::string>>;

struct Request
{
    std::string url; // http or https; certificates are checked
    Fields headers;
    std::optional<std::string> body; // posted as it is
    Fields form;                     // posted as multipart/form-data
    double seconds = 10;             // the timeout
};

enum class Failure {
    None,
    Connection, // no response, or an incomplete one
    Protocol,   // a status other than 2xx
    Data        // the body is too long or packed
};

// The game's servers send a few hundred bytes.
constexpr std::size_t LongestBody = 1 << 20;

struct Answer
{
    Failure failure = Failure::None;
    std::string error; // for the log
    int status = 0;
    std::string body;
};

// A pending request. Releasing it cancels the request, and its callback never runs.
using Call = std::shared_ptr<void>;
[[nodiscard]] Call Send(Request request, std::function<void(const Answer&)> answered);
// For tasks: `const Http::Answer answer = co_await Http::Get(url);`
Task<Answer> Fetch(Request request);
Task<Answer> Get(std::string url, double seconds = 10);

// Call once a frame: runs the callbacks of finished requests.
void Poll();
bool IsWaiting(); // for an answer
// Stories and tests run offline, where every request fails at the next Poll.
void SetOnline(bool online);

// URL-encodes form fields for a request's body.
std::string FormText(const Fields& fields);
} // namespace Http
