#include "core/util/UIConstants.h"
#include "events/parts/UIEventPart.h"

namespace events {

// What a tournament shows in levels: how many points it has beside the board, what a won level has
// brought, and what goes with one that is lost or left.
//
//     - TournamentPanelsPart
//       points parts/LongWeekendPoints, won parts/LongWeekendWon, lost parts/LongWeekendLost
class TournamentPanelsPart : public UIEventPart {
    REFLECTED(UIEventPart)

    engine::Ref<engine::Template> points;
    engine::Ref<engine::Template> won;
    engine::Ref<engine::Template> lost;

    void OnInit() override {
        m_Parts = {{.m_WindowId = {core::UIConstants::WINDOW_MATCH3_GAME_UI},
                    .m_RootId = "points",
                    .m_Active = false,
                    .m_Windows = {points}},
                   Beside({"LevelComplete"}, won),
                   // But not beside the end of a race: that has lost nothing.
                   Beside({"OutOfMoves", "TimeUp", "LizardRunAway", "QuitMatch3PopUp",
                           "TryLevelAgain", "SeamlessAnimalQuitMatch3Window"},
                          lost)};
        UIEventPart::OnInit();
    }
};

FIELDS(TournamentPanelsPart, points, won, lost)

}  // namespace events
