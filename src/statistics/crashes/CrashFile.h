#pragma once

#include <span>
#include <string_view>

namespace statistics {

// A report as it is written in the moment itself: what is told, the addresses on the stack, and
// what lay where in memory. The next start makes sense of it (CrashRecord). Everything here may be
// called in a signal handler.
class CrashFile {
public:
    using Stack = std::span<void* const>;

    explicit CrashFile(const char* name);
    ~CrashFile();
    CrashFile(const CrashFile&) = delete;

    void Add(std::string_view text);
    void Add(Stack stack);

private:
    int file;
};

}  // namespace statistics
