/*
 * Maps a whole file read-only for the object's lifetime; the descriptor is closed when the
 * constructor ends, because a mapping doesn't need it any more.
 */
#include "engine/system/MappedFile.h"

#include "engine/base/Log.h"
#include "engine/system/OpenFile.h"

#include <cerrno>
#include <cstring>
#include <fcntl.h>
#include <sys/mman.h>

MappedFile::MappedFile(const std::string& path)
{
    const OpenFile file(path, O_RDONLY);
    const auto size = static_cast<std::size_t>(file.IsOpen() ? file.Length() : 0);
    // mmap refuses a length of 0, so an empty file gets no mapping and no error.
    void* const bytes = size > 0 ? mmap(nullptr, size, PROT_READ, MAP_SHARED, file.Number(), 0) : nullptr;
    if (!file.IsOpen() || bytes == MAP_FAILED)
        Log::Error("Can't map " + path + ": " + std::strerror(errno));
    else if (bytes)
        m_bytes = {static_cast<const char*>(bytes), size};
}

MappedFile::~MappedFile()
{
    if (!m_bytes.empty()) munmap(const_cast<char*>(m_bytes.data()), m_bytes.size());
}
