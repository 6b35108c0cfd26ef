#include "tools/autoplayer/Autoplay.h"

#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <cstring>
#include <map>
#include <numeric>
#include <optional>
#include <stdexcept>
#include <thread>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "engine/data/Outline.h"
#include "engine/scene/World.h"
#include "match3/levels/LevelLoadController.h"
#include "match3/levels/LevelText.h"
#include "tools/autoplayer/LevelNames.h"
#include "tools/autoplayer/LevelTrial.h"

namespace tools {

namespace {

using match3::LevelLoadController;
using Trials = std::vector<LevelTrial>;

template <class... Values>
void Print(std::string_view pattern, const Values&... values) {
    std::puts(engine::Format(pattern, values...).c_str());
}

match3::FieldData ReadLevel(const std::string& level) {
    if (std::optional<game::PlayedLevel> listed = LevelNames::Find(level)) {
        game::Place::SetLevel(*listed);
        match3::FieldData* data = LevelLoadController::GetFieldData(listed->number);
        return data ? *data : throw std::runtime_error("The game has no level " + level);
    }
    std::optional<std::string> text = engine::Files::Read(level);
    return text ? match3::ReadLevelText(engine::ParseOutline(*text, level))
                : throw std::runtime_error(level + " can't be read");
}

// How many moves the level gives that was read last; 0 when it is in no list. Against the clock: as
// many as a person makes who takes this long for each and what it sets off.
int MovesNow() {
    constexpr float SecondsOfAMove = 3.5f;
    const settings::LevelBalance* level = LevelLoadController::CurrLevelBalance();
    return !level             ? 0
           : level->steps > 0 ? level->steps
                              : static_cast<int>(level->time / SecondsOfAMove);
}

struct PlayedLevel {
    explicit PlayedLevel(const AutoplayOrder& order) {
        const match3::FieldData level = ReadLevel(order.level);
        canBeWon = level.Parts().size() == 1;
        movesNow = MovesNow();
        for (int i = 0; i < order.times; ++i) {
            trials.emplace_back(level, order.firstSeed + i, order.choice, order.sees);
        }
    }

    bool canBeWon = true;  // a race of several parts ends with its moves
    int movesNow = 0;
    Trials trials;
};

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

// Of those who won, the lowest first.
std::vector<int> MovesNeeded(const Trials& trials) {
    std::vector<int> needed;
    for (const LevelTrial& trial : trials) {
        if (trial.run.won) {
            needed.push_back(trial.run.movesNeeded);
        }
    }
    std::ranges::sort(needed);
    return needed;
}

// One way to play answers for every number of moves: those who needed no more would have passed.
struct PassRate {
    PassRate(const std::vector<int>& needed, int moves, std::size_t times) {
        auto end = std::ranges::upper_bound(needed, moves);
        const auto passed = end - needed.begin();
        if (passed > 0) {
            percent = passed * 100 / static_cast<int>(times);
            movesLeft =
                moves - std::accumulate(needed.begin(), end, 0.) / static_cast<double>(passed);
        }
        constexpr int MovesOnSale = 5;
        if (const auto lost = static_cast<int>(times) - passed; lost > 0) {
            nearly = (std::ranges::upper_bound(needed, moves + MovesOnSale) - end) * 100 / lost;
        }
    }

    std::int64_t percent = 0;
    double movesLeft = 0;     // on average
    std::int64_t nearly = 0;  // of those who lose, so many per cent need no more than are on sale
};

void PrintPassRates(const Trials& trials, int movesNow) {
    const std::vector<int> needed = MovesNeeded(trials);
    if (needed.empty()) {
        return;
    }
    constexpr int Rows = 10;
    const int first = needed.front(), last = needed[(needed.size() - 1) * 95 / 100];
    const int step = std::max(1, (last - first + Rows - 1) / Rows);
    Print("\nWith moves  passed  moves left  lost by 5 moves");
    auto printRow = [&](int moves, std::string_view remark) {
        const PassRate rate(needed, moves, trials.size());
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
    const auto [canBeWon, movesNow, trials] = PlayedLevel(order);
    const int won = Sum(trials, [](const LevelTrial& trial) { return trial.run.won; });
    const int hung = CountHung(trials);
    Print("{0}: played {1} times from seed {2} on", order.level, order.times, order.firstSeed);
    Print("won {0}, lost {1}, hung {2}; shuffles {3}, refused moves {4}", won,
          order.times - won - hung, hung,
          Sum(trials, [](const LevelTrial& trial) { return trial.run.shuffles; }),
          Sum(trials, [](const LevelTrial& trial) { return trial.run.refused; }));
    PrintPassRates(trials, movesNow);
    if (order.times == 1) {
        PrintMoves(trials[0]);
    }
    PrintHung(trials);
    return hung;
}

// Empty when nothing is.
std::string WhatIsWrong(const PlayedLevel& level, Bot::Choice choice) {
    std::string faults;
    for (const LevelTrial& trial : level.trials) {
        if (!trial.hungBy.empty()) {
            faults += engine::Format(", hung with seed {0}", trial.seed);
        }
    }
    if (level.canBeWon && choice == Bot::Choice::Best && MovesNeeded(level.trials).empty()) {
        faults += ", never won";
    }
    return faults;
}

// The answer is whether all is well with it.
bool PlayInALine(const AutoplayOrder& order) {
    const PlayedLevel level(order);
    const PassRate rate(MovesNeeded(level.trials), level.movesNow, level.trials.size());
    const std::string faults = WhatIsWrong(level, order.choice);
    Print("{0,3}  {1} moves: {2} % pass, {3:F1} left{4}", order.level, level.movesNow, rate.percent,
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
