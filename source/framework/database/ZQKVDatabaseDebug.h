#pragma once

#include "engine/base/Log.h"

enum class ZQKVDatabaseDebugType { None, Debug, Warn, Error };

// What the stores say. They have a switch of their own, and never speak through the game's log: that one reports to us,
// and keeps what it reports in a store.
struct ZQKVDatabaseDebug
{
    static inline ZQKVDatabaseDebugType DebugType_TYPE = ZQKVDatabaseDebugType::Debug;

    static void LogWarning(std::string_view text) { Say(LogLevel::Warning, ZQKVDatabaseDebugType::Warn, text); }
    static void LogError(std::string_view text) { Say(LogLevel::Error, ZQKVDatabaseDebugType::Error, text); }

private:
    static void Say(LogLevel level, ZQKVDatabaseDebugType quietest, std::string_view text)
    {
        if (DebugType_TYPE != ZQKVDatabaseDebugType::None && DebugType_TYPE <= quietest) Log::Write(level, text);
    }
};
