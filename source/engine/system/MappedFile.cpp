#include "engine/system/MappedFile.h"

#include "engine/base/Log.h"

#include <cerrno>
#include <cstring>
#include <fcntl.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

MappedFile::MappedFile(const std::string& path)
{
    const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    struct stat about = {};
    const bool isKnown = file >= 0 && fstat(file, &about) == 0;
    const auto size = static_cast<std::size_t>(about.st_size);
    void* const bytes = size > 0 ? mmap(nullptr, size, PROT_READ, MAP_SHARED, file, 0) : nullptr;
    if (!isKnown || bytes == MAP_FAILED)
        Log::Error("Can't map " + path + ": " + std::strerror(errno));
    else if (bytes)
        m_bytes = {static_cast<const char*>(bytes), size};
    if (file >= 0) close(file);
}

MappedFile::~MappedFile()
{
    if (!m_bytes.empty()) munmap(const_cast<char*>(m_bytes.data()), m_bytes.size());
}
