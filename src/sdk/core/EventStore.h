#pragma once

#include <cstdint>
#include <filesystem>
#include <memory>
#include <optional>
#include <vector>

#include "engine/base/Json.h"
#include "engine/base/Worker.h"

namespace sdk {

// Events that wait to be sent, in the order in which they happened. Each is a line of a file as
// soon as it has happened, so that a killed game loses none; a line that was cut short is passed
// over. Nobody waits for the disk. Without a file they last as long as this.
class EventStore {
public:
    explicit EventStore(std::filesystem::path file);

    struct Entry {
        int order = 0;
        std::int64_t heldUntil = 0;  // it may yet be taken back: not to be sent before
        engine::Json event;
        std::int64_t added = 0;

        bool IsHeld() const;
    };

    int Add(engine::Json event, std::int64_t heldUntil = 0);
    void Remove(int order);
    std::vector<Entry> Due() const;
    std::optional<Entry> Held() const;  // the latest one

    void Finish();  // waits until the file has all of it

private:
    void Read();
    void Append(const engine::Json& line);
    void WriteAnew();

    std::filesystem::path file;
    std::vector<Entry> entries;
    int lastOrder = 0;
    std::unique_ptr<engine::Worker> writer;  // null without a file
};

}  // namespace sdk
