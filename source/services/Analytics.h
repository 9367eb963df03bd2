#pragma once

#include "engine/base/PlugList.h"
#include "engine/time/Task.h"

#include <fstream>
#include <string>
#include <vector>

namespace libmediation
{
// The simulated analytics back ends: each event becomes a line of phone/analytics.log, at the end of its frame. A game that
// dies in a frame repeats what it did there, and mustn't report it twice.
class Analytics
{
public:
    Analytics();

    void trackQTREvent(const std::string& event, const std::string& params) { Write(event, params); }
    void trackQTRUserAddEvent(const std::string& params) { Write("user-add", params); }
    void trackQTRUserSetEvent(const std::string& params) { Write("user-set", params); }
    void trackQTRUserSetOnceEvent(const std::string& params) { Write("user-set-once", params); }
    void adjustTrack(const std::string& token, const std::string& params = "") { Write("adjust " + token, params); }
    void trackFirebaseEvent(const std::string& event) { Write("firebase " + event, ""); }
    void sendEvent(const std::string& event) { Write("event " + event, ""); }

    // ---- for tests and the headless driver

    struct Entry
    {
        std::string event, params;
    };
    std::vector<Entry> ReadLog(); // earlier runs included
    static inline Hook<void(const Entry&)> onEvent;

protected:
    void ForgetEvents();

private:
    void Write(const std::string& event, const std::string& params);
    Task<> FlushLater();

    std::ofstream m_log;
    bool m_isFlushing = false;
};
} // namespace libmediation
