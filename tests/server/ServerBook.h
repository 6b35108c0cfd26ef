#pragma once

#include <gtest/gtest.h>

#include <array>
#include <string>

#include "engine/base/Clock.h"
#include "engine/base/Database.h"
#include "server/Settings.h"
#include "tests/TemporaryFolder.h"

namespace server {

// What the services know, with the game's content, but without the program. It is a Monday evening.
class ServerBook : public testing::Test {
protected:
    static constexpr std::int64_t Monday = 1'798'416'000;  // 28 December 2026, midnight
    static constexpr std::int64_t Hour = 3600;
    static constexpr std::int64_t Day = 24 * Hour;

    ServerBook() {
        std::array<std::string, 3> words = {"server", "--content", "content"};
        std::array<char*, 3> options = {words[0].data(), words[1].data(), words[2].data()};
        Settings::Read(static_cast<int>(options.size()), options.data());
        engine::Clock::UseVirtual(Monday + 20 * Hour);
    }
    ~ServerBook() override { engine::Clock::UseMachine(); }

    TemporaryFolder folder;
    engine::Database book{folder / "accounts.db"};
};

}  // namespace server
