#include "tools/autoplayer/Autoplay.h"

#include <algorithm>
#include <cstdio>
#include <numeric>
#include <optional>
#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "engine/data/Outline.h"
#include "engine/scene/World.h"
#include "match3/levels/LevelLoadController.h"
#include "match3/levels/LevelText.h"
#include "startup/bundles/AssetBundlesLoader.h"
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
    if (std::ranges::all_of(level, [](unsigned char sign) { return std::isdigit(sign); })) {
        LevelLoadController::CurrentLevel = std::stoi(level);
        match3::FieldData* data =
            LevelLoadController::GetFieldData(LevelLoadController::CurrentLevel);
        return data ? *data : throw std::runtime_error("The game has no level " + level);
    }
    std::optional<std::string> text = engine::Files::Read(level);
    return text ? match3::ReadLevelText(engine::ParseOutline(*text, level))
                : throw std::runtime_error(level + " can't be read");
}

template <class Value>
int Sum(const Trials& trials, Value value) {
    return std::accumulate(trials.begin(), trials.end(), 0, [&](int sum, const LevelTrial& trial) {
        return sum + std::invoke(value, trial);
    });
}

void PrintHung(const Trials& trials) {
    for (const LevelTrial& trial : trials) {
        if (!trial.hungBy.empty()) {
            Print("\nSeed {0}: after {1} moves nothing happened for a minute. {2}", trial.seed,
                  trial.run.moves.size(), trial.hungBy);
        }
    }
}

// Against the clock: as many as a person makes who takes this long for each and what it sets off.
int MovesOf(const match3::LevelBalance& level) {
    constexpr float SecondsOfAMove = 3.5f;
    return level.steps > 0 ? level.steps : static_cast<int>(level.time / SecondsOfAMove);
}

// One way to play answers for every number of moves: those who needed no more would have passed.
void PrintPassRates(const Trials& trials, int movesNow) {
    std::vector<int> needed;
    for (const LevelTrial& trial : trials) {
        if (trial.run.won) {
            needed.push_back(trial.run.movesNeeded);
        }
    }
    if (needed.empty()) {
        return;
    }
    std::ranges::sort(needed);
    constexpr int Rows = 10;
    const int first = needed.front(), last = needed[(needed.size() - 1) * 95 / 100];
    const int step = std::max(1, (last - first + Rows - 1) / Rows);
    Print("\nWith moves  passed  moves left");
    auto printRow = [&](int moves, std::string_view remark) {
        auto end = std::ranges::upper_bound(needed, moves);
        const auto passed = end - needed.begin();
        const double left =
            passed ? moves - std::accumulate(needed.begin(), end, 0.) / static_cast<double>(passed)
                   : 0;
        Print("{0,10}  {1,4} %  {2,10:F1}{3}", moves,
              passed * 100 / static_cast<int>(trials.size()), left, remark);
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

}  // namespace

int Autoplay(const AutoplayOrder& order) {
    engine::World world;  // the bundles'; each run has its own
    startup::AssetBundlesLoader::LoadShippedBundles();
    const match3::FieldData level = ReadLevel(order.level);
    const match3::LevelBalance* balance = LevelLoadController::CurrLevelBalance();
    const int movesNow = balance ? MovesOf(*balance) : 0;
    Trials trials;
    for (int i = 0; i < order.times; ++i) {
        trials.emplace_back(level, order.firstSeed + i, order.choice);
    }
    const int won = Sum(trials, [](const LevelTrial& trial) { return trial.run.won; });
    const int hung = Sum(trials, [](const LevelTrial& trial) { return !trial.hungBy.empty(); });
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
    return hung > 0 || engine::CountDataProblems() > 0 ? 1 : 0;
}

}  // namespace tools
