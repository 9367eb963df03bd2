#include "engine/system/Http.h"

#include <gtest/gtest.h>

#include <arpa/inet.h>
#include <chrono>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>

namespace
{
// Answers one request after the other on this machine: "/echo" with the request itself, "/cut" with less than it
// promised, "/silent" never, and any other path with the status that it names.
class Server
{
public:
    Server() : m_socket(socket(AF_INET, SOCK_STREAM, 0))
    {
        sockaddr_in address{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
        socklen_t size = sizeof address;
        bind(m_socket, reinterpret_cast<sockaddr*>(&address), size);
        listen(m_socket, 8);
        getsockname(m_socket, reinterpret_cast<sockaddr*>(&address), &size);
        m_url = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
        m_thread = std::thread([this] { Serve(); });
    }
    ~Server()
    {
        shutdown(m_socket, SHUT_RDWR);
        m_thread.join();
        close(m_socket);
    }
    std::string Url(const std::string& path) const { return m_url + path; }

private:
    void Serve()
    {
        std::vector<int> silent;
        for (int client; (client = accept(m_socket, nullptr, nullptr)) >= 0;)
        {
            const std::string request = Receive(client);
            const std::string path = request.substr(request.find('/'), request.find(" HTTP") - request.find('/'));
            if (path == "/silent")
            {
                silent.push_back(client);
                continue;
            }
            const std::string body = path == "/echo" ? request : "said " + path;
            const std::string length = std::to_string(body.size() + (path == "/cut" ? 10 : 0));
            const std::string status = isdigit(path[1]) ? path.substr(1) : "200";
            const std::string answer = "HTTP/1.1 " + status + " X\r\nConnection: close\r\nContent-Length: " + length +
                                       (path == "/packed" ? "\r\nContent-Encoding: gzip" : "") + "\r\n\r\n" + body;
            send(client, answer.data(), answer.size(), MSG_NOSIGNAL);
            close(client);
        }
        for (const int client : silent) close(client);
    }

    static std::string Receive(int client)
    {
        std::string request;
        while (true)
        {
            const std::size_t end = request.find("\r\n\r\n"), length = request.find("Content-Length: ");
            const std::size_t body = length < end ? std::stoul(request.substr(length + 16)) : 0;
            if (end != request.npos && request.size() >= end + 4 + body) return request;
            char block[4096];
            const ssize_t count = recv(client, block, sizeof block, 0);
            if (count <= 0) return request;
            request.append(block, count);
        }
    }

    int m_socket;
    std::string m_url;
    std::thread m_thread;
};

bool PollUntil(const std::function<bool()>& isDone, double seconds = 5)
{
    const auto end = std::chrono::steady_clock::now() + std::chrono::duration<double>(seconds);
    while (!isDone() && std::chrono::steady_clock::now() < end)
    {
        Http::Poll();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return isDone();
}

Http::Answer Ask(Http::Request request)
{
    std::optional<Http::Answer> answer;
    const Http::Call call = Http::Send(std::move(request), [&](const Http::Answer& a) { answer = a; });
    EXPECT_FALSE(answer) << "never before the next frame";
    EXPECT_TRUE(PollUntil([&] { return answer.has_value(); }));
    return answer.value_or(Http::Answer{});
}

TEST(Http, TellsHowARequestWent)
{
    const Server server;
    struct Case
    {
        std::string url;
        Http::Failure failure;
        int status;
    };
    const Case cases[] = {
        {server.Url("/200"), Http::Failure::None, 200},        {server.Url("/404"), Http::Failure::Protocol, 404},
        {server.Url("/503"), Http::Failure::Protocol, 503},    {server.Url("/cut"), Http::Failure::Connection, 200},
        {server.Url("/packed"), Http::Failure::Data, 200},     {server.Url("/silent"), Http::Failure::Connection, 0},
        {"http://127.0.0.1:1/", Http::Failure::Connection, 0}, {"file:///etc/hostname", Http::Failure::Connection, 0},
        {"no address at all", Http::Failure::Connection, 0},
    };
    for (const auto& [url, failure, status] : cases)
    {
        const Http::Answer answer = Ask({.url = url, .seconds = 0.3});
        EXPECT_EQ(answer.failure, failure) << url << ": " << answer.error;
        EXPECT_EQ(answer.status, status) << url;
        EXPECT_EQ(answer.error.empty(), failure == Http::Failure::None) << url;
    }
    EXPECT_EQ(Ask({.url = server.Url("/404")}).body, "said /404") << "also a refusal has its words";
}

TEST(Http, SendsHeadersBodiesAndForms)
{
    const Server server;
    const auto echo = [&](Http::Request request) {
        request.url = server.Url("/echo");
        return Ask(request).body;
    };
    EXPECT_TRUE(echo({}).starts_with("GET /echo"));

    const std::string body = echo({.headers = {{"Content-Type", "application/json"}}, .body = "{\"id\":1}"});
    EXPECT_TRUE(body.starts_with("POST /echo")) << body;
    EXPECT_NE(body.find("Content-Type: application/json\r\n"), body.npos) << body;
    EXPECT_TRUE(body.ends_with("\r\n\r\n{\"id\":1}")) << body;

    const std::string form = echo({.form = {{"uid", "12"}, {"uname", "李雷"}}});
    EXPECT_NE(form.find("Content-Type: multipart/form-data; boundary="), form.npos) << form;
    EXPECT_NE(form.find("name=\"uid\"\r\n\r\n12\r\n"), form.npos) << form;
    EXPECT_NE(form.find("name=\"uname\"\r\n\r\n李雷\r\n"), form.npos) << form;

    EXPECT_EQ(Http::FormText({{"a b", "1&2"}, {"c", ""}}), "a%20b=1%262&c=");
}

TEST(Http, ACallThatIsLetGoIsNeverAnswered)
{
    const Server server;
    int answered = 0;
    Http::Call second;
    Http::Call first = Http::Send({.url = server.Url("/200")}, [&](const Http::Answer&) {
        answered++;
        second.reset();
        first.reset(); // itself, too
    });
    second = Http::Send({.url = server.Url("/silent"), .seconds = 0.2}, [&](const Http::Answer&) { answered += 10; });
    Http::Send({.url = server.Url("/200")}, [&](const Http::Answer&) { answered += 100; }).reset();
    EXPECT_TRUE(PollUntil([&] { return answered > 0; }));
    EXPECT_FALSE(PollUntil([&] { return answered != 1; }, 0.3));
}
} // namespace
