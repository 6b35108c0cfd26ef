#include "server/game/Gifts.h"

#include "server/game/GivenLives.h"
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

TEST_F(ServerBook, KnowsAgainWhoHasAskedAsAGuest) {
    const Player guest = Players(book).Add();
    const Player anna = Players(book).Add();
    const Player ben = Players(book).Add();
    const Gifts::Kind plea{.type = Gifts::Lives, .isRequest = true};
    Gifts gifts(book);
    gifts.Send(guest.id, ben, plea, 1);
    gifts.Inherit(guest, anna);
    EXPECT_TRUE(gifts.Take(ben, anna.id, plea));
}

TEST_F(ServerBook, BringsOneLifeAnHourFromEachFriend) {
    const Player anna = Players(book).Add();
    const Player ben = Players(book).Add();
    GivenLives lives(book);
    const std::int64_t first = Now();
    EXPECT_EQ(lives.NextFrom(ben.id, anna), first);
    lives.Add(ben.id, anna, first);
    engine::Clock::Advance(60);
    EXPECT_EQ(lives.NextFrom(ben.id, anna), first + Hour);
    lives.Add(ben.id, anna, first + Hour);
    EXPECT_EQ(lives.NextFrom(ben.id, anna), std::nullopt);  // it is on its way
    EXPECT_EQ(lives.NextFrom(anna.id, ben), Now());
    engine::Clock::UseVirtual(static_cast<double>(first - Day));  // somebody has put it back
    EXPECT_EQ(lives.NextFrom(ben.id, anna), Now());
}

}  // namespace server
