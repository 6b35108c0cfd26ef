/*
 * Runs a wheel of prizes from the choice of the player's segment through a turn to the wait for
 * the next one. Spin draws a place, hands out the prize there and saves; OnSpinDone, which it
 * passes along with the prize, uses up the turn, sets the time of the next, starts the following
 * event and lets go of the segment. While Progress is Pending or Ready, neither the clock nor the
 * event's end takes the wheel away.
 */
#include "events/spin/SpinEventItem.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOSpinPurchase.h"
#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "events/EventController.h"
#include "events/HandOut.h"
#include "game/save/StorageController.h"

namespace events {

FIELDS(SpinData, segmentId, nextSpin, paidSpins)
FIELDS(SpinEventItem, nextSpinDelay, nextEventId, nextEventPriority, nextEventDuration, m_Segments)
FIELDS(PaidSpinEventItem)

// --- for whom it is, and when

SpinEventItem::Segment* SpinEventItem::GetCurrentSegment() {
    // The choice is kept until ClearCurrentSegment, so the prizes don't change when the player's
    // group does. Finding none isn't kept, and the next call searches again. The result points
    // into m_Segments, whose elements must therefore stay where they are.
    if (!m_CurrentSegment) {
        auto found = std::ranges::find_if(m_Segments, &Segment::IsActive);
        m_CurrentSegment = found == m_Segments.end() ? nullptr : &*found;
    }
    return m_CurrentSegment;
}

void SpinEventItem::Init() {
    for (Segment& segment : m_Segments) {
        Adopt(segment.productsPack, segment.id);
    }
    SpecialEventItem::Init();
}

void SpinEventItem::StartEvent() {
    // Each start sets this back to Auto; Report sends the value that it has at the time of the
    // turn.
    openPopupType = OpenPopupByType::Auto;
    SpecialEventItem::StartEvent();
}

// The next turn counts from the clock, and nobody turns it while that is wrong: see
// UISpinEventPopup. So it doesn't help to put the clock back. A turn that is paid for goes by any
// clock, and leaves nothing to wait for.
bool SpinEventItem::IsAvailable() {
    const bool isDue = nextSpinDelay <= 0 || GetCurrentTime() >= nextSpin;
    return IsWaiting() || (isDue && SpecialEventItem::IsAvailable());
}

bool SpinEventItem::IsEventEnd() const {
    return !IsWaiting() && SpecialEventItem::IsEventEnd();
}

void SpinEventItem::ShowNotificationItem() {
    if (notificationObject) {
        SpecialEventItem::ShowNotificationItem();
    }
}

// --- a turn

int SpinEventItem::Draw() {
    int place = 0;
    // Needs a segment, which CanSpin checks beforehand. The place that comes back is used by Spin
    // as an index into ChildPacks, so both lists must have the same order.
    GetCurrentSegment()->productsPack.WeightedPacks().GetRandomWeightedItem(engine::Random::Rules(),
                                                                            &place);
    return place;
}

int SpinEventItem::Spin() {
    const int place = Draw();
    // The segment is read before OnSpinDone can clear it. Asked for again afterwards, it might be
    // a different one.
    HandOut::Give(GetCurrentSegment()->productsPack.ChildPacks()[place], [this] { OnSpinDone(); },
                  {});
    if (auto* storage = game::StorageController::Instance()) {
        storage->SaveAll(game::FromMatch3::No);
    }
    return place;
}

void SpinEventItem::OnSpinDone() {
    engine::Log::Info("Spin Done");
    // An unpaid turn has nothing to count down, so this stops at 0. With two paid turns, the first
    // leaves 1 and Ready, the second 0 and Done.
    paidSpins = std::max(paidSpins - 1, 0);
    Progress = paidSpins > 0 ? State::Ready : State::Done;
    // Reads the segment's id, so it has to come before ClearCurrentSegment.
    Report();
    // A turn done at 1000 with a delay of 3600 makes the next one due at 4600.
    nextSpin = GetCurrentTime() + nextSpinDelay;
    StartNextEvent();
    ClearCurrentSegment();
}

void SpinEventItem::Report() const {
    analytics::AnalyticsController::Call(
        &analytics::ISpinHandler::SpinPurchase,
        {.timeToEnd = static_cast<int>(GetSecondsLeft()),
         .spinStatus = dynamic_cast<const PaidSpinEventItem*>(this) ? 2 : 1,
         .isAuto = static_cast<int>(openPopupType),
         .segment = m_CurrentSegment ? m_CurrentSegment->id : ""});
}

void SpinEventItem::StartNextEvent() const {
    if (nextEventDuration > 0) {
        EventController::Instance()->AddEvents({EventGameServer::EventData::FromNow(
            nextEventId, nextEventDuration, nextEventPriority)});
    }
}

void SpinEventItem::AddPaidSpins(int count) {
    // Turns not yet used are kept: 1 left and 3 new ones make 4. Ready then holds the event open,
    // and SetEnded(false) brings back one that was already marked as ended.
    paidSpins += count;
    Progress = State::Ready;
    SetEnded(false);
}

// --- what is kept

std::unique_ptr<EventData::SEvent> SpinEventItem::CreateNewSaveData() const {
    return std::make_unique<SpinData>();
}

void SpinEventItem::Load(const EventData::SEvent& record) {
    SpecialEventItem::Load(record);
    Progress = static_cast<State>(record.progress);
    if (auto* own = dynamic_cast<const SpinData*>(&record)) {
        // Found by id and not by position, so a saved choice survives a new order of the segments.
        m_CurrentSegment = engine::FindIn(m_Segments, own->segmentId, &Segment::id);
        nextSpin = own->nextSpin;
        paidSpins = own->paidSpins;
    }
}

void SpinEventItem::Save(EventData::SEvent& record) const {
    SpecialEventItem::Save(record);
    record.progress = static_cast<int>(Progress);
    if (auto* own = dynamic_cast<SpinData*>(&record)) {
        own->segmentId = m_CurrentSegment ? m_CurrentSegment->id : "";
        own->nextSpin = nextSpin;
        own->paidSpins = paidSpins;
    }
}

}  // namespace events
