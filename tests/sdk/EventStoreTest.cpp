#include "sdk/core/EventStore.h"

#include <gtest/gtest.h>

#include <fstream>

#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "tests/TemporaryFolder.h"

namespace sdk {

using engine::Json;

static std::string NamesOf(const EventStore& store) {
    std::string names;
    for (const EventStore::Entry& entry : store.Due()) {
        names += entry.event["name"].Text();
    }
    return names;
}

static Json Named(const char* name) {
    return Json::Object({{"name", name}});
}

TEST(EventStore, OutlivesAKillInTheMiddleOfALine) {
    TemporaryFolder folder;
    const std::filesystem::path file = folder / "korvane/events.txt";
    int second;
    {
        EventStore store(file);
        store.Add(Named("a"));
        second = store.Add(Named("b"));
        store.Add(Named("c"));
        store.Remove(second);
    }
    std::ofstream(file, std::ios::app) << R"({"order": 4, "event": {"na)";
    EventStore store(file);
    EXPECT_EQ(NamesOf(store), "ac");
    EXPECT_GT(store.Add(Named("d")), second);
    store.Finish();
    EXPECT_EQ(NamesOf(EventStore(file)), "acd");
}

TEST(EventStore, HoldsWhatMayBeTakenBack) {
    engine::Clock::UseVirtual(1000);
    EventStore store("");
    const int order = store.Add(Named("end"), 1030);
    EXPECT_EQ(NamesOf(store), "");
    EXPECT_EQ(store.Held()->order, order);
    engine::Clock::Advance(30);
    EXPECT_EQ(NamesOf(store), "end");
    EXPECT_FALSE(store.Held());
    store.Add(Named(" again"), 1060);
    engine::Clock::UseVirtual(10);  // somebody has put it back
    EXPECT_EQ(NamesOf(store), "end again");
}

}  // namespace sdk
