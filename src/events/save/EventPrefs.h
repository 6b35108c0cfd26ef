#pragma once

#include <string>
#include <vector>

#include "engine/data/Fields.h"

namespace events {

// What live events remember beyond their own time. All of them share it.
struct EventPrefs {
    struct Entry {
        REFLECTED()
        std::string k;
        std::string v;
    };

    REFLECTED()
    std::vector<Entry> d;

    std::string GetString(const std::string& key) const;  // empty when there is none
    void SetString(const std::string& key, const std::string& value);
    bool HasString(const std::string& key) const { return !GetString(key).empty(); }
};

}  // namespace events
