#include "asleep/framework/Datagram.h"

#include "engine/time/Clock.h"

#include <cstring>
#include <netdb.h>
#include <sys/socket.h>
#include <unistd.h>

namespace
{
// A lookup that the C library runs in the background.
class Lookup
{
public:
    Lookup(std::string host, int port) : m_host(std::move(host)), m_port(std::to_string(port))
    {
        m_request = {.ar_name = m_host.c_str(), .ar_service = m_port.c_str(), .ar_request = &m_kind};
        gaicb* requests[] = {&m_request};
        m_failure = getaddrinfo_a(GAI_NOWAIT, requests, 1, nullptr);
    }
    ~Lookup()
    {
        if (m_request.ar_result) freeaddrinfo(m_request.ar_result);
    }
    Lookup(const Lookup&) = delete;

    bool IsUnderWay() const { return !m_failure && gai_error(const_cast<gaicb*>(&m_request)) == EAI_INPROGRESS; }
    int Failure() const { return m_failure ? m_failure : gai_error(const_cast<gaicb*>(&m_request)); }
    const addrinfo& First() const { return *m_request.ar_result; }

    // A lookup that can't be stopped any more still writes into its request, which then must stay.
    struct Release
    {
        void operator()(Lookup* lookup) const
        {
            if (!lookup->IsUnderWay() || gai_cancel(&lookup->m_request) != EAI_NOTCANCELED) delete lookup;
        }
    };

private:
    const std::string m_host, m_port;
    const addrinfo m_kind{.ai_family = AF_INET, .ai_socktype = SOCK_DGRAM};
    gaicb m_request{};
    int m_failure = 0;
};

class Socket
{
public:
    explicit Socket(const addrinfo& to) : m_socket(socket(to.ai_family, to.ai_socktype | SOCK_NONBLOCK, 0))
    {
        if (m_socket >= 0 && connect(m_socket, to.ai_addr, to.ai_addrlen) != 0) Close();
    }
    ~Socket() { Close(); }
    Socket(const Socket&) = delete;

    bool Send(std::string_view bytes) const { return send(m_socket, bytes.data(), bytes.size(), 0) >= 0; }
    // None while nothing has come; an error leaves errno at something else than EAGAIN.
    std::optional<std::string> Receive() const
    {
        char bytes[1500];
        const ssize_t count = recv(m_socket, bytes, sizeof bytes, 0);
        return count < 0 ? std::nullopt : std::optional<std::string>(std::in_place, bytes, count);
    }

private:
    void Close()
    {
        if (m_socket >= 0) close(std::exchange(m_socket, -1));
    }
    int m_socket;
};
} // namespace

Task<Datagram::Answer> Datagram::Ask(std::string host, int port, std::string question, double seconds)
{
    const std::unique_ptr<Lookup, Lookup::Release> lookup(new Lookup(std::move(host), port));
    while (lookup->IsUnderWay()) co_await NextFrame();
    if (lookup->Failure()) co_return Answer{.error = gai_strerror(lookup->Failure())};

    const Socket socket(lookup->First());
    if (!socket.Send(question)) co_return Answer{.error = std::strerror(errno)};
    for (const double end = Clock::Now() + seconds; Clock::Now() < end; co_await NextFrame())
    {
        if (auto answer = socket.Receive()) co_return Answer{.bytes = *std::move(answer)};
        if (errno != EAGAIN) co_return Answer{.error = std::strerror(errno)};
    }
    co_return Answer{.error = "no answer"};
}
