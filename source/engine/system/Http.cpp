/*
 * Runs HTTP requests through one shared curl multi handle, without threads of its own. Send builds
 * a Transfer, which joins that handle; each Poll moves all transfers on and passes the finished
 * ones to Transfer::End, which makes the Answer and runs the callback. Destroying a Transfer
 * earlier takes it out, and that is how a request is cancelled. The shared handle, the counter and
 * the online flag have no lock, so all calls belong on one thread.
 */
#include "engine/system/Http.h"

#include "engine/base/Trim.h"

#include <curl/curl.h>

namespace
{
// Ends the transfer of a packed body. A few packed bytes can hold gigabytes, or go on for ever without giving any; the game
// never asks for them.
std::size_t CheckHeader(const char* bytes, std::size_t, std::size_t count, void*)
{
    // Case and blanks are dropped before comparing, so "Transfer-Encoding: Chunked" becomes
    // "transfer-encoding:chunked". Returning 0 instead of the count makes curl stop with
    // CURLE_WRITE_ERROR, which End reports as Failure::Data.
    std::string line;
    for (const unsigned char letter : Trim({bytes, count}))
        if (letter != ' ') line += static_cast<char>(std::tolower(letter));
    const bool hasEncoding = line.starts_with("content-encoding:") || line.starts_with("transfer-encoding:");
    const bool isInChunks = line == "transfer-encoding:chunked"; // which only says how the body is sent
    return hasEncoding && !isInChunks ? 0 : count;
}

// All connections, kept open between requests to the same server.
std::shared_ptr<CURLM> Connections()
{
    // The static initializer runs once, so curl is set up before the first handle exists.
    static const std::shared_ptr<CURLM> connections = [] {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        return std::shared_ptr<CURLM>(curl_multi_init(), curl_multi_cleanup);
    }();
    return connections;
}
// Raised by the constructor of a Transfer and lowered by Leave; at 0, Poll has nothing to do.
int underWay = 0;
bool isOnline = true;

// One request from its start to its answer. It owns the easy handle, the headers and the form.
// Curl keeps plain pointers to the object and its members, so it must stay at one address until
// the handle is cleaned up, and can't be copied.
class Transfer
{
public:
    Transfer(Http::Request request, std::function<void(const Http::Answer&)> answered);
    ~Transfer();
    Transfer(const Transfer&) = delete;

    // Runs the callback last, because it may destroy the transfer.
    static void End(CURL* handle, CURLcode result);

private:
    static std::size_t Receive(const char* bytes, std::size_t, std::size_t count, Transfer* transfer);
    void Leave();

    // Its own share keeps the multi handle alive until this transfer has left it, even if the
    // static one is destroyed first when the program ends.
    const std::shared_ptr<CURLM> m_connections = Connections();
    CURL* m_handle = curl_easy_init();
    curl_slist* m_headers = nullptr;
    curl_mime* m_form = nullptr;
    const Http::Request m_request; // the handle points into its strings
    std::function<void(const Http::Answer&)> m_answered;
    std::string m_body;
    char m_error[CURL_ERROR_SIZE] = "";
    bool m_isUnderWay = true;
};

Transfer::Transfer(Http::Request request, std::function<void(const Http::Answer&)> answered)
    : m_request(std::move(request)), m_answered(std::move(answered))
{
    // curl_easy_setopt takes variadic arguments, so nothing converts a value to the type that the
    // option expects. Hence 1L and the casts to long and curl_off_t.
    const auto set = [this](CURLoption option, auto value) { curl_easy_setopt(m_handle, option, value); };
    set(CURLOPT_URL, isOnline ? m_request.url.c_str() : ""); // an empty URL fails at once
    set(CURLOPT_PROTOCOLS_STR, "http,https");
    // No redirect may downgrade a secure request: only one that asks for plain http can be sent on to plain http.
    set(CURLOPT_REDIR_PROTOCOLS_STR, m_request.url.starts_with("http://") ? "http,https" : "https");
    set(CURLOPT_FOLLOWLOCATION, 1L);
    set(CURLOPT_MAXREDIRS, 10L);
    set(CURLOPT_TIMEOUT_MS, static_cast<long>(m_request.seconds * 1000));
    set(CURLOPT_NOSIGNAL, 1L);
    set(CURLOPT_QUICK_EXIT, 1L); // don't wait for a pending DNS lookup
    set(CURLOPT_PRIVATE, this);
    set(CURLOPT_ERRORBUFFER, m_error);
    set(CURLOPT_HEADERFUNCTION, CheckHeader);
    set(CURLOPT_WRITEFUNCTION, Receive);
    set(CURLOPT_WRITEDATA, this);

    // Curl copies each line, so the temporary string may go, but the list itself must live as long
    // as the transfer.
    for (const auto& [name, value] : m_request.headers)
        m_headers = curl_slist_append(m_headers, (name + ": " + value).c_str());
    set(CURLOPT_HTTPHEADER, m_headers);
    // Curl doesn't copy this body, but reads it from m_request while sending. With the size given,
    // it may contain zero bytes.
    if (m_request.body)
    {
        set(CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(m_request.body->size()));
        set(CURLOPT_POSTFIELDS, m_request.body->data());
    }
    if (!m_request.form.empty())
    {
        m_form = curl_mime_init(m_handle);
        for (const auto& [name, value] : m_request.form)
        {
            curl_mimepart* part = curl_mime_addpart(m_form);
            curl_mime_name(part, name.c_str());
            curl_mime_data(part, value.data(), value.size());
        }
        set(CURLOPT_MIMEPOST, m_form);
    }
    // This only queues the request. It moves on in Poll, so the callback can't run before Send has
    // returned.
    curl_multi_add_handle(m_connections.get(), m_handle);
    underWay++;
}

Transfer::~Transfer()
{
    // The handle must leave the multi handle before it is cleaned up, and the form and headers are
    // freed only when no handle uses them any more.
    Leave();
    curl_easy_cleanup(m_handle);
    curl_mime_free(m_form);
    curl_slist_free_all(m_headers);
}

void Transfer::Leave()
{
    // End leaves first and the destructor comes here again; the flag keeps underWay from being
    // lowered twice.
    if (!std::exchange(m_isUnderWay, false)) return;
    curl_multi_remove_handle(m_connections.get(), m_handle);
    underWay--;
}

std::size_t Transfer::Receive(const char* bytes, std::size_t, std::size_t count, Transfer* transfer)
{
    // A body of exactly 1048576 bytes still passes. One byte more returns 0, which curl treats as
    // a write error.
    if (transfer->m_body.size() + count > Http::LongestBody) return 0;
    transfer->m_body.append(bytes, count);
    return count;
}

void Transfer::End(CURL* handle, CURLcode result)
{
    Transfer* transfer = nullptr;
    long status = 0;
    // Gives back the `this` that the constructor stored with CURLOPT_PRIVATE.
    curl_easy_getinfo(handle, CURLINFO_PRIVATE, &transfer);
    curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);

