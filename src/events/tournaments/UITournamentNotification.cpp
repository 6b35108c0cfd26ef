#include "events/tournaments/UITournamentNotification.h"

#include "engine/base/Format.h"

namespace events {

FIELDS(UITournamentNotification, type)
FIELDS(UITournamentWithFlyObjectNotification, flyAnimation)

TournamentPart* UITournamentNotification::Table() const {
    return Tournament() ? Tournament()->GetTournamentPartByType(type) : nullptr;
}

void UITournamentNotification::OnUpdateEvent() {
    UIEventNotification::OnUpdateEvent();
    UpdateScore();
}

std::int64_t UITournamentNotification::GetSecondsLeft() const {
    const TournamentPart* table = Table();
    return table && table->EndTime > 0 ? table->GetSecondsLeft()
                                       : UIEventNotification::GetSecondsLeft();
}

std::string UITournamentNotification::GetTimeLeftText() const {
    const TournamentPart* table = Table();
    return table ? table->TimeLeftText() : UIEventNotification::GetTimeLeftText();
}

void UITournamentWithFlyObjectNotification::UpdateScore() {
    const TournamentPart* table = Table();
    const int collected = table ? table->Scores - table->LastScores : 0;
    if (collected > 0 && flyAnimation.flyObject) {
        flyAnimation.Send(engine::Format("+{0}", collected), [table = engine::Ref(Table())] {
            if (table) {
                table->LastScores = table->Scores;
            }
        });
    }
}

void UITournamentWithFlyObjectNotification::WhenDestroyed() {
    flyAnimation.OnDestroy();
    UITournamentNotification::WhenDestroyed();
}

// Gone with its table's time.
class UIHalloweenTournamentNotification : public UITournamentNotification {
    REFLECTED(UITournamentNotification)

    void OffTimer() override {
        if (timerUpdater) {
            timerUpdater->StopUpdater();
        }
        Object().SetActive(false);
    }
};

FIELDS(UIHalloweenTournamentNotification)

}  // namespace events
