#include "server/game/Gifts.h"

#include "tests/server/ServerBook.h"

namespace server {

using engine::Clock::Now;

// What was sent before somebody put the clock back would be on its way for as long.
TEST_F(ServerBook, BringsGiftsAlsoWhenTheClockWasPutBack) {
    const Player anna = Players(book).Add();
    const Player ben = Players(book).Add();
    Gifts gifts(book);
    gifts.Send(ben.id, anna, {.type = Gifts::Lives}, 1, Now() + 30 * Day);
    EXPECT_EQ(gifts.WaitingFor(anna).size(), 1);
    gifts.Send(ben.id, anna, {.message = "Soon."}, 1, Now() + Hour);
    EXPECT_EQ(gifts.WaitingFor(anna).size(), 1);
}

}  // namespace server