    Http::Answer answer{.status = static_cast<int>(status), .body = std::move(transfer->m_body)};
    const bool isGood = status >= 200 && status < 300; // a redirect without an address gets here, too
    // Newer versions of libcurl refuse a packed body themselves.
    if (result == CURLE_WRITE_ERROR || result == CURLE_BAD_CONTENT_ENCODING)
        answer.failure = Http::Failure::Data;
    else if (result != CURLE_OK)
        answer.failure = Http::Failure::Connection;
    else if (!isGood)
        answer.failure = Http::Failure::Protocol;

    // The buffer holds the more detailed message, but curl may leave it empty; then the general
    // text for the code serves.
    if (result != CURLE_OK)
        answer.error = *transfer->m_error ? transfer->m_error : curl_easy_strerror(result);
    else if (!isGood)
        answer.error = "HTTP status " + std::to_string(status);

    // Leaving first means that IsWaiting no longer counts this request while its callback runs.
    // The callback is moved to a local, because it may release the Call and destroy the transfer,
    // and with it m_answered.
    transfer->Leave();
    const auto answered = std::move(transfer->m_answered);
    answered(answer);
}
} // namespace

Http::Call Http::Send(Request request, std::function<void(const Answer&)> answered)
{
    // The shared pointer to void still remembers how to delete a Transfer, so releasing the last
    // one runs its destructor.
    return std::make_shared<Transfer>(std::move(request), std::move(answered));
}

Task<Http::Answer> Http::Get(std::string url, double seconds)
{
    return Fetch({.url = std::move(url), .seconds = seconds});
}

Task<Http::Answer> Http::Fetch(Request request)
{
    const Completion<Answer> answered;
    // The Call needs a name: it lives in the coroutine's frame during the wait, and goes with it
    // if the task is destroyed, which cancels the request.
    const Call call = Send(std::move(request), [answered](const Answer& answer) { answered.Set(answer); });
    co_return co_await answered;
}

// Requests already sent keep their URL, so this affects only later ones.
void Http::SetOnline(bool online) { isOnline = online; }

bool Http::IsWaiting() { return underWay > 0; }

void Http::Poll()
{
    if (underWay == 0) return;
    const std::shared_ptr<CURLM> connections = Connections();
    int count = 0;
    curl_multi_perform(connections.get(), &count);
    // End takes the handle out of the multi handle, after which the message is no longer valid.
    // Both of its values are therefore read before the call.
    while (const CURLMsg* message = curl_multi_info_read(connections.get(), &count))
        if (message->msg == CURLMSG_DONE) Transfer::End(message->easy_handle, message->data.result);
}

std::string Http::FormText(const Fields& fields)
{
    std::string text;
    const auto add = [&](std::string_view part) { // curl_easy_escape fails for a text of many megabytes
        constexpr const char* Digits = "0123456789ABCDEF";
        // Works on unsigned bytes, since a negative char would break isalnum and the index of the
        // digit. "a b&c" becomes "a%20b%26c".
        for (const unsigned char letter : part)
            if (std::isalnum(letter) || std::string_view("-._~").find(letter) != std::string_view::npos)
                text += static_cast<char>(letter);
            else
                text += {'%', Digits[letter >> 4], Digits[letter & 15]};
    };
    for (const auto& [name, value] : fields)
    {
        // Even a field with an empty name and value leaves "=" behind, so the next one gets its
        // '&'.
        if (!text.empty()) text += '&';
        add(name);
        text += '=';
        add(value);
    }
    return text;
}
