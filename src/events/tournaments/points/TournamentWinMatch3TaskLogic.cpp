/*
 * Gives a fixed number of points for a win and then sends one report for each table of the event.
 * The counting and delivery are inherited; only the win's worth, the availability check and the
 * reports are its own.
 */
#include "events/EventReport.h"
#include "events/tournaments/points/TournamentPointsPart.h"

namespace events {

// So many points for each won level, whatever happened in it.
class TournamentWinMatch3TaskLogic : public TournamentPointsPart {
    REFLECTED(TournamentPointsPart)

    int winLevelScore = 1;

    // Asks for less than the inherited check, which uses IsRuningAndActive.
    bool IsLogicAvailable() const override { return Tournament() && Tournament()->IsRuning(); }

    void SendRewardsAfterConvert(std::vector<settings::LevelReward>& rewards) override {
        // Has to be read first, since the inherited call clears the flag in AddToTable. A race
        // that ends unwon gives false and sends no report.
        const bool hasWon = IsWon();
        TournamentPointsPart::SendRewardsAfterConvert(rewards);
        if (hasWon) {
            Report();
        }
    }

protected:
    int PointsForWin() const override { return winLevelScore; }

private:
    void Report() const {
        for (const TournamentPart* table : Tournament()->GetParts<TournamentPart>()) {
            analytics::DTOSpecialEvent report =
                EventReport::Of(*Tournament(), EventReport::Upgrade);
            report.rewards = {{Tournament()->scoreId, table->Scores}};
            EventReport::Send(report);
        }
    }
};

FIELDS(TournamentWinMatch3TaskLogic, winLevelScore)

}  // namespace events
