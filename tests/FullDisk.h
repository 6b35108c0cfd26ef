#pragma once

#include <sys/resource.h>

#include <csignal>

// For as long as this lives, no file of this process grows beyond so many bytes.
class FullDisk {
public:
    explicit FullDisk(rlim_t bytes = 0) {
        getrlimit(RLIMIT_FSIZE, &room);
        const rlimit little{bytes, room.rlim_max};
        setrlimit(RLIMIT_FSIZE, &little);
    }
    ~FullDisk() {
        setrlimit(RLIMIT_FSIZE, &room);
        std::signal(SIGXFSZ, usual);
    }
    FullDisk(const FullDisk&) = delete;

private:
    void (*usual)(int) = std::signal(SIGXFSZ, SIG_IGN);  // else it ends the process
    rlimit room{};
};
