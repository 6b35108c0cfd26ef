#pragma once

#include "events/icons/UIEventNotification.h"
#include "events/tournaments/TournamentEventItem.h"
#include "ui/anim/FlyAnimationWithTextData.h"

namespace events {

// The icon of a tournament, with the time that is left at one of its tables.
class UITournamentNotification : public UIEventNotification {
    REFLECTED(UIEventNotification)

    TournamentType type{};

    void OnUpdateEvent() override;
    virtual void UpdateScore() {}  // the player may have won some

protected:
    std::int64_t GetSecondsLeft() const override;
    std::string GetTimeLeftText() const override;
    TournamentEventItem* Tournament() const { return dynamic_cast<TournamentEventItem*>(&Item()); }
    TournamentPart* Table() const;  // null: the event has none of that type
};

// ... and with what was won since one looked last, which flies to it.
class UITournamentWithFlyObjectNotification : public UITournamentNotification {
    REFLECTED(UITournamentNotification)

    ui::FlyAnimationWithTextData flyAnimation;

    void UpdateScore() override;
    void WhenDestroyed() override;
};

}  // namespace events
