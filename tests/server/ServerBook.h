#pragma once

#include <gtest/gtest.h>

#include <algorithm>
#include <array>
#include <string>

#include "engine/base/Clock.h"
#include "engine/base/Database.h"
#include "server/Settings.h"
#include "tests/TemporaryFolder.h"

namespace server {

// The services with the game's content, but without the program. It is a Monday evening.
class ServerContent : public testing::Test {
protected:
    static constexpr std::int64_t Monday = 1'798'416'000;  // 28 December 2026, midnight
    static constexpr std::int64_t Hour = 3600;
    static constexpr std::int64_t Day = 24 * Hour;

    ServerContent() {
        std::array<std::string, 5> words = {"server", "--content", "content", "--accounts",
                                            folder / "accounts.db"};
        std::array<char*, words.size()> options{};
        std::ranges::transform(words, options.begin(),
                               [](std::string& word) { return word.data(); });
        Settings::Read(static_cast<int>(options.size()), options.data());
        engine::Clock::UseVirtual(Monday + 20 * Hour);
    }
    ~ServerContent() override { engine::Clock::UseMachine(); }

    TemporaryFolder folder;
};

// ... and what they know.
class ServerBook : public ServerContent {
protected:
    engine::Database book{Settings::Get().accounts};
};

}  // namespace server
