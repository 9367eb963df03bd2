/*
 * Turns a store's image into the text of a slot and back. GetZipString zips twice, converts to
 * base64 and escapes; GetZipBytes undoes these steps in reverse order, so a change to one needs
 * its counterpart in the other.
 */
#include "account/cloud/ZQRemoteStorage.h"
#include "account/cloud/ZQZip.h"
#include "framework/core/ZQDebug.h"

namespace
{
constexpr std::string_view EscapedPrefix = "ZQEX";
// Each of these is written as 'A' and a second letter: "AA", "AB", "AC", "AD".
constexpr std::string_view EscapedCharacters = "A=+/";
} // namespace

// For example, "A+b=" becomes "ZQEXAAACbAB". 'A' must be escaped too, or Decode would take a plain
// one for the start of a pair.
std::string ZQRemoteStorage::Encode(std::string_view data)
{
    std::string text(EscapedPrefix);
    for (const char character : data)
    {
        const std::size_t escape = EscapedCharacters.find(character);
        if (escape != std::string_view::npos) text += 'A';
        text += escape == std::string_view::npos ? character : static_cast<char>('A' + escape);
    }
    return text;
}

// Text without the prefix was never escaped and is returned as it is.
std::string ZQRemoteStorage::Decode(std::string_view data)
{
    if (!data.starts_with(EscapedPrefix)) return std::string(data);
    std::string text;
    for (std::size_t i = EscapedPrefix.size(); i < data.size(); i++)
    {
        // An 'A' at the very end has no second letter and is kept as it stands.
        if (data[i] != 'A' || i + 1 == data.size())
        {
            text += data[i];
            continue;
        }
        i++; // to the second letter
        // A character below 'A' gives a negative difference, which the cast makes huge, so the one
        // comparison below covers both ends.
        const auto escape = static_cast<std::size_t>(data[i] - 'A');
        text += escape < EscapedCharacters.size() ? EscapedCharacters[escape] : 'A';
    }
    return text;
}

std::optional<std::string> ZQRemoteStorage::GetZipString(std::span<const std::uint8_t> data)
{
    std::optional<std::string> bytes = ZQZip::Zip({reinterpret_cast<const char*>(data.data()), data.size()});
    if (bytes) bytes = ZQZip::Zip(*bytes);
    if (bytes) return Encode(ZQZip::GetBase64StringFromBytes(*bytes));
    ZQDebug::LogError("压缩存档数据失败！Exception:too much data, or no memory");
    return std::nullopt;
}

std::optional<ZQRemoteStorage::Bytes> ZQRemoteStorage::GetZipBytes(std::string_view data)
{
    std::optional<std::string> bytes = ZQZip::GetBytesFromBase64String(Decode(data));
    // Chosen before unzipping, while `bytes` still tells whether the base64 step succeeded.
    const char* fault = bytes ? "no gzip data, or too much of it" : "no base64";
    if (bytes) bytes = ZQZip::Unzip(*bytes);
    if (bytes) bytes = ZQZip::Unzip(*bytes);
    if (bytes) return Bytes(bytes->begin(), bytes->end());
    ZQDebug::LogError(std::string("解压存档数据失败！Exception:") + fault);
    return std::nullopt;
}
