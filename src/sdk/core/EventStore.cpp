#include "sdk/core/EventStore.h"

#include <algorithm>
#include <fstream>
#include <functional>

#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "engine/base/Text.h"

namespace sdk {

using engine::Json;

EventStore::EventStore(std::filesystem::path file) : file(std::move(file)) {
    if (!this->file.empty()) {
        writer = std::make_unique<engine::Worker>();
        Read();
        WriteAnew();
    }
}

static Json WriteEntry(const EventStore::Entry& entry) {
    return Json::Object({{"order", entry.order},
                         {"heldUntil", entry.heldUntil},
                         {"event", entry.event},
                         {"added", entry.added}});
}

// Before it was added, somebody has put the clock back: then nobody knows how long it has waited.
bool EventStore::Entry::IsHeld() const {
    const std::int64_t now = engine::Clock::Now();
    return added <= now && now < heldUntil;
}

void EventStore::Read() {
    for (const std::string& line : engine::Split(engine::Files::Read(file).value_or(""), '\n')) {
        const Json json = Json::Parse(line).value_or(Json());
        if (json.Has("removed")) {
            const int order = static_cast<int>(json["removed"].Whole());
            std::erase_if(entries, [order](const Entry& entry) { return entry.order == order; });
        } else if (json["event"].IsObject()) {
            lastOrder = static_cast<int>(json["order"].Whole());
            entries.push_back(
                {lastOrder, json["heldUntil"].Whole(), json["event"], json["added"].Whole()});
        }
    }
}

// Only its owner may read the file: there are tokens in it.
void EventStore::WriteAnew() {
    std::string text;
    for (const Entry& entry : entries) {
        text += WriteEntry(entry).Write() + '\n';
    }
    writer->Do([file = file, text] {
        return engine::Files::Write(file, text, engine::FileAccess::OwnerOnly);
    });
}

void EventStore::Append(const Json& line) {
    if (writer) {
        writer->Do([file = file, text = line.Write()] {
            std::ofstream(file, std::ios::app) << text << '\n';
        });
    }
}

void EventStore::Finish() {
    if (writer) {
        writer->Finish();
    }
}

int EventStore::Add(Json event, std::int64_t heldUntil) {
    constexpr std::size_t Most = 2000;  // of a player who never has a connection
    if (entries.size() >= Most) {
        Remove(entries.front().order);
    }
    entries.push_back({++lastOrder, heldUntil, std::move(event), engine::Clock::Now()});
    Append(WriteEntry(entries.back()));
    return lastOrder;
}

void EventStore::Remove(int order) {
    if (std::erase_if(entries, [order](const Entry& entry) { return entry.order == order; }) == 0) {
        return;
    }
    if (entries.empty() && writer) {
        WriteAnew();
    } else {
        Append(Json::Object({{"removed", order}}));
    }
}

std::vector<EventStore::Entry> EventStore::Due() const {
    std::vector<Entry> due;
    std::ranges::copy_if(entries, std::back_inserter(due), std::not_fn(&Entry::IsHeld));
    return due;
}

std::optional<EventStore::Entry> EventStore::Held() const {
    return entries.empty() || !entries.back().IsHeld() ? std::nullopt
                                                       : std::optional(entries.back());
}

}  // namespace sdk
