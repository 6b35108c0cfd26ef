#include "engine/base/Event.h"

#include <gmock/gmock.h>

#include <memory>
#include <stdexcept>
#include <string>

#include "tests/LoggedText.h"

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
    LoggedText log;
    Event<int> event;
    int heard = 0;
    event.AddLasting([&](int seeds) { heard += seeds; });
    event.Add(&gardener, [](int) { throw std::runtime_error("no water"); });
    event.AddLasting([&](int seeds) { heard += seeds; });
    event(3);
    event.RaiseLast(4);
    event(5);
    EXPECT_EQ(heard, 14);
    EXPECT_THAT(log.text, testing::HasSubstr("Gardener: no water"));
}

}  // namespace engine
