/*
 * Checks who is called, and in which order, when handlers are added, removed or destroyed, even in
 * the middle of a round. A Porter registers itself when it is made, notes its name when it rings
 * and then runs an optional action, which is how a test interferes with a running round. Two small
 * tests of change notification follow.
 */
#include "core/util/EventManager.h"

#include <gmock/gmock.h>

#include <functional>
#include <memory>

#include "core/util/ChangingValue.h"
#include "core/util/ValueChangedArgs.h"

namespace core {

using testing::ElementsAre;

struct IBellHandler : IEventHandler {
    virtual void Ring() = 0;
};
// Has no implementer here, so notifying it must reach nobody.
struct IWhistleHandler : IEventHandler {};

struct Porter : engine::Referable, IBellHandler {
    Porter(std::vector<std::string>& heard, std::string name)
        : heard(heard), name(std::move(name)) {
        EventManager::AddHandler(this);
    }
    void Ring() override {
        heard.push_back(name);
        // Runs after the name is noted, so a handler that throws is still on the list.
        if (then) {
            then();
        }
    }
    std::vector<std::string>& heard;
    std::string name;
    std::function<void()> then;
};

class EventManagerTest : public testing::Test {
protected:
    std::vector<std::string> Ring() {
        // Cleared before the round and not after it, so what was heard before an exception can
        // still be read from the fixture.
        heard.clear();
        EventManager::Notify(&IBellHandler::Ring);
        return heard;
    }
    std::vector<std::string> heard;
};

TEST_F(EventManagerTest, CallsEachOnceInTheOrderOfTheirComing) {
    Porter a(heard, "a"), b(heard, "b");
    // Both are registered already: adding them again changes neither their number nor their order.
    EventManager::AddHandlers(std::vector{&b, &a});
    EXPECT_THAT(Ring(), ElementsAre("a", "b"));
    EventManager::Notify<IWhistleHandler>([](auto&) { ADD_FAILURE(); });
    EventManager::RemoveHandlers(std::vector{&a, &a});
    EXPECT_THAT(Ring(), ElementsAre("b"));
}

TEST_F(EventManagerTest, HandlersComeAndGoWhileTheyAreCalled) {
    auto late = std::make_unique<Porter>(heard, "late");
    // The constructor has registered it, so it is taken out again to be added during the round.
    EventManager::RemoveHandler(late.get());
    Porter first(heard, "first"), second(heard, "second"), third(heard, "third");
    auto doomed = std::make_unique<Porter>(heard, "doomed");
    Porter last(heard, "last");
    first.then = [&] { EventManager::RemoveHandler(&first); };
    // While second is being called, third is removed before its turn, doomed is destroyed and late
    // joins. The round passes over the first two and still reaches late. second, removed and added
    // again, is not called twice and keeps its place before last.
    second.then = [&] {
        EventManager::RemoveHandler(&third);
        EventManager::RemoveHandler(&second);
        EventManager::AddHandler(&second);
        EventManager::AddHandler(late.get());
        doomed.reset();
    };
    EXPECT_THAT(Ring(), ElementsAre("first", "second", "last", "late"));
    second.then = nullptr;
    EXPECT_THAT(Ring(), ElementsAre("second", "last", "late"));
}

TEST_F(EventManagerTest, AnExceptionEndsTheRoundAlone) {
    Porter a(heard, "a"), b(heard, "b");
    a.then = [] { throw std::runtime_error("as told"); };
    EXPECT_THROW(Ring(), std::runtime_error);
    EXPECT_THAT(heard, ElementsAre("a"));
    // A removal during the next round shows that the broken one left nothing behind: b is still
    // called, and a is gone afterwards.
    a.then = [&] { EventManager::RemoveHandler(&a); };
    EXPECT_THAT(Ring(), ElementsAre("a", "b"));
    EXPECT_THAT(Ring(), ElementsAre("b"));
}

TEST(ChangingValueTest, TellsOfARealChangeAlone) {
    std::vector<std::pair<int, int>> changes;
    ChangingValue<int> value(5, [&](int before, int now) { changes.emplace_back(before, now); });
    value.SetValue(7);
    value.SetValue(7);
    // The copy takes the listener along but has its own value, so its step from 7 to 8 is reported
    // and the original stays at 7.
    ChangingValue<int> copy = value;
    copy.SetValue(8);
    EXPECT_THAT(changes, ElementsAre(std::pair(5, 7), std::pair(7, 8)));
    EXPECT_EQ(value.Value(), 7);
}

TEST(GameEventDelegateTest, HandsItsArgumentsOn) {
    GameEventDelegate<ValueChangedArgs<int>> livesChanged;
    int gained = 0;
    livesChanged.AddLasting(
        [&](const ValueChangedArgs<int>& lives) { gained = lives.New - lives.Old; });
    livesChanged({2, 5});
    EXPECT_EQ(gained, 3);
}

}  // namespace core
