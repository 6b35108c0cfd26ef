/*
 * Checks crash reports from the fault to the file. ReportOf forks a child that does something
 * fatal or slow under a CrashCatcher, and the parent learns of it only through the exit status and
 * the report in the shared folder. The other tests stay in one process: they read damaged records,
 * look at the reports kept for logged errors, and check how the controller's fields become a
 * configuration.
 */
#include <gtest/gtest.h>
#include <sys/wait.h>

#include <csignal>
#include <functional>
#include <stdexcept>

#include "engine/base/Preferences.h"
#include "flow/Scenes.h"
#include "statistics/crashes/CrashRecord.h"
#include "statistics/crashes/CrashReportController.h"
#include "statistics/crashes/FlightRecorder.h"
#include "tests/FreshStart.h"
#include "tests/GameBundles.h"

namespace statistics {

using engine::Json;

namespace fs = std::filesystem;

class Crashes : public testing::Test {
protected:
    // What a process of its own leaves behind when it does that.
    Json ReportOf(const std::function<void()>& fault, CrashCatcher::Kinds kinds = {}) {
        // The fault happens in a child process, so it can end by a real signal without taking the
        // test program along.
        const pid_t player = fork();
        if (player == 0) {
            // A child inherits signal handlers through fork. With the default actions back in
            // place, a signal that the catcher lets through ends the child, and the parent can
            // read it from the status.
            std::signal(SIGABRT, SIG_DFL);
            std::signal(SIGSEGV, SIG_DFL);
            // Room for two steps while three are added, so "first" has to drop out and the report
            // lists "second" and "third".
            FlightRecorder::Begin(2, "1.0.0");
            FlightRecorder::SetPlace("in the park");
            for (const char* step : {"first", "second", "third"}) {
                FlightRecorder::AddStep(step);
            }
            {
                // One beat, and then silence for as long as the fault takes: more than 200
                // milliseconds without another beat should count as a hang.
                CrashCatcher catcher(folder / "run-", kinds, std::chrono::milliseconds(200));
                catcher.Beat();
                fault();
            }  // what it has begun to write is finished
            // Leaves without the exit handlers and static destructors copied from the test
            // program. It wouldn't destroy local objects either, which is why the catcher has a
            // block of its own above.
            _exit(0);
        }
        // The status stays in a member, so that a test can ask after the report how the child
        // ended. Without a report the result is a null Json.
        waitpid(player, &end, 0);
        const auto reports = engine::Files::List(folder.path, CrashCatcher::Ending);
        return reports.empty() ? Json() : CrashRecord::Read(reports[0], CrashRecord::Names::Look);
    }

