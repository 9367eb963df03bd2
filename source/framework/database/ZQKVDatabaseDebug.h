#pragma once

#include "engine/base/Log.h"

enum class ZQKVDatabaseDebugType { None, Debug, Warn, Error };

// The stores' log, with its own level switch. It bypasses ZQDebug, whose error reporter itself uses a store.
struct ZQKVDatabaseDebug
{
    static inline ZQKVDatabaseDebugType DebugType_TYPE = ZQKVDatabaseDebugType::Debug;

    static void Log(std::string_view text) { Write(LogLevel::Info, ZQKVDatabaseDebugType::Debug, text); }
    static void LogWarning(std::string_view text) { Write(LogLevel::Warning, ZQKVDatabaseDebugType::Warn, text); }
    static void LogError(std::string_view text) { Write(LogLevel::Error, ZQKVDatabaseDebugType::Error, text); }

private:
    static void Write(LogLevel level, ZQKVDatabaseDebugType severity, std::string_view text)
    {
        if (DebugType_TYPE != ZQKVDatabaseDebugType::None && DebugType_TYPE <= severity) ::Log::Write(level, text);
    }
};
