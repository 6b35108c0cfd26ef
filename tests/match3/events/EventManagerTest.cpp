#include "match3/events/EventManager.h"

#include <gmock/gmock.h>

#include "match3/events/Handlers.h"

namespace match3 {

using testing::ElementsAre;

class Neighbour : public engine::Referable,
                  public IDestroyWallEventHandler,
                  public ISkipRewardEventHandler {
public:
    Neighbour(int number, std::vector<int>& heard) : number(number), heard(heard) {}

    void OnDestroyWall(Slot*) override {
        heard.push_back(number);
        if (then) {
            then();
        }
    }
    void OnSkipReward() override { heard.push_back(-number); }

    int number;
    std::vector<int>& heard;
    std::function<void()> then;
};

static void BreakWall() {
    EventManager::Notify<IDestroyWallEventHandler>([](auto& one) { one.OnDestroyWall(nullptr); });
}

TEST(Match3Events, ReachWhoWasThereWhenTheyBegan) {
    std::vector<int> heard;
    Neighbour first(1, heard), second(2, heard), third(3, heard);
    EventManager::AddHandlers(std::vector<Neighbour*>{&first, &second});
    first.then = [&] {
        EventManager::RemoveHandler(&second);
        EventManager::AddHandler(&third);
        first.then = nullptr;
    };
    BreakWall();
    EXPECT_THAT(heard, ElementsAre(1, 2));
    BreakWall();
    EXPECT_THAT(heard, ElementsAre(1, 2, 1, 3));
    EventManager::NotifyLast<ISkipRewardEventHandler>([](auto& one) { one.OnSkipReward(); });
    EXPECT_EQ(heard.back(), -3);
    EXPECT_THROW(EventManager::AddHandler(&first), std::logic_error);
}

TEST(Match3Events, OneTakesOverWhatAChainOffers) {
    std::vector<int> heard;
    Neighbour walls[]{{1, heard}, {2, heard}, {3, heard}};
    for (Neighbour& wall : walls) {
        EventManager::AddHandler(&wall);
    }
    auto isAbove1 = [](IDestroyWallEventHandler& one) {
        return static_cast<Neighbour&>(one).number > 1;
    };
    auto tell = [](auto& one) { one.OnDestroyWall(nullptr); };
    EventManager::NotifyResponsibilityQueue<IDestroyWallEventHandler>(isAbove1, tell);
    EventManager::NotifyResponsibilityQueue<IDestroyWallEventHandler>(
        isAbove1, tell, EventManager::Order::LastToFirst);
    EXPECT_THAT(heard, ElementsAre(2, 3));
}

}  // namespace match3
