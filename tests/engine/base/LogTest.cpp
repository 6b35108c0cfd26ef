#include "engine/base/Log.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <string>
#include <thread>
#include <vector>

#include "engine/base/Terminal.h"

namespace engine {

TEST(Log, ListenersHearEachLineUntilTheyLeave) {
    std::vector<std::string> heard;
    int number = 0;
    number = Log::AddListener([&](LogLevel level, const std::string& text) {
        heard.push_back(text);
        if (level == LogLevel::Error) {
            Log::Info("a listener may log");
            Log::RemoveListener(number);
        }
    });
    Log::Warning("{0} pieces", 3);
    Log::Error("stop");
    Log::Info("nobody hears this");
    EXPECT_EQ(heard, (std::vector<std::string>{"3 pieces", "stop"}));
}

TEST(Log, ThreadsMayWriteAtOnce) {
    int lines = 0;
    int number = Log::AddListener([&](LogLevel, const std::string&) { lines++; });
    std::vector<std::thread> threads;
    for (int i = 0; i < 4; i++) {
        threads.emplace_back([] {
            for (int line = 0; line < 20; line++) {
                Log::Info("line {0}", line);
            }
        });
    }
    for (std::thread& thread : threads) {
        thread.join();
    }
    Log::RemoveListener(number);
    EXPECT_EQ(lines, 80);
}

TEST(Log, LeavesTheTerminalToWhatMatters) {
    testing::internal::CaptureStderr();
    Terminal::logFrom = LogLevel::Warning;
    Log::Info("a detail");
    Log::Warning("no sound");
    Terminal::Say("{0} is saved", "park.png");
    Terminal::logFrom = LogLevel::Info;
    EXPECT_THAT(testing::internal::GetCapturedStderr(),
                testing::MatchesRegex(" +[0-9.]+ Warning: no sound\npark.png is saved\n"));
}

}  // namespace engine
