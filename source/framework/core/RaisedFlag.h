#pragma once

#include <utility>

// Guard: a flag is set while it lives.
class RaisedFlag
{
public:
    explicit RaisedFlag(bool& flag) : m_flag(flag), m_before(std::exchange(flag, true)) {}
    ~RaisedFlag() { m_flag = m_before; }
    RaisedFlag(const RaisedFlag&) = delete;
    RaisedFlag& operator=(const RaisedFlag&) = delete;

private:
    bool& m_flag;
    bool m_before;
};
