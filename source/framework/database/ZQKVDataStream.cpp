/*
 * Gives a store one way to its bytes, m_bytes, whether they belong to the journal of a file or to
 * the stream's own buffer.
 */
#include "framework/database/ZQKVDataStream.h"

#include "engine/system/Files.h"
#include "framework/database/SaveJournal.h"
#include "framework/database/SaveStep.h"
#include "framework/database/ZQKVDatabaseDebug.h"

ZQKVDataStream::ZQKVDataStream(std::string fileName) : m_name(std::move(fileName)), m_isNew(Files::IsMissing(m_name))
{
    // m_isNew is already set by now; asked later, IsMissing would see the file that opening
    // creates.
    std::tie(m_journal, m_bytes) = SaveJournal::Open(m_name);
    if (!m_bytes)
        ZQKVDatabaseDebug::LogError("打开KV数据库文件失败,File:" + m_name +
                                    ", Exception:it is open already, or can't be read now");
}

ZQKVDataStream::ZQKVDataStream(std::string name, std::span<const std::uint8_t> bytes)
    : m_name(std::move(name)), m_buffer(bytes), m_bytes(&m_buffer)
{
}

bool ZQKVDataStream::Close()
{
    // Both members are emptied first, so a second Close, such as the destructor's, does nothing
    // and returns true.
    const StoreBytes* const bytes = std::exchange(m_bytes, nullptr);
    const std::shared_ptr<SaveJournal> journal = std::exchange(m_journal, nullptr);
    return !journal || !bytes || journal->Close(*bytes);
}

bool ZQKVDataStream::Replace(const std::string& fileName, std::span<const std::uint8_t> bytes)
{
    ZQKVDataStream file(fileName);
    if (!file.IsOpen()) return false;
    // Joins resizing and copying, so no half-filled file is saved between them.
    const SaveStep step;
    file.Resize(std::ssize(bytes));
    file.WriteBytes(0, bytes);
    return file.Close();
}
