#pragma once

#include "engine/system/Base64.h"
#include "engine/system/Gzip.h"

// The two layers of a cloud slot's text: gzip and base64. Decoding gives none for malformed input, and nothing is packed that
// couldn't be unpacked again.
namespace ZQZip
{
constexpr std::size_t LargestImage =
    32 << 20; // far above any real store; a slot must not be able to exhaust the memory

inline std::optional<std::string> Zip(std::string_view buffer)
{
    return buffer.size() > LargestImage ? std::nullopt : Gzip::Compress(buffer);
}
inline std::optional<std::string> Unzip(std::string_view buffer) { return Gzip::Uncompress(buffer, LargestImage); }
inline std::string GetBase64StringFromBytes(std::string_view bytes) { return Base64::Encode(bytes); }
inline std::optional<std::string> GetBytesFromBase64String(std::string_view text) { return Base64::Decode(text); }

// asleep
inline std::optional<std::string> UnzipString(std::string_view buffer) { return Unzip(buffer); }
} // namespace ZQZip
