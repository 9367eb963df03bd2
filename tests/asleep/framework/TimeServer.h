/*
 * Answers datagrams from a thread of its own, which starts in the constructor and ends in the
 * destructor. A test reads the port and sends its requests there.
 */
#pragma once

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <functional>
#include <string>
#include <thread>

// Answers UDP requests on the loopback interface; an empty answer isn't sent.
class TimeServer
{
public:
    // The answer is called on the server's thread, so whatever it shares with the test needs
    // protection.
    explicit TimeServer(std::function<std::string(const std::string& request)> answer)
    {
        // The port is left at 0, which lets the system choose a free one, and getsockname then
        // tells which.
        sockaddr_in address{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
        socklen_t size = sizeof address;
        bind(m_socket, reinterpret_cast<sockaddr*>(&address), size);
        getsockname(m_socket, reinterpret_cast<sockaddr*>(&address), &size);
        port = ntohs(address.sin_port);
        m_thread = std::thread([this, answer = std::move(answer)] { Serve(answer); });
    }
    ~TimeServer()
    {
        // The thread uses the socket until it is joined, so closing comes last.
        m_isOver = true;
        m_thread.join();
        close(m_socket);
    }
    int port;

private:
    void Serve(const std::function<std::string(const std::string&)>& answer) const
    {
        const timeval shortly{.tv_sec = 0, .tv_usec = 20'000}; // a datagram socket can't be woken by a shutdown
        setsockopt(m_socket, SOL_SOCKET, SO_RCVTIMEO, &shortly, sizeof shortly);
        while (!m_isOver)
        {
            char request[100];
            sockaddr_in from{};
            socklen_t size = sizeof from;
            auto* sender = reinterpret_cast<sockaddr*>(&from);
            const ssize_t count = recvfrom(m_socket, request, sizeof request, 0, sender, &size);
            // Mostly a timeout, after which the loop looks at the flag again.
            if (count < 0) continue;
            const std::string reply = answer(std::string(request, count));
            if (!reply.empty()) sendto(m_socket, reply.data(), reply.size(), 0, sender, size);
        }
    }

    const int m_socket = socket(AF_INET, SOCK_DGRAM, 0);
    std::atomic<bool> m_isOver = false;
    std::thread m_thread;
};
