#include "events/CompositeEventItem.h"
#include "events/tournaments/windows/UITournamentPopup.h"

namespace events {

// The window of a table of teams. Its second tab tells who has won how much for the player's own.
class UITeamTournamentPopup : public UITournamentPopup {
    REFLECTED(UITournamentPopup)

    engine::Ref<LeaderBoardScrollView> myTeam;

    void OpenTab(int tab) override {
        const bool isMyTeam = tab == 1;
        leaderBoard->Object().SetActive(!isMyTeam);
        myTeam->Object().SetActive(isMyTeam);
        UITournamentPopup::OpenTab(tab);
        if (TournamentPart* table = CurrentTable(); isMyTeam && table) {
            myTeam->SetData(*table);
        }
    }

protected:
    TournamentPart* CurrentTable() const override {
        return Item() ? Item()->GetPart<TournamentPart>() : nullptr;
    }
};

FIELDS(UITeamTournamentPopup, myTeam)

}  // namespace events
