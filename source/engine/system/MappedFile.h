#pragma once

#include <string>
#include <string_view>

// A file's bytes, read where they are used and kept by the system's file cache. They show what is written into the file
// later; it mustn't become shorter.
class MappedFile
{
public:
    explicit MappedFile(const std::string& path); // empty when it can't be read, with one line in the log
    ~MappedFile();
    MappedFile(const MappedFile&) = delete;
    MappedFile& operator=(const MappedFile&) = delete;

    std::string_view Bytes() const { return m_bytes; }

private:
    std::string_view m_bytes;
};
