#pragma once

#include "core/types/ComparerType.h"
#include "game/Place.h"
#include "match3/levels/conditions/LevelCondition.h"
#include "match3/levels/statistics/Match3AnalyiticsController.h"
#include "statistics/steps/PlayerStep.h"

// Kinds of steps that several listeners know. `Step` is what all steps of a listener are:
//
//     class TrackerDayEvent : public DayStep<TrackerEvent> {
//         REFLECTED(DayStep<TrackerEvent>)
//     };
//     FIELDS(TrackerDayEvent, days, comparer)

namespace statistics {

// So many days after the first start.
template <class Step>
class DayStep : public Step {
public:
    int days = 0;
    core::ComparerType comparer = core::ComparerType::Equal;

    PlayerStep::Occasion When() const override { return PlayerStep::Occasion::NewDay; }

protected:
    bool Holds(const PlayerStep::Moment& now) const override {
        return core::Compare(now.player.days, comparer, days);
    }
};

template <class Step>
class PurchaseStep : public Step {
public:
    int purchases = 0;
    core::ComparerType comparer = core::ComparerType::Equal;

    PlayerStep::Occasion When() const override { return PlayerStep::Occasion::Purchase; }

protected:
    bool Holds(const PlayerStep::Moment& now) const override {
        return core::Compare(now.player.purchases, comparer, purchases);
    }
};

// That level is won.
template <class Step>
class LevelStep : public Step {
public:
    match3::LevelCondition level;

    PlayerStep::Occasion When() const override { return PlayerStep::Occasion::LevelWon; }

protected:
    bool Holds(const PlayerStep::Moment&) const override {
        const auto* played = match3::Match3AnalyiticsController::Instance();
        return played && level.IsEqual(played->trackData.type, played->trackData.key,
                                       played->trackData.levelId);
    }
};

// So many levels of several lines are won.
template <class Step>
class SumLevelStep : public Step {
public:
    match3::LevelSumCondition levelCondition;

    PlayerStep::Occasion When() const override { return PlayerStep::Occasion::LevelWon; }

protected:
    bool Holds(const PlayerStep::Moment&) const override {
        const game::PlayedLevel& played = game::Place::Level();
        return levelCondition.IsReady(played.type, played.key);
    }
};

}  // namespace statistics
