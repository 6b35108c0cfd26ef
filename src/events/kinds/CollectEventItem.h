#pragma once

#include "events/SpecialEventItem.h"
#include "events/parts/Match3EventData.h"

namespace events {

// An event for which the player collects something. The levels of its gifts say how much earns
// them.
class CollectEventItem : public SpecialEventItem {
    REFLECTED(SpecialEventItem)

    std::vector<Match3EventData> match3Data;  // the lines of levels on which it counts; none: all

    int Progress() const { return m_Progress; }
    void SetProgress(int progress);
    int LastProgress() const { return m_LastProgress; }  // before that, for who shows it grow

    // So much more was found in a level that is won, but still shows what it pays. Only the save
    // counts it yet, so that it isn't lost when the game ends there.
    void SetOnItsWay(int found) { onItsWay = found; }

    // In the level that is played, and while there are gifts to be had.
    bool IsActive() const;

    void EndEvent() override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    void PayOut() const;

    int m_Progress = 0;
    int m_LastProgress = 0;
    int onItsWay = 0;
};

}  // namespace events