    TemporaryFolder folder;
    int end = 0;
};

// Kept out of line so that the stack has a frame with this name, which the test expects. The
// address 64 lies in the first page, which is normally not mapped, and the volatile pointer hides
// the constant from the optimizer.
[[gnu::noinline]] static void WriteNowhere() {
    int* volatile nowhere = reinterpret_cast<int*>(64);
    *nowhere = 1;
}

// No end is in sight, and the compiler doesn't see it either.
[[gnu::noinline]] static int CallOnceMore(volatile int* depth) {
    // Takes about 4000 bytes with each call, so a stack of 8 MiB is full after some 2000 calls.
    // The first element carries the depth on, which stays 1 and so never ends the recursion, and
    // the addition after the call keeps it from becoming a loop.
    volatile int room[1000] = {*depth};
    return *depth < 0 ? 0 : CallOnceMore(room) + room[1];
}

TEST_F(Crashes, LeaveTheStackTheLastStepsAndThePlace) {
    const Json report = ReportOf(&WriteNowhere);
    EXPECT_TRUE(WIFSIGNALED(end) && WTERMSIG(end) == SIGSEGV) << "it ends as it would have";
    EXPECT_EQ(report["kind"].Text(), "crash");
    EXPECT_EQ(report["place"].Text(), "in the park");
    EXPECT_EQ(report["steps"], Json::List({"second", "third"}));
    EXPECT_EQ(report["where"].Text(), "statistics::WriteNowhere()") << report.WriteIndented();
}

TEST_F(Crashes, AreCaughtWhereTheStackIsFull) {
    volatile int depth = 1;
    const Json report = ReportOf([&] { CallOnceMore(&depth); });
    EXPECT_TRUE(report["where"].Text().starts_with("statistics::CallOnceMore"))
        << report.WriteIndented();
}

[[gnu::noinline]] static void Throw() {
    throw std::runtime_error("no such table for ben@example.com");
}

TEST_F(Crashes, SayWhatNobodyHasCaught) {
    // The noexcept matters: an exception that can't leave the lambda ends in std::terminate and
    // SIGABRT. Without it the exception would travel up through the child's copy of the test
    // framework.
    const Json report = ReportOf([]() noexcept { Throw(); });
    EXPECT_TRUE(WIFSIGNALED(end) && WTERMSIG(end) == SIGABRT);
    EXPECT_EQ(report["kind"].Text(), "exception");
    EXPECT_EQ(report["reason"].Text(), "no such table for (e-mail)");
}

TEST_F(Crashes, AreLeftAloneWhereNobodyAsksForThem) {
    // The child still dies of the same signal, but no report is left, so switching crashes off
    // changes only what is written.
    EXPECT_TRUE(ReportOf(&WriteNowhere, {.crashes = false}).IsNull());
    EXPECT_TRUE(WIFSIGNALED(end) && WTERMSIG(end) == SIGSEGV);
}

[[gnu::noinline]] static void StandStill() {
    // Three seconds are far beyond the 200 milliseconds allowed, yet they end, so the child can go
    // on to its normal exit with 0.
    const auto until = std::chrono::steady_clock::now() + std::chrono::seconds(3);
    while (std::chrono::steady_clock::now() < until) {
        // Whoever is caught asking for the time stands in the system, and not here.
        for (volatile int turn = 0; turn < 1'000'000; turn = turn + 1) {
        }
    }
}

TEST_F(Crashes, TellOfAHangAndLetTheGameGoOn) {
    const Json report = ReportOf(&StandStill);
    EXPECT_TRUE(WIFEXITED(end) && WEXITSTATUS(end) == 0);
    EXPECT_EQ(report["kind"].Text(), "hang");
    EXPECT_EQ(report["where"].Text(), "statistics::StandStill()") << report.WriteIndented();
}

TEST(CrashRecords, AreReadWhateverIsLeftOfThem) {
    TemporaryFolder folder;
    // Nothing at all, a key without a value, addresses that aren't hexadecimal, a mapping of a
    // file that isn't there, one that isn't a program, and bytes that aren't UTF-8. The id is
    // still there each time, as it matches the file's name.
    for (const char* text : {"", "kind", "at \nat zz\nat 123\n1-2 r-xp 0 0 0 /nowhere",
                             "0-ffff r-xp 0 0 0 /etc/passwd", "step \xff\xc3\n\n\n"}) {
        engine::Files::Write(folder / "one.crash", text);
        EXPECT_EQ(CrashRecord::Read(folder / "one.crash", CrashRecord::Names::Look)["id"].Text(),
                  "one");
    }
}

// What the game logs as an error, as it is kept to be sent.
class ReportedErrors : public testing::Test, protected GameBundles {
protected:
    ReportedErrors() {
        LoadBundles();
        engine::Preferences::Open(folder / "data");
        CrashReporter::Start({.autoDetectErrors = false, .notifyLogLevel = ReportedLog::Error});
    }
    std::vector<fs::path> Kept() {
        // The reporter is destroyed and the world steps once more before the folder is listed, so
        // a test calls this after its last error.
        CrashReporter::Instance()->Object().Destroy();
        world.Step();
        return engine::Files::List(folder / "data/crashReports", CrashCatcher::Ending);
    }
};

TEST_F(ReportedErrors, DontTellWhoPlays) {
    engine::Log::Error("Nobody answers mila@example.org");
    const auto kept = Kept();
    ASSERT_EQ(kept.size(), 1);
    const std::string report = engine::Files::Read(kept[0]).value();
    EXPECT_NE(report.find("Nobody answers"), report.npos);
    EXPECT_EQ(report.find("mila"), report.npos);
}

// A new one with each frame, as long as somebody plays.
TEST_F(ReportedErrors, LeaveRoomOnTheDisk) {
    for (int frame = 0; frame < 100; ++frame) {
        engine::Log::Error("Nobody draws frame {0}", frame);
    }
    // Of a hundred different errors thirty files remain.
    EXPECT_EQ(Kept().size(), 30);
}

TEST(CrashReportController, ChoosesWhatIsReported) {
    FreshStart();
    CrashReportController controller;
    EXPECT_EQ(controller.Configure().enabledBreadcrumbTypes, std::nullopt);
    EXPECT_EQ(controller.Configure().releaseStage, "development");
    // The field is a mask of bits: with only bit 3 set, the list holds just Log. Before it was set
    // there was no list at all, which differs from an empty one.
    controller.EnabledBreadcrumbTypes = 1 << 3;
    EXPECT_EQ(controller.Configure().enabledBreadcrumbTypes, std::vector{BreadcrumbType::Log});
    controller.AutoDetectErrors = false;
    EXPECT_FALSE(controller.Configure().autoDetectAnrs);
}

}  // namespace statistics
