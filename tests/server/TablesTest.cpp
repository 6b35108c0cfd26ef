#include "server/tournaments/Tables.h"

#include <gtest/gtest.h>

#include <array>

#include "server/Settings.h"
#include "tests/TemporaryFolder.h"

namespace server {

TEST(Tables, KeepWhatAGuestHasWonWhoSignsIn) {
    std::array<std::string, 3> words = {"server", "--content", "content"};
    std::array<char*, 3> options = {words[0].data(), words[1].data(), words[2].data()};
    Settings::Read(static_cast<int>(options.size()), options.data());
    TemporaryFolder folder;
    engine::Database book(folder / "accounts.db");
    const Player guest = Players(book).Add();
    const Player heir = Players(book).Add();
    Tables tables(book);
    tables.Count(guest, tables.FreeFor(guest).at(0).id, "phone", 30);
    tables.Count(heir, tables.FreeFor(heir).at(0).id, "phone", 5);
    tables.Inherit(guest, heir);
    EXPECT_TRUE(tables.SeatsOf(guest).empty());
    const engine::Json seat = tables.Describe(tables.SeatsOf(heir).at(0), "phone");
    EXPECT_EQ(seat["s"].Whole(), 35);
    EXPECT_EQ(seat["own"].Whole(), 5);
}

}  // namespace server
