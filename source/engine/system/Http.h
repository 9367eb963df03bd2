#pragma once

#include "engine/time/Task.h"

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

// Asks servers on the network, and never waits for them.
namespace Http
{
using Fields = std::vector<std::pair<std::string, std::string>>;

struct Request
{
    std::string url; // http or https; certificates are checked
    Fields headers;
    std::optional<std::string> body; // posted as it is
    Fields form;                     // posted as multipart/form-data
    double seconds = 10;             // how long to hope for an answer
};

enum class Failure {
    None,
    Connection, // nobody answered, or not to the end
    Protocol,   // the server said no
    Data        // what it said can't be used
};

struct Answer
{
    Failure failure = Failure::None;
    std::string error; // in words
    int status = 0;
    std::string body;
};

// A request under way. Who lets go of it gets no answer any more.
using Call = std::shared_ptr<void>;
[[nodiscard]] Call Send(Request request, std::function<void(const Answer&)> answered);
// For tasks: `const Http::Answer answer = co_await Http::Get(url);`
Task<Answer> Get(std::string url, double seconds = 10);

// Once a frame: brings the answers that have come.
void Poll();
// Stories and tests play without a network: then nobody answers, and that at once.
void SetOnline(bool online);

// Fields as a web page posts them, to be a request's body.
std::string FormText(const Fields& fields);
} // namespace Http
