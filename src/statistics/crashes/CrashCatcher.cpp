#include "statistics/crashes/CrashCatcher.h"

#include <cxxabi.h>
#include <execinfo.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <climits>
#include <csignal>
#include <cstdlib>
#include <cstring>
#include <exception>
#include <memory>
#include <string>
#include <typeinfo>

#include "core/log/Secrets.h"
#include "statistics/crashes/CrashFile.h"
#include "statistics/crashes/FlightRecorder.h"

namespace statistics {

namespace {

constexpr int MostCalls = 64;
// The handler itself, and what the system puts between it and the interrupted call.
constexpr int CallsOfHandler = 2;

// --- what ends the game. Whatever a handler needs lies ready: it may neither allocate nor wait.

struct Signal {
    int number;
    const char* name;
    struct sigaction before = {};
};
Signal endings[] = {{SIGSEGV, "SIGSEGV: memory that isn't there"},
                    {SIGBUS, "SIGBUS: memory that can't be read"},
                    {SIGFPE, "SIGFPE: a division that can't be done"},
                    {SIGILL, "SIGILL: no such instruction"},
                    {SIGABRT, "SIGABRT: the program gave up"}};

CrashCatcher::Kinds kindsCaught;
char crashFile[PATH_MAX];
char uncaught[400];  // the exception that nobody has caught; empty: there is none
char told[FlightRecorder::MostText];
void* calls[MostCalls];
std::terminate_handler terminateBefore = nullptr;

const char* NameOf(int number) {
    for (const Signal& one : endings) {
        if (one.number == number) {
            return one.name;
        }
    }
    return "";
}

// Afterwards the program ends as it would have without this.
void LeaveToOthers(int number, const siginfo_t& info) {
    for (const Signal& one : endings) {
        if (one.number == number) {
            sigaction(number, &one.before, nullptr);
        }
    }
    const bool wasSent = info.si_code <= 0;  // else the same instruction fails again
    if (wasSent) {
        raise(number);
    }
}

void OnEnding(int number, siginfo_t* info, void*) {
    static std::atomic_flag isBusy;
    while (isBusy.test_and_set()) {
        pause();  // another thread has crashed too, and its report ends the game
    }
    // Should anything here wait for what the crash has left locked, the game ends all the same.
    constexpr unsigned MostSeconds = 5;
    alarm(MostSeconds);
    const bool isException = uncaught[0] != 0;
    if (isException ? kindsCaught.exceptions : kindsCaught.crashes) {
        CrashFile report(crashFile);
        report.Add({told, FlightRecorder::Tell(told, isException ? "exception" : "crash",
                                               isException ? uncaught : NameOf(number))});
        const int count = backtrace(calls, MostCalls);
        if (count > CallsOfHandler) {
            report.Add(
                CrashFile::Stack(calls, static_cast<std::size_t>(count)).subspan(CallsOfHandler));
        }
    }
    alarm(0);
    LeaveToOthers(number, *info);
    isBusy.clear();
}

std::string WhatIsThrown() {
    const std::type_info* type = abi::__cxa_current_exception_type();
    if (!type) {
        return "";
    }
    try {
        throw;
    } catch (const std::exception& error) {
        return error.what();
    } catch (...) {
        return type->name();
    }
}

// No signal yet: the usual things may be done. An abort() follows.
void OnTerminate() {
    const std::string text = core::Secrets::Hide(WhatIsThrown());
    std::strncpy(uncaught, text.empty() ? "no exception" : text.c_str(), sizeof uncaught - 1);
    std::replace(std::begin(uncaught), std::end(uncaught), '\n', ' ');
    terminateBefore();
}

// Endless recursion leaves no room for a handler: it has its own.
void MakeRoomForHandler() {
    static char room[64 * 1024];
    stack_t stack{};
    stack.ss_sp = room;
    stack.ss_size = sizeof room;
    stack_t before{};
    sigaltstack(nullptr, &before);
    if (before.ss_flags & SS_DISABLE) {
        sigaltstack(&stack, nullptr);
    }
}

void CatchEndings() {
    MakeRoomForHandler();
    struct sigaction action{};
    action.sa_sigaction = &OnEnding;
    action.sa_flags = SA_SIGINFO | SA_ONSTACK;
    for (Signal& one : endings) {
        sigaction(one.number, &action, &one.before);
    }
    terminateBefore = std::set_terminate(&OnTerminate);
}

void StopCatching() {
    for (const Signal& one : endings) {
        sigaction(one.number, &one.before, nullptr);
    }
    std::set_terminate(terminateBefore);
}

// --- what stops it. The main thread is asked where it is, and goes on.

void* callsOfHang[MostCalls];
std::atomic<int> lengthOfHang = -1;

int AskingSignal() {
    return SIGRTMIN + 7;
}

void OnAsked(int) {
    const int error = errno;
    lengthOfHang = backtrace(callsOfHang, MostCalls);
    errno = error;
}

// It stays for good: one that comes late would end the program otherwise.
void AnswerWhenAsked() {
    struct sigaction action{};
    action.sa_handler = &OnAsked;
    action.sa_flags = SA_RESTART | SA_ONSTACK;
    sigaction(AskingSignal(), &action, nullptr);
}

CrashFile::Stack AskOnce(pthread_t thread) {
    lengthOfHang = -1;
    pthread_kill(thread, AskingSignal());
    for (int tries = 0; lengthOfHang < 0 && tries < 100; ++tries) {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    }
    const int count = lengthOfHang;
    return count > CallsOfHandler ? CrashFile::Stack(callsOfHang, static_cast<std::size_t>(count))
                                        .subspan(CallsOfHandler)
                                  : CrashFile::Stack();
}

// On the step into a library a stack can't be read further: who is caught there is asked again.
CrashFile::Stack AskWhereItIs(pthread_t thread) {
    constexpr std::size_t Cut = 2;
    CrashFile::Stack stack = AskOnce(thread);
    for (int again = 0; !stack.empty() && stack.size() <= Cut && again < 3; ++again) {
        stack = AskOnce(thread);
    }
    return stack;
}

}  // namespace

CrashCatcher::CrashCatcher(const std::filesystem::path& files, Kinds kinds,
                           std::chrono::milliseconds patience)
    : files(files) {
    backtrace(calls, MostCalls);  // the first time it loads a library
    kindsCaught = kinds;
    std::strncpy(crashFile, (files.native() + "end" + Ending).c_str(), sizeof crashFile - 1);
    if (kinds.crashes || kinds.exceptions) {
        CatchEndings();
    }
    if (kinds.hangs) {
        AnswerWhenAsked();
        watchdog = std::thread([this, patience] { Watch(patience); });
    }
}

CrashCatcher::~CrashCatcher() {
    if (watchdog.joinable()) {
        {
            std::lock_guard lock(mutex);
            isEnding = true;
        }
        changed.notify_all();
        watchdog.join();
    }
    if (kindsCaught.crashes || kindsCaught.exceptions) {
        StopCatching();
    }
}

// It counts its own glances, not the time: a machine that slept has stopped both.
void CrashCatcher::Watch(std::chrono::milliseconds patience) {
    constexpr int Glances = 10;
    std::unique_lock lock(mutex);
    std::uint64_t before = 0;
    int still = 0;
    while (!changed.wait_for(lock, patience / Glances, [this] { return isEnding; })) {
        const std::uint64_t now = beats;
        const bool goesOn = now != before || now == 0 || isResting;
        still = goesOn ? 0 : still + 1;
        before = now;
        if (still == Glances) {
            ReportHang();
        }
    }
}

void CrashCatcher::ReportHang() {
    constexpr int Most = 3;
    if (++hangs > Most) {
        return;
    }
    static char text[FlightRecorder::MostText];
    CrashFile report((files.native() + "hang" + std::to_string(hangs) + Ending).c_str());
    report.Add({text, FlightRecorder::Tell(text, "hang", "the game has stopped")});
    report.Add(AskWhereItIs(mainThread));
}

}  // namespace statistics
