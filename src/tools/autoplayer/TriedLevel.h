#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "tools/autoplayer/Autoplay.h"
#include "tools/autoplayer/LevelTrial.h"

namespace tools {

using Trials = std::vector<LevelTrial>;

// A level as somebody finds it who has lost it so often, to be played again and again.
class TriedLevel {
public:
    TriedLevel(const std::string& name, LevelTrial::Terms terms);

    LevelTrial Play(std::uint64_t seed) const { return {data, seed, terms}; }
    Trials Play(const AutoplayOrder& order) const;
    // With the moves that the list gives.
    bool IsWon(const LevelTrial& trial) const {
        return trial.run.won && trial.run.movesNeeded <= moves;
    }
    // Who hung, and whether nobody ever won. Empty when all is well.
    std::string WhatIsWrong(const Trials& trials) const;

    int Moves() const { return moves; }  // 0 when no list has it

private:
    LevelTrial::Terms terms;
    match3::FieldData data;
    int moves = 0;
};

// One way to play answers for every number of moves: those who needed no more would have passed.
struct PassRate {
    PassRate(const Trials& trials, int moves);

    int percent = 0;
    double movesLeft = 0;  // on average
    int nearly = 0;        // of those who lose, so many per cent need no more than are on sale
    double life = 0;       // so many matches, bombs and other events a move sets off

    static std::vector<int> MovesNeeded(const Trials& trials);  // by those who won, lowest first
};

}  // namespace tools
