#pragma once

#include <exception>
#include <stdexcept>
#include <string>

// The failures of a websocket client: a general one, and three kinds. Each may carry the failure that caused it.
class WebSocketException : public std::runtime_error
{
public:
    explicit WebSocketException(const std::string& message = "", std::exception_ptr inner = nullptr)
        : std::runtime_error(message), m_inner(std::move(inner))
    {
    }
    std::exception_ptr Inner() const { return m_inner; }

private:
    std::exception_ptr m_inner;
};

class WebSocketUnexpectedException final : public WebSocketException
{
    using WebSocketException::WebSocketException;
};
class WebSocketInvalidArgumentException final : public WebSocketException
{
    using WebSocketException::WebSocketException;
};
class WebSocketInvalidStateException final : public WebSocketException
{
    using WebSocketException::WebSocketException;
};
