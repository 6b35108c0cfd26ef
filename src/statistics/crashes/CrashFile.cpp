#include "statistics/crashes/CrashFile.h"

#include <fcntl.h>
#include <unistd.h>

#include <cstdint>

namespace statistics {

CrashFile::CrashFile(const char* name)
    : file(open(name, O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, S_IRUSR | S_IWUSR)) {}

CrashFile::~CrashFile() {
    const int memory = open("/proc/self/maps", O_RDONLY | O_CLOEXEC);
    char bytes[4096];
    for (ssize_t count; memory >= 0 && (count = read(memory, bytes, sizeof bytes)) > 0;) {
        Add({bytes, static_cast<std::size_t>(count)});
    }
    close(memory);
    close(file);
}

void CrashFile::Add(std::string_view text) {
    while (!text.empty()) {
        const ssize_t written = write(file, text.data(), text.size());
        if (written <= 0) {
            return;  // the disk is full: what is there must do
        }
        text.remove_prefix(static_cast<std::size_t>(written));
    }
}

void CrashFile::Add(Stack stack) {
    for (void* const address : stack) {
        char line[] = "at 0000000000000000\n";
        auto rest = reinterpret_cast<std::uintptr_t>(address);
        for (char* digit = line + sizeof line - 3; rest != 0; --digit, rest /= 16) {
            *digit = "0123456789abcdef"[rest % 16];
        }
        Add(line);
    }
}

}  // namespace statistics
