/*
 * Puts the event's picture behind the board by listening to windows as they open. From OnInit to
 * OnReset it hears of each one, and acts only on the background window, and only in a level of its
 * lines.
 */
#include "engine/draw/PictureName.h"
#include "events/BaseEventPart.h"
#include "events/parts/Match3EventData.h"
#include "levelscreen/hud/UIMatch3BackgroundWindow.h"
#include "ui/windows/UIMainController.h"

namespace events {

// What lies behind the board in levels of the event.
//
//     - Match3BackEventPart backGroundSprite "shared:scene/pond"
//       match3Data
//         - Event OneDuck
class Match3BackEventPart : public EventPart {
    REFLECTED(EventPart)

    engine::PictureName backGroundSprite;
    std::vector<Match3EventData> match3Data;

    void OnInit() override {
        ui::UIMainController::OnWindowOpened.Add(this, &Match3BackEventPart::OnWindowOpened);
    }
    // The event belongs to the controller and not to this part, so the part has to take itself off
    // it.
    void OnReset() override { ui::UIMainController::OnWindowOpened.RemoveAll(this); }
    // With no lines named this is false for each level.
    bool IsAvailable() const override { return Match3EventData::HavePlayedLevel(match3Data); }

private:
    void OnWindowOpened(ui::UIBaseWindow& window) {
        auto* behind = dynamic_cast<levelscreen::UIMatch3BackgroundWindow*>(&window);
        // Asked anew at each opening, since the level played may be another one by then.
        if (behind && IsAvailable()) {
            behind->backGroundImage->picture = backGroundSprite;
        }
    }
};

FIELDS(Match3BackEventPart, backGroundSprite, match3Data)

}  // namespace events
