#pragma once

#include <string>

#include "engine/base/Json.h"

namespace statistics {

// Records that wait where there are no files, as in a browser: one list among the preferences.
class WebGLBackofficeStorage {
public:
    // Under this name.
    explicit WebGLBackofficeStorage(std::string directoryPath) : name(std::move(directoryPath)) {}

    void SaveEvents(const engine::Json::Items& events);

    // All that wait, as a server takes them; empty when there are none. Once it has them, they can
    // be removed: what has come meanwhile stays.
    std::string GetSendData();
    void RemoveEvents();

private:
    engine::Json Stored() const;
    void Store(const engine::Json::Items& events) const;

    const std::string name;
    std::size_t sent = 0;
};

}  // namespace statistics
