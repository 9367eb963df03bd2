#pragma once

#include <atomic>
#include <cstdint>
#include <limits>
#include <string>
#include <string_view>
#include <utility>

// An owned file descriptor. A failure is false, with its reason in errno.
class OpenFile
{
public:
    static constexpr unsigned ForAll = 0644, ForOwner = 0600;

    OpenFile() = default;
    // `how` is one of open()'s O_RDWR, … Nothing is written through a link: in a save from elsewhere it may lead to any file.
    OpenFile(const std::string& path, int how, unsigned access = ForAll);
    OpenFile(OpenFile&& other) noexcept : m_number(std::exchange(other.m_number, -1)) {}
    OpenFile& operator=(OpenFile&& other) noexcept
    {
        std::swap(m_number, other.m_number);
        return *this;
    }
    ~OpenFile() { Close(); }

    bool IsOpen() const { return m_number >= 0; }
    int Number() const { return m_number; }

    bool Write(std::int64_t address, std::string_view bytes); // all of them
    bool Cut(std::int64_t length);                            // to at most that length
    // Room on the disk, so that writes below `length` can't fail for want of it. A file that is shorter grows, with zeros.
    // On a failure it may have grown by what room there was.
    bool Reserve(std::int64_t length);
    std::int64_t Length() const;
    // From here on they survive a power cut. Some network folders can't be synced themselves: there it succeeds, too.
    bool Sync();
    // Until it is closed, no other process gets the lock. Some folders know no locks: there it succeeds, too.
    bool Lock();
    bool Close();

    static inline bool waitsForDisk = true; // tests have no power cuts, and don't wait
    // By how many bytes all files together can still grow: tests have full disks.
    static constexpr std::int64_t Unlimited = std::numeric_limits<std::int64_t>::max();
    static inline std::int64_t roomLeft = Unlimited;
    static inline std::atomic<int> syncsToFail = 0; // the next ones: tests have broken disks

private:
    bool TakeRoom(std::int64_t end);

    int m_number = -1;
};
