#pragma once

#include <atomic>
#include <cstdint>
#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "engine/base/Worker.h"
#include "statistics/packs/GrowingPack.h"

namespace statistics {

// Records that wait on this device until a server has them. They lie in packs, each a file, in
// folders by what belongs together: "backofficeOstrel/SESSION/12_24_2026_18_05_59_1234.json". All
// of it happens beside the game.
class MobileBackofficeStorage {
public:
    using Path = std::filesystem::path;

    // Beside the preferences; without those nothing is kept. What a killed game was adding to is
    // finished first. Of a player who never has a connection, the latest packs stay.
    explicit MobileBackofficeStorage(const std::string& directoryPath);
    static constexpr std::uintmax_t MostBytes = 10 << 20;

    std::atomic<bool> IsEncrypt = false;  // packs that begin from now on

    void AddRecord(const std::string& folder, engine::Json record);
    void SaveEvents();  // what was added so far may be sent

    engine::Worker::Job<std::vector<Path>> ReadEvents();              // all packs
    engine::Worker::Job<std::string> GetEventPack(const Path& pack);  // empty: it is gone
    void RemoveEvents(const Path& pack);

    // For whoever wants to look: all records in one file.
    void SaveLog(engine::Json record);

    // What the game was adding when it was killed.
    std::vector<engine::Json> LeftBehind() const { return leftBehind.Result(); }

    void Finish() { worker.Finish(); }  // waits until all of it is on the disk

private:
    std::vector<engine::Json> FinishOldPacks() const;
    void DropOldest() const;
    std::vector<Path> Packs() const;  // that may be sent

    const Path root;
    std::map<std::string, GrowingPack> growing;  // by their folder; the worker's alone
    engine::Worker worker;
    engine::Worker::Job<std::vector<engine::Json>> leftBehind;
};

}  // namespace statistics
