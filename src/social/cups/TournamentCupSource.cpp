#include "game/products/ShownSource.h"
#include "social/cups/CupController.h"

namespace social {

// Points for one of the profile's cups, as a present.
class TournamentCupSource : public game::ShownSource {
    REFLECTED(game::ShownSource)

    std::string _cupId;

    void DoAction(int count) override { CupController::AddPoints(_cupId, count); }
    int GetProductBalance() const override { return CupController::GetTotalPoints(_cupId); }
};

FIELDS(TournamentCupSource, _cupId)

}  // namespace social
