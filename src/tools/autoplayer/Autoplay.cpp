#include "tools/autoplayer/Autoplay.h"

#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <cstring>
#include <map>
#include <numeric>
#include <thread>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Format.h"
#include "engine/scene/World.h"
#include "tools/autoplayer/LevelCurve.h"
#include "tools/autoplayer/LevelNames.h"
#include "tools/autoplayer/TriedLevel.h"

namespace tools {

namespace {

template <class... Values>
void Print(std::string_view pattern, const Values&... values) {
    std::puts(engine::Format(pattern, values...).c_str());
}

template <class Value>
int Sum(const Trials& trials, Value value) {
    return std::accumulate(trials.begin(), trials.end(), 0, [&](int sum, const LevelTrial& trial) {
        return sum + std::invoke(value, trial);
    });
}

int CountHung(const Trials& trials) {
    return Sum(trials, [](const LevelTrial& trial) { return !trial.hungBy.empty(); });
}

void PrintHung(const Trials& trials) {
    for (const LevelTrial& trial : trials) {
        if (!trial.hungBy.empty()) {
            Print("\nSeed {0} hung after {1} moves: {2}", trial.seed, trial.run.moves.size(),
                  trial.hungBy);
        }
    }
}

void PrintPassRates(const Trials& trials, int movesNow) {
    const std::vector<int> needed = PassRate::MovesNeeded(trials);
    if (needed.empty()) {
        return;
    }
    constexpr int Rows = 10;
    const int first = needed.front(), last = needed[(needed.size() - 1) * 95 / 100];
    const int step = std::max(1, (last - first + Rows - 1) / Rows);
    Print("\nWith moves  passed  moves left  lost by 5 moves");
    auto printRow = [&](int moves, std::string_view remark) {
        const PassRate rate(trials, moves);
        Print("{0,10}  {1,4} %  {2,10:F1}  {3,13} %{4}", moves, rate.percent, rate.movesLeft,
              rate.nearly, remark);
    };
    for (int moves = first; moves < last + step; moves += step) {
        printRow(moves, "");
    }
    if (movesNow > 0) {
        printRow(movesNow, "  as the level is now");
    }
}

// In the words of board files.
void PrintMoves(const LevelTrial& trial) {
    Print("\n{0}", trial.run.progress.SerializeToJson().Write());
    for (const auto& [from, to] : trial.run.moves) {
        Print("{0} {1} {2}{3}", from == to ? "tap" : "swap", from.x, from.y,
              to.x > from.x   ? " right"
              : to.x < from.x ? " left"
              : to.y > from.y ? " up"
              : to.y < from.y ? " down"
                              : "");
    }
}

int PlayOne(const AutoplayOrder& order) {
    const TriedLevel level(order.level, order.terms);
    const Trials trials = level.Play(order);
    const int won = Sum(trials, [](const LevelTrial& trial) { return trial.run.won; });
    const int hung = CountHung(trials);
    Print("{0}: played {1} times from seed {2} on", order.level, order.times, order.firstSeed);
    Print("won {0}, lost {1}, hung {2}; shuffles {3}, refused moves {4}", won,
          order.times - won - hung, hung,
          Sum(trials, [](const LevelTrial& trial) { return trial.run.shuffles; }),
          Sum(trials, [](const LevelTrial& trial) { return trial.run.refused; }));
    PrintPassRates(trials, level.Moves());
    if (order.times == 1) {
        PrintMoves(trials[0]);
    }
    PrintHung(trials);
    return hung;
}

// The answer is whether all is well with it. One that is too hard or too easy is no fault.
bool PlayInALine(const AutoplayOrder& order) {
    const bool isForPeople = order.terms.choice == Bot::Choice::Best && order.terms.sees == 0;
    if (isForPeople) {
        const PlayedByPeople played(order);
        Print("{0}", played.Row());
        return played.faults.empty();
    }
    const TriedLevel level(order.level, order.terms);
    const Trials trials = level.Play(order);
    const PassRate rate(trials, level.Moves());
    const std::string faults = level.WhatIsWrong(trials);
    Print("{0,3}  {1} moves: {2} % pass, {3:F1} left{4}", order.level, level.Moves(), rate.percent,
          rate.movesLeft, faults);
    return faults.empty();
}

// Each in a process of its own, as many at once as there are cores. The lines come when they are
// done.
int PlayAll(AutoplayOrder order, const std::vector<std::string>& levels) {
    const std::size_t cores = std::thread::hardware_concurrency();
    std::map<pid_t, std::string> played;
    int faults = 0;
    auto waitForOne = [&] {
        int end = 0;
        const pid_t process = wait(&end);
        faults += process > 0 && end != 0;
        if (process > 0 && WIFSIGNALED(end)) {
            Print("{0,3}  crashed: {1}", played[process], strsignal(WTERMSIG(end)));
        }
        return process > 0;
    };
    for (std::size_t i = 0; i < levels.size(); ++i) {
        if (i >= cores) {
            waitForOne();
        }
        order.level = levels[i];
        const pid_t process = fork();
        if (process == 0) {
            const bool isFine = PlayInALine(order);
            std::fflush(stdout);
            _exit(isFine ? 0 : 1);
        }
        faults += process < 0;
        played[process] = levels[i];
    }
    while (waitForOne()) {
    }
    return faults;
}

}  // namespace

int Autoplay(const AutoplayOrder& order) {
    engine::World world;  // the bundles'; each run has its own
    assets::AssetBundlesLoader::LoadShippedBundles();
    const std::vector<std::string> line = LevelNames::List(order.level);
    const int faults = line.empty() ? PlayOne(order) : PlayAll(order, line);
    return faults > 0 || engine::CountDataProblems() > 0 ? 1 : 0;
}

}  // namespace tools
