#pragma once

#include <functional>

#include "events/BaseEventPart.h"
#include "game/products/ProductsPack.h"

namespace events {

class EndlessRewardPart;

// A calendar: one page for each day on which the player comes, and never more than there were days.
// Who misses a day goes on where he was. Its EndlessRewardPart has whole rows of pages and one
// more: that is the last page of each row after those, and the row before it comes again and again.
class DailyRewardEventPart : public EventPart {
    REFLECTED(EventPart)

    int cycleDays = 7;  // pages in a row

    // The one that can be taken, or was taken today, from 0 on.
    int GetAvailableReward() const;
    bool HasPage() const;          // it hasn't been taken
    bool IsWaiting() const;        // ... and can be
    bool NeedsConnection() const;  // ... as soon as the server tells the time
    int GetCurrentEventDay() const;
    std::int64_t GetSecondsToNextReward() const;  // 0: one waits
    std::int64_t MostPages() const;               // for who comes each day until the event ends

    bool IsReceived(int page) const;
    game::ProductsPack& PackOf(int page) const;
    void TakeFrom(engine::SceneObject& place);  // from where it hangs
    void SetTaken(int pages, int lastDay);      // as if they had come on days up to that one

    void OnInit() override;
    void UpdateEvent() override { Offer(); }
    void EndEvent() override;
    void OnDisable() override;
    void Load(const EventData::SEvent& record) override { lastRewardDay = record.progress; }
    void Save(EventData::SEvent& record) const override { record.progress = lastRewardDay; }

private:
    EndlessRewardPart& Gifts() const;
    static bool KnowsTime();
    void Offer();
    std::function<void()> Mark();

    int lastRewardDay = 0;  // of the event, on which the last page was taken
    int offeredDay = -1;    // in this run
};

}  // namespace events
