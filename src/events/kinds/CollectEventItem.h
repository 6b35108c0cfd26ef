#pragma once

#include "events/HandOut.h"
#include "events/SpecialEventItem.h"
#include "events/parts/Match3EventData.h"
#include "ui/windows/WindowName.h"

namespace events {

// An event for which the player collects something: pieces, steps, won levels. The levels of its
// gifts say how much earns them. Whatever counts only calls AddProgress(): what is due comes by
// itself in the park, behind the event's window, and at the event's end.
class CollectEventItem : public SpecialEventItem {
    REFLECTED(SpecialEventItem)

    std::vector<Match3EventData> match3Data;  // the lines of levels on which it counts; none: all
    ui::WindowName rewardPopupName = HandOut::Hamper;

    int Progress() const { return m_Progress; }
    virtual void SetProgress(int progress);
    void AddProgress(int count) { SetProgress(m_Progress + count); }
    int LastProgress() const { return m_LastProgress; }  // before that, for who shows it grow

    // So much more was found in a level that is won, but still shows what it pays. Only the save
    // counts it yet, so that it isn't lost when the game ends there.
    void SetOnItsWay(int found) { onItsWay = found; }

    // In the level that is played, and while there are gifts to be had.
    bool IsActive() const;
    bool HasAllGifts() const;  // the player has
    int LastGift() const;      // so much earns the last one

    void UpdateEvent() override;
    void EndEvent() override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    bool IsDue() const;
    void ShowAndHandOut();
    void HandOut() const;

    int m_Progress = 0;
    int m_LastProgress = 0;
    int onItsWay = 0;
};

}  // namespace events
