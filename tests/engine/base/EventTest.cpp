#include "engine/base/Event.h"

#include <gtest/gtest.h>

#include <memory>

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

}  // namespace engine
