/*
 * Checks that a wrapped callback is called once: with the answer if it comes in time, otherwise
 * with ServerError.
 */
#include "net/gameserver/Patiently.h"

#include <gmock/gmock.h>

#include "engine/scene/Time.h"
#include "engine/scene/World.h"

namespace net {

TEST(Patiently, HearsOneAnswerAndThatThereIsNoneAfterAWhile) {
    engine::World world;
    std::vector<GameServerResponseStatus> heard;
    const std::function<void(const BaseServerResponse&)> hear =
        [&heard](const BaseServerResponse& response) { heard.push_back(response.Status()); };
    BaseServerResponse ok;
    ok.SetStatus(GameServerResponseStatuses::STATUS_OK);
    const auto prompt = Patiently(hear);
    const auto late = Patiently(hear);
    prompt(ok);
    // One step past the limit: prompt has been answered and stays quiet, late reports ServerError
    // and then ignores the ok.
    world.Steps(engine::Time::StepsFor(Patience) + 1);
    late(ok);
    EXPECT_THAT(heard, testing::ElementsAre(GameServerResponseStatus::Ok,
                                            GameServerResponseStatus::ServerError));
}

}  // namespace net
