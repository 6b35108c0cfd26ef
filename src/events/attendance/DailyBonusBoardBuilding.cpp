#include "events/attendance/DailyBonusController.h"
#include "events/attendance/UIDailyBonusPopup.h"
#include "game/GameController.h"
#include "park/buildings/LocationController.h"
#include "park/touch/BaseInteractableGameobject.h"

namespace events {

// Kasimir's list in the park: a sticker for each day of the row. A tap opens it.
class DailyBonusBoardBuilding : public park::InteractableObject3D {
    REFLECTED(park::InteractableObject3D)
    static constexpr const char* BUILDING_NAME = "Board";

    struct Sticker {
        REFLECTED()
        engine::Ref<engine::SceneObject> state0;  // the day is still ahead,
        engine::Ref<engine::SceneObject> state1;  // or the player was there

        void SetState(bool received) const {
            state0->SetActive(!received);
            state1->SetActive(received);
        }
        void Disable() const {
            state0->SetActive(false);
            state1->SetActive(false);
        }
    };
    std::vector<Sticker> stickers;

    void WhenStarted() override {
        DailyBonusController::Instance()->onBonusReceived.Add(this,
                                                              &DailyBonusBoardBuilding::Refresh);
        game::GameController::Instance()->OnSoftReset.Add(this, &DailyBonusBoardBuilding::Refresh);
        Refresh();
    }

    void OnClick(const engine::Pointer&) override {
        if (auto* popup = DailyBonusController::Popup()) {
            popup->OpenWindow();
        }
    }

private:
    void Refresh() {
        const std::size_t received = DailyBonusController::Instance()->index.size();
        if (received == 0) {
            return;  // the last row stays until a new one has begun
        }
        const park::Building* board = park::LocationController::Find(BUILDING_NAME);
        for (std::size_t i = 0; i < stickers.size(); ++i) {
            if (board && board->IsDefaultState()) {
                stickers[i].Disable();
            } else {
                stickers[i].SetState(i < received);
            }
        }
    }
};

FIELDS(DailyBonusBoardBuilding::Sticker, state0, state1)
FIELDS(DailyBonusBoardBuilding, stickers)

}  // namespace events
