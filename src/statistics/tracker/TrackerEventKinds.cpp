/*
 * Decides when a step that the tracker listens for is due. A kind names in When() the occasion at
 * which it is looked at and in Holds() what must be true then, or inherits from the templates of
 * StepKinds.h. TrackerEvent::IsReady() narrows the answer of PlayerStep to a span of days.
 */
#include "core/util/DateTimeUtils.h"
#include "game/save/FUEData.h"
#include "park/stalls/BusinessItem.h"
#include "statistics/steps/StepKinds.h"
#include "statistics/tracker/TrackerEvent.h"

namespace statistics {

using core::Compare;
using core::ComparerType;

FIELDS(TrackerEvent, eventName, reason, fbToken, shouldBeSaved, minDay, regDay)

bool TrackerEvent::IsReady(const Moment& now) const {
    // The days are looked at only if PlayerStep agrees. regDay alone switches the limit on: minDay
    // 3 with regDay 0 is no limit at all, while minDay 3 with regDay 2 hands both numbers to the
    // check.
    return PlayerStep::IsReady(now) &&
           (regDay == 0 ||
            core::DateTimeUtils::IsTimeBetweenDays(now.player.firstEntryTime, minDay, regDay));
}

class TrackerSessionEvent : public TrackerEvent {
    REFLECTED(TrackerEvent)
    int sessions = 0;
    ComparerType comparer = ComparerType::Equal;

    Occasion When() const override { return Occasion::Start; }
    bool Holds(const Moment& now) const override {
        // The player's count stands on the left, the setting on the right. With `sessions` 5 and
        // the default Equal it holds at a count of 5, but not at 4 or 6.
        return Compare(now.player.sessionsCount, comparer, sessions);
    }
};
FIELDS(TrackerSessionEvent, sessions, comparer)

class TrackerDayEvent : public DayStep<TrackerEvent> {
    REFLECTED(DayStep<TrackerEvent>)
};
// Both fields come from DayStep; the class adds none of its own.
FIELDS(TrackerDayEvent, days, comparer)

class TrackerRegistrationEvent : public TrackerEvent {
    REFLECTED(TrackerEvent)

    Occasion When() const override { return Occasion::Registration; }
    // The occasion itself is the whole condition; only the checks in IsReady() can still hold it
    // back.
    bool Holds(const Moment&) const override { return true; }
};
FIELDS(TrackerRegistrationEvent)

class TrackerUseBusinessEvent : public TrackerEvent {
    REFLECTED(TrackerEvent)
    std::string businessName;

    Occasion When() const override { return Occasion::StallUsed; }
    bool Holds(const Moment& now) const override {
        // `business` can be null, and then the step doesn't hold.
        return now.business && now.business->id == businessName;
    }
};
FIELDS(TrackerUseBusinessEvent, businessName)

class TrackerLevelEvent : public LevelStep<TrackerEvent> {
    REFLECTED(LevelStep<TrackerEvent>)
};
FIELDS(TrackerLevelEvent, level)

class TrackerPurchaseEvent : public PurchaseStep<TrackerEvent> {
    REFLECTED(PurchaseStep<TrackerEvent>)
};
FIELDS(TrackerPurchaseEvent, purchases, comparer)

class TrackerAdsEvent : public TrackerEvent {
    REFLECTED(TrackerEvent)
    int ads = 0;

    Occasion When() const override { return Occasion::VideoWatched; }
    // There is no comparer here: with `ads` 3 it holds at a count of 3 and no longer at 4.
    bool Holds(const Moment& now) const override { return now.player.adsWatched == ads; }
};
FIELDS(TrackerAdsEvent, ads)

class TrackerTutorialCompletedEvent : public TrackerEvent {
    REFLECTED(TrackerEvent)
    std::string tutorialKey;

    Occasion When() const override { return Occasion::TutorialCompleted; }
    bool Holds(const Moment&) const override {
        // This asks the save, not the moment: the tutorial must be marked there before the
        // occasion is raised. It also holds when another tutorial ends later.
        return game::Saved<game::FUEData>().IsFueCompleted(tutorialKey);
    }
};
FIELDS(TrackerTutorialCompletedEvent, tutorialKey)

class TrackerFacebookLoginEvent : public TrackerEvent {
    REFLECTED(TrackerEvent)
    int logins = 0;

    Occasion When() const override { return Occasion::SocialLogin; }
    bool Holds(const Moment& now) const override { return now.player.logins == logins; }
};
FIELDS(TrackerFacebookLoginEvent, logins)

class TrackerBankPopupEvent : public TrackerEvent {
    REFLECTED(TrackerEvent)

    Occasion When() const override { return Occasion::BankOpened; }
    bool Holds(const Moment&) const override { return true; }
};
FIELDS(TrackerBankPopupEvent)

}  // namespace statistics
