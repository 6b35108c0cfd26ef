/*
 * Keeps waiting records as one JSON list under one preference: saving reads the list, appends and
 * writes it back, and GetSendData notes how many records it handed out, so that RemoveEvents can
 * cut just those from the front.
 */
#include "statistics/spare/WebGLBackofficeStorage.h"

#include "engine/base/Preferences.h"

namespace statistics {

namespace Preferences = engine::Preferences;
using engine::Json;

Json WebGLBackofficeStorage::Stored() const {
    return Json::Parse(Preferences::GetText(name)).value_or(Json());
}

void WebGLBackofficeStorage::Store(const Json::Items& events) const {
    if (events.empty()) {
        Preferences::Delete(name);
    } else {
        Preferences::SetText(name, Json::List(events).Write());
    }
    Preferences::FlushSoon();
}

void WebGLBackofficeStorage::SaveEvents(const Json::Items& events) {
    Json::Items all = Stored().GetItems();
    all.insert(all.end(), events.begin(), events.end());
    Store(all);
}

std::string WebGLBackofficeStorage::GetSendData() {
    sent = Stored().GetItems().size();
    return Preferences::GetText(name);
}

void WebGLBackofficeStorage::RemoveEvents() {
    const Json all = Stored();
    // With 3 handed out and 2 saved since, 5 are stored and the last 2 stay.
    Store({all.GetItems().begin() + static_cast<std::ptrdiff_t>(sent), all.GetItems().end()});
    sent = 0;
}

}  // namespace statistics
