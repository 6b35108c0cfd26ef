/*
 * Loads a level by its name in the lists or from a file, has it played with a row of seeds, and
 * sums up the results. TriedLevel keeps the field, the terms and the listed number of moves, and
 * its Play gives a list of trials. PassRate and WhatIsWrong work on that list alone, so one set of
 * trials can be judged for many numbers of moves without playing again.
 */
#include "tools/autoplayer/TriedLevel.h"

#include <algorithm>
#include <numeric>
#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "engine/data/Outline.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/levels/choice/LevelLosses.h"
#include "match3/levels/files/LevelText.h"
#include "tools/autoplayer/LevelNames.h"

namespace tools {

using match3::LevelLoadController;

// The lists come first; a name they don't have is taken as a file's path. A listed level also
// becomes the current place, which the constructor relies on when it asks for the balance.
static match3::FieldData ReadLevel(const std::string& level) {
    if (std::optional<game::PlayedLevel> listed = LevelNames::Find(level)) {
        game::Place::SetLevel(*listed);
        match3::FieldData* data = LevelLoadController::GetFieldData(listed->number);
        return data ? *data : throw std::runtime_error("The game has no level " + level);
    }
    std::optional<std::string> text = engine::Files::Read(level);
    return text ? match3::ReadLevelText(engine::ParseOutline(*text, level))
                : throw std::runtime_error(level + " can't be read");
}

// Against the clock: as many as a person makes who takes this long for each and what it sets off.
static int MovesOf(const settings::LevelBalance& level) {
    // 60 seconds make 17 moves, since the fraction of 17.14 is dropped.
    constexpr float SecondsOfAMove = 3.5f;
    return level.steps > 0 ? level.steps : static_cast<int>(level.time / SecondsOfAMove);
}

TriedLevel::TriedLevel(const std::string& name, LevelTrial::Terms terms) : terms(terms) {
    // This isn't kept for each level: a second TriedLevel with other losses changes it for the
    // first one too.
    match3::LevelLosses::withoutSave = terms.losses;
    data = ReadLevel(name);
    // Must come after ReadLevel, which sets the place that this looks at. Without a balance, moves
    // stays 0 and the difficulty is the one given in the terms.
    if (const settings::LevelBalance* listed = LevelLoadController::CurrLevelBalance()) {
        moves = MovesOf(*listed);
        this->terms.difficulty = listed->d;
    }
}

Trials TriedLevel::Play(const AutoplayOrder& order) const {
    Trials trials;
    for (int i = 0; i < order.times; ++i) {
        // Seeds follow each other: firstSeed 100 and 3 times give 100, 101 and 102, so a single
        // trial can be repeated by its seed.
        trials.push_back(Play(order.firstSeed + i));
    }
    return trials;
}

std::string TriedLevel::WhatIsWrong(const Trials& trials) const {
    std::string faults;
    for (const LevelTrial& trial : trials) {
        if (!trial.hungBy.empty()) {
            faults += engine::Format(", hung with seed {0}", trial.seed);
        }
    }
    const bool isRace = data.Parts().size() > 1;  // that ends with its moves
    // Only the best choice of moves is expected to win at all. An empty list of trials counts as
    // never won too.
    if (!isRace && terms.choice == Bot::Choice::Best && PassRate::MovesNeeded(trials).empty()) {
        faults += ", never won";
    }
    return faults;
}

std::vector<int> PassRate::MovesNeeded(const Trials& trials) {
    std::vector<int> needed;
    for (const LevelTrial& trial : trials) {
        if (trial.run.won) {
            needed.push_back(trial.run.movesNeeded);
        }
    }
    std::ranges::sort(needed);
    return needed;
}

// Take four trials, won with 18, 20 and 23 moves and once lost, and 20 moves to spend: two pass,
// so percent is 50 and movesLeft is 20 - 19 = 1. Up to 25 moves one more would pass, which is one
// of the two that fail, so nearly is 50.
PassRate::PassRate(const Trials& trials, int moves) {
    const std::vector<int> needed = MovesNeeded(trials);
    const int times = static_cast<int>(trials.size());
    auto end = std::ranges::upper_bound(needed, moves);
    const int passed = static_cast<int>(end - needed.begin());
    // Also keeps both divisions from a zero: with no trials, or none that passed, the fields keep
    // their 0.
    if (passed > 0) {
        percent = passed * 100 / times;
        movesLeft = moves - std::accumulate(needed.begin(), end, 0.) / passed;
    }
    constexpr int MovesOnSale = 5;
    if (passed < times) {
        auto soon = std::ranges::upper_bound(needed, moves + MovesOnSale);
        nearly = static_cast<int>(soon - end) * 100 / (times - passed);
    }
    double events = 0, played = 0;
    for (const LevelTrial& trial : trials) {
        events += trial.run.events;
        played += static_cast<double>(trial.run.moves.size());
    }
    // Lost trials count here as well. 60 events in 20 moves give 2; the max keeps trials without a
    // single move from dividing by zero.
    life = events / std::max(played, 1.) - 1;  // without the move itself
}

}  // namespace tools
