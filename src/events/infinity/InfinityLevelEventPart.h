#pragma once

#include "events/parts/LevelEventPart.h"
#include "match3/levels/conditions/LevelCondition.h"

namespace events {

// A line of levels without end. Which board is played next is drawn, and so many levels are a
// stage:
//
//     - InfinityLevelEventPart match3Data Event InfinityLevels, initialMinLevel 1, initialMaxLevel
//     6,
//       minRandomLevel 1, maxRandomLevel 61, tailSize 40
//
// The numbers that are drawn are those of the line's list in Match3Levels.xml.
class InfinityLevelEventPart : public LevelEventPart {
    REFLECTED(LevelEventPart)

    int initialMinLevel = 0;  // of the first stage
    int initialMaxLevel = 0;  // the first one of the next stage
    int minRandomLevel = 0;
    int maxRandomLevel = 0;  // one more than can be drawn
    int tailSize = 0;        // so many others come before the same again

    match3::LevelBlock& GetBlock() const;
    int StageSize() const { return initialMaxLevel - initialMinLevel; }
    bool IsStageDone() const { return GetBlock().currentLevel >= GetBlock().maxLevel; }

    virtual int GenerateNewLevel();
    virtual void UpdateStage();    // the player may have won a level
    virtual void IncreaseStage();  // when it is done

    void StartEvent() override;
    void UpdateEvent() override;
};

}  // namespace events
