#pragma once

#include <cstdint>
#include <ctime>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace statistics {

class ProgramFile;

// Says which functions the addresses of an earlier run were, by what lay where in its memory then
// (/proc/self/maps) and the files that lie there still.
class StackNames {
public:
    // A file that has changed since then says nothing.
    StackNames(std::string_view memory, std::time_t then);
    ~StackNames();

    // "match3::Board::Step()" for the game itself, "libc.so.6: abort" for others; where no name is
    // known, how far into the file it is.
    std::string NameOf(std::uint64_t address);

private:
    struct Region {
        std::uint64_t start, end, offset, inode;
        std::string file;
    };
    const ProgramFile& Open(const Region& region);

    const std::time_t then;
    std::vector<Region> regions;
    std::map<std::string, std::unique_ptr<ProgramFile>> programs;
};

}  // namespace statistics
