#pragma once

#include "events/BaseEventPart.h"
#include "settings/levels/AdditionalMatch3Data.h"

namespace events {

// A line of levels that only this event has. Its levels stand in Match3Levels.xml, and after each
// one that was played the event's window opens and shows how far the player has come:
//
//     - LevelEventPart match3Data Event NightPicnic 8, clearOnStart
class LevelEventPart : public EventPart {
    REFLECTED(EventPart)

    settings::AdditionalMatch3Data match3Data;  // `level` is one more than it has
    bool clearOnStart = false;                  // each time that the event runs begins at level 1

    int Progress = 0;   // won levels that its window has shown
    int LastLevel = 0;  // won levels when the game started

    int GetCurrentLevel() const;  // won levels
    bool IsLevelOfMine() const;   // the one that is played, or that the player is about to play

    virtual void UpdateFromLevel(bool win);

    void OnInit() override;
    void StartEvent() override;
    void UpdateEvent() override;
    void EndEvent() override;
    void Load(const EventData::SEvent& record) override { Progress = record.progress; }
    void Save(EventData::SEvent& record) const override { record.progress = Progress; }

private:
    int attemptsSeen = 0;  // the popup has opened after so many
};

}  // namespace events
