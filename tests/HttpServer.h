/*
 * Serves HTTP to tests from a thread of its own. The constructor opens the socket, learns its port
 * and starts Serve, which takes one client at a time and closes each connection after the answer.
 * The destructor ends that loop through the socket. Meanwhile PollUntil keeps the Http module
 * going on the test's thread.
 */
#pragma once

#include "engine/system/Http.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <chrono>
#include <string>
#include <thread>

// A server on the loopback interface. It answers "/echo" with the request, "/cut" with a truncated body, "/silent" never,
// and any other path with the status code that the path names ("/302" redirects to "/200").
class HttpServer
{
public:
    // Or it answers every request with what this function returns, on the server's thread. With the status Raw, the body is
    // the whole response, headers and all.
    static constexpr int Raw = 0;
    struct Reply
    {
        int status;
        std::string body;
    };
    using Handler = std::function<Reply(const std::string& request)>;

    explicit HttpServer(Handler handler = {}) : m_handler(std::move(handler)), m_socket(socket(AF_INET, SOCK_STREAM, 0))
    {
        sockaddr_in address{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
        socklen_t size = sizeof address;
        bind(m_socket, reinterpret_cast<sockaddr*>(&address), size);
        listen(m_socket, 8);
        // No port was asked for, so the system chose a free one at bind; this reads it back for
        // the URL.
        getsockname(m_socket, reinterpret_cast<sockaddr*>(&address), &size);
        m_url = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
        // Started last, because Serve uses the handler, the socket and the URL.
        m_thread = std::thread([this] { Serve(); });
        Http::SetOnline(true);
    }
    ~HttpServer()
    {
        Http::SetOnline(false);
        // This wakes the thread from accept, which then fails and ends the loop. Closing waits for
        // the join, so that the thread never uses a closed descriptor.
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
            // "GET /302 HTTP/1.1" gives "/302".
            const std::string path = request.substr(request.find('/'), request.find(" HTTP") - request.find('/'));
            if (path == "/silent")
            {
                // Kept open until the server ends, since closing it would tell the client
                // something. The handler isn't asked for this path.
                silent.push_back(client);
                continue;
            }
            // For the path "/", path[1] is the terminating zero, which isn't a digit, so the
            // status is 200.
            const auto [status, body] = m_handler ? m_handler(request)
                                                  : Reply{isdigit(path[1]) ? std::stoi(path.substr(1)) : 200,
                                                          path == "/echo" ? request : "said " + path};
            // "said /cut" has 9 bytes but is announced as 19, so the client sees the connection
            // close too early.
            const std::string length = std::to_string(body.size() + (path == "/cut" ? 10 : 0));
            // Only the header says gzip; the body is sent as it is.
            const std::string extra = path == "/packed" ? "\r\nContent-Encoding: gzip"
                                      : path == "/302"  ? "\r\nLocation: " + Url("/200")
                                                        : "";
            const std::string headers = "HTTP/1.1 " + std::to_string(status) +
                                        " X\r\nConnection: close\r\nContent-Length: " + length + extra + "\r\n\r\n";
            const std::string answer = status == Raw ? body : headers + body;
            // Without the flag, a client that has hung up could end the whole process with
            // SIGPIPE.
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
            // The 16 skips "Content-Length: " itself. A match behind the headers belongs to the
            // body and is ignored.
            const std::size_t body = length < end ? std::stoul(request.substr(length + 16)) : 0;
            // With headers that end at 100 and a body of 5, the request is complete at 109 bytes.
            if (end != request.npos && request.size() >= end + 4 + body) return request;
            char block[4096];
            const ssize_t count = recv(client, block, sizeof block, 0);
            if (count <= 0) return request;
            request.append(block, count);
        }
    }

    Handler m_handler;
    int m_socket;
    std::string m_url;
    std::thread m_thread;
};

inline bool PollUntil(const std::function<bool()>& isDone, double seconds = 30)
{
    const auto end = std::chrono::steady_clock::now() + std::chrono::duration<double>(seconds);
    while (!isDone() && std::chrono::steady_clock::now() < end)
    {
        Http::Poll();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    // Asked once more, so a condition met just at the deadline still counts.
    return isDone();
}
