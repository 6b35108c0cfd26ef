#pragma once

#include <cstdint>
#include <filesystem>
#include <string>
#include <vector>

#include "engine/base/Json.h"

namespace statistics {

// The file of a pack to which records are still added: a JSON list without its end, a line for each
// record. Each is there as soon as it has happened, so a game that is killed loses none.
class GrowingPack {
public:
    static constexpr const char* Ending = ".growing";  // behind the name that it will have

    GrowingPack(const std::filesystem::path& folder, bool isEncrypted);

    void Add(const engine::Json& record);
    bool Finish();  // false: the disk is full, and it goes on growing

    // Gives one its end and its name, and tells what is in it. A line that was cut short is left
    // out. If that is cut short itself, it can be done again.
    static std::vector<engine::Json> Finish(const std::filesystem::path& growing);

    // What a finished pack says; empty when it isn't there.
    static std::string Read(const std::filesystem::path& pack);

private:
    bool Write();

    std::filesystem::path file;
    std::uintmax_t length = 0;
    std::string unwritten;
};

}  // namespace statistics
