/*
 * Checks steps that join a common list when they are made and leave it when they are destroyed.
 * RunAll calls them by the order of the enum, whatever the order they were made in.
 */
#include "core/util/OrderedStep.h"

#include <gmock/gmock.h>

namespace core {

// The order of these values is the order of running.
enum class Morning { WakeUp, HaveBreakfast, Leave };
using MorningStep = OrderedStep<Morning, std::string&>;

TEST(OrderedStep, FollowsThePlacesAndPassesOverWhatFails) {
    const MorningStep leave(Morning::Leave, [](std::string& day) { day += "gone "; });
    const MorningStep tea(Morning::HaveBreakfast, [](std::string& day) { day += "tea "; });
    // Its exception stops neither jam, which shares its place, nor the steps after it.
    const MorningStep burnt(Morning::HaveBreakfast,
                            [](std::string&) { throw std::runtime_error("burnt"); });
    const MorningStep jam(Morning::HaveBreakfast, [](std::string& day) { day += "jam "; });
    std::string day;
    {
        const MorningStep wake(Morning::WakeUp, [](std::string& today) { today += "awake "; });
        MorningStep::RunAll(day);
    }
    MorningStep::RunAll(day);
    EXPECT_EQ(day, "awake tea jam gone tea jam gone ");
}

}  // namespace core
