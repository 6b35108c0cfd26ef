#include "engine/base/Event.h"

#include <gtest/gtest.h>

#include <memory>
#include <stdexcept>
#include <string>

#include "engine/base/Log.h"

namespace engine {

TEST(Event, ForgetsTheDestroyedThoughItIsNeverRaised) {
    class Listener : public Referable {};
    Event<> event;
    auto shared = std::make_shared<int>();
    for (int i = 0; i < 1000; ++i) {
        Listener listener;
        event.Add(&listener, [shared] {});
    }
    EXPECT_LT(shared.use_count(), 10);
}

TEST(Event, OneFaultCostsTheOthersNothing) {
    class Gardener : public Referable {};
    Gardener gardener;
    std::string log;
    int listener = Log::AddListener([&](LogLevel, const std::string& line) { log += line; });
    Event<int> event;
    int heard = 0;
    event.AddLasting([&](int seeds) { heard += seeds; });
    event.Add(&gardener, [](int) { throw std::runtime_error("no water"); });
    event.AddLasting([&](int seeds) { heard += seeds; });
    event(3);
    event.RaiseLast(4);
    event(5);
    Log::RemoveListener(listener);
    EXPECT_EQ(heard, 14);
    EXPECT_NE(log.find("Gardener: no water"), log.npos) << log;
}

}  // namespace engine
