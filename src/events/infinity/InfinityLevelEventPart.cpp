/*
 * Moves a player along an endless line of levels that is cut into stages, and draws the board for
 * each new level. UpdateStage brings the saved level and the event's block into line, and
 * IncreaseStage moves the block's bounds on once a stage is done. State lives in the block that
 * the event item keeps, not in this part.
 */
#include "events/infinity/InfinityLevelEventPart.h"

#include <algorithm>

#include "engine/base/Random.h"
#include "events/infinity/InfinityLevelsEventItem.h"
#include "game/LevelLines.h"

namespace events {

FIELDS(InfinityLevelEventPart, initialMinLevel, initialMaxLevel, minRandomLevel, maxRandomLevel,
       tailSize)

match3::LevelBlock& InfinityLevelEventPart::GetBlock() const {
    return dynamic_cast<InfinityLevelsEventItem&>(*EventItem)
        .GetBlock(match3Data.type, match3Data.key);
}

// The last one stays in the list when that is full, so it never comes twice in a row.
int InfinityLevelEventPart::GenerateNewLevel() {
    std::vector<int>& drawn = GetBlock().randomGeneratedLevels;
    const int count = maxRandomLevel - minRandomLevel;
    // With fewer than two boards to choose from, the loop below could never find a new one.
    if (count < 2) {
        return GetBlock().GetLastLevel();
    }
    while (true) {
        const int level = engine::Random::Rules().Range(minRandomLevel, maxRandomLevel);
        if (std::ranges::count(drawn, level) == 0) {
            return drawn.emplace_back(level);
        }
        // With range 1 to 61 and tailSize 40, repeats are refused until 40 are in the list. The
        // next repeat drawn then cuts it down to the last one, and the draw goes on. The min with
        // count matters for a small range: once every board is listed, the list must still be cut
        // or the loop wouldn't end.
        if (std::ssize(drawn) >= std::min(tailSize, count)) {
            drawn.erase(drawn.begin(), drawn.end() - 1);
        }
    }
}

void InfinityLevelEventPart::UpdateStage() {
    match3::LevelBlock& block = GetBlock();
    // A maxLevel of 0 marks a block that hasn't been set up yet.
    if (block.maxLevel == 0) {
        block.minLevel = initialMinLevel;
        block.maxLevel = initialMaxLevel;
    }
    int& level = game::LevelLines::Instance()->GetMatch3Data(match3Data.key, match3Data.type).level;
    // level is a reference into the match-3 data, so the highest of the three is written back
    // there, and progress never falls.
    level = std::max({level, block.currentLevel, block.minLevel});
    block.currentLevel = level;
}

void InfinityLevelEventPart::IncreaseStage() {
    match3::LevelBlock& block = GetBlock();
    if (IsStageDone()) {
        // A stage from 1 to 6 is followed by one from 6 to 11. Each call moves on by one stage
        // only.
        block.minLevel = block.maxLevel;
        block.maxLevel += StageSize();
        ++block.stage;
    }
}

void InfinityLevelEventPart::StartEvent() {
    LevelEventPart::StartEvent();
    UpdateStage();
    GenerateNewLevel();
}

void InfinityLevelEventPart::UpdateEvent() {
    const int before = GetBlock().currentLevel;
    UpdateStage();
    // Drawn only when the level has moved, so repeated updates leave the next board as it is.
    if (GetBlock().currentLevel != before) {
        GenerateNewLevel();
    }
    LevelEventPart::UpdateEvent();
}

}  // namespace events
