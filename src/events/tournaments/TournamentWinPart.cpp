#include "events/EventReport.h"
#include "events/tournaments/TournamentEventItem.h"
#include "events/tournaments/TournamentRewardPart.h"

namespace events {

// ... whose gifts are reported like those of other events.
class TournamentWinPart : public TournamentRewardPart {
    REFLECTED(TournamentRewardPart)

protected:
    void OnSuccessComplete(const UserTournamentResponse& response) override {
        game::ProductsPack* gift = GetReward();
        const auto* event = dynamic_cast<const TournamentEventItem*>(EventItem.Get());
        if (gift && event) {
            analytics::DTOSpecialEvent report =
                EventReport::Of(*event, EventReport::ReceivedReward);
            report.rewards.push_back({event->scoreId, Scores});
            for (const game::Product& product : gift->Products()) {
                report.rewards.push_back({product.Source()->Id(), product.Count()});
            }
            EventReport::Send(report);
        }
        TournamentRewardPart::OnSuccessComplete(response);
    }
};

FIELDS(TournamentWinPart)

}  // namespace events
