#pragma once

#include "events/SpecialEventItem.h"
#include "events/spin/ISegmentedEventItem.h"
#include "shop/segments/SegmentWithNestedProductsPackWithWeight.h"

namespace events {

struct SpinData : EventData::SEvent {
    REFLECTED(EventData::SEvent)
    std::string segmentId;
    std::int64_t nextSpin = 0;
    int paidSpins = 0;
};

// A wheel of prizes that can be turned once in a while. Each group of players has prizes of its
// own, and keeps them until it has turned. In between the wheel is gone, and another event may take
// its place: one whose turns are for sale, say.
class SpinEventItem : public SpecialEventItem, public ISegmentedEventItem {
    REFLECTED(SpecialEventItem)

    using Segment = shop::SegmentWithNestedProductsPackWithWeight;

    // The numbers stand in saves and in statistics.
    enum class State { NotReady = 0, Pending = 1, Ready = 2, Done = 3, WaitForNext = 4 };
    enum class OpenPopupByType { Auto = 1, Bank = 2, Icon = 3 };

    int nextSpinDelay = 0;    // seconds until it can be turned again
    std::string nextEventId;  // what runs from then on...
    int nextEventPriority = 0;
    int nextEventDuration = 0;        // ... for so many seconds; 0: nothing does
    std::vector<Segment> m_Segments;  // the first one to which the player belongs counts

    OpenPopupByType openPopupType = OpenPopupByType::Auto;
    State Progress = State::NotReady;  // Ready: it waits for as long as it takes

    Segment* GetCurrentSegment();  // null: the player belongs to none
    const shop::Segment* GetSegment() override { return GetCurrentSegment(); }
    void ClearCurrentSegment() { m_CurrentSegment = nullptr; }

    virtual bool CanSpin() { return IsAvailable() && GetCurrentSegment(); }
    int Draw();  // a prize, by its place among those of the group. It gives nothing yet
    // Draws a prize and gives it. That and the turn that it has cost are saved together, before
    // anything moves, so whoever ends the game meanwhile has both. What it is the player sees when
    // nothing else is open.
    int Spin();
    virtual void OnSpinDone();  // the turn is used up

    // Somebody has paid for so many turns. Nobody takes them from him, not even the event's end.
    void AddPaidSpins(int count);

    void Init() override;
    void StartEvent() override;
    bool IsAvailable() override;
    bool IsEventEnd() const override;
    bool IsTimedEvent() const override { return !IsWaiting() && SpecialEventItem::IsTimedEvent(); }
    void ShowNotificationItem() override;
    std::string Badge() const override { return "1"; }  // its icon goes with the turn

    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override;
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    bool IsWaiting() const { return Progress == State::Pending || Progress == State::Ready; }
    void Report() const;
    void StartNextEvent() const;

    engine::Ref<Segment> m_CurrentSegment;
    std::int64_t nextSpin = 0;
    int paidSpins = 0;
};

// One whose turns are sold.
class PaidSpinEventItem : public SpinEventItem {
    REFLECTED(SpinEventItem)
    bool CanSpin() override { return Progress == State::Ready && SpinEventItem::CanSpin(); }
    std::string Badge() const override { return Progress == State::Ready ? "1" : ""; }
};

}  // namespace events
