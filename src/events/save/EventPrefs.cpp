#include "events/save/EventPrefs.h"

#include "engine/base/FindIn.h"

namespace events {

FIELDS(EventPrefs::Entry, k, v)
FIELDS(EventPrefs, d)

std::string EventPrefs::GetString(const std::string& key) const {
    const Entry* entry = engine::FindIn(d, key, &Entry::k);
    return entry ? entry->v : "";
}

void EventPrefs::SetString(const std::string& key, const std::string& value) {
    if (Entry* entry = engine::FindIn(d, key, &Entry::k)) {
        entry->v = value;
    } else {
        d.push_back({key, value});
    }
}

}  // namespace events
