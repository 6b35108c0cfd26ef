#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>

#include "engine/base/Maths.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/SoundLibrary.h"
#include "engine/sound/SoundName.h"
#include "events/tournaments/leaderboard/SeatOf.h"

namespace events {

using engine::Vec2;

// The long table, with the player sitting there. Whoever moves up hops from seat to seat towards
// the cake, and the picture goes along.
//
//     rows: ... UITournamentUsersContainer ..., moved table.SitAt
//     table: Image long-table
//       + UISeatsAtTable seats first second third tenth others, guest panda
class UISeatsAtTable : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<engine::RectTransform> seats;  // as SeatOf() counts them
    engine::Ref<engine::RectTransform> guest;
    float hop = 60;
    engine::SoundName landing = "shared:land";

    // Places count from 0; between two the guest is in the air.
    void SitAt(float place) {
        const float at = SeatOf(place);
        const auto seat = static_cast<std::size_t>(at);
        const float way = at - std::floor(at);
        const Vec2 from = seats.at(seat)->AnchoredPosition();
        const Vec2 to = seats.at(std::min(seat + 1, seats.size() - 1))->AnchoredPosition();
        const float height = hop * engine::Sin(way * std::numbers::pi_v<float>);
        guest->SetAnchoredPosition(Mix(from, to, way) + Vec2(0, height));
        guest->Object().SetActive(true);
        Follow();
        if (std::exchange(lastSeat, seat) != seat) {
            engine::Mixer::Play(engine::SoundLibrary::Find(landing));
        }
    }

private:
    void Follow() {
        engine::RectTransform& picture = *Object().Rect();
        const float room = (picture.Size().x - Object().Parent()->Rect()->Size().x) / 2;
        const float x = std::clamp(-guest->AnchoredPosition().x, -room, room);
        picture.SetAnchoredPosition({x, picture.AnchoredPosition().y});
    }

    std::size_t lastSeat = 0;
};

FIELDS(UISeatsAtTable, seats, guest, hop, landing)
METHODS(UISeatsAtTable, SitAt)

}  // namespace events
