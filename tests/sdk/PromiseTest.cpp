#include "sdk/requests/Promise.h"

#include <gtest/gtest.h>

namespace sdk {

TEST(Promise, TellsTheValueFirstAndLatecomersAtOnce) {
    std::string heard;
    Promise<int> promise;
    promise.Done([&] { heard += "plain "; });
    promise.Done([&](const int& value) {
        heard += std::to_string(value) + " ";
        promise.Resolve(8);  // it has ended already
        promise.Done([&] { heard += "inner "; });
    });
    promise.Rejected([&] { heard += "never "; });
    promise.Resolve(7);
    promise.Reject();
    promise.Done([&](const int& value) { heard += "late" + std::to_string(value); });
    EXPECT_EQ(heard, "7 inner plain late7");
}

TEST(Promise, JoinsOthers) {
    EXPECT_EQ(WhenAllPromise({}).State(), PromiseState::Resolved);
    Promise<> first;
    Promise<int> second;
    const Promise<> both = WhenAllPromise({first, second});
    first.Resolve();
    EXPECT_TRUE(both.IsPlaying());
    second.Resolve(1);
    EXPECT_EQ(both.State(), PromiseState::Resolved);

    Promise<> third;
    const Promise<> all = WhenAllPromise({first, third});
    third.Reject();
    EXPECT_EQ(all.State(), PromiseState::Rejected);
}

}  // namespace sdk
