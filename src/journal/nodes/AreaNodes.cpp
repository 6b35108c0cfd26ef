#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "journal/areas/JournalController.h"
#include "journal/areas/UIAreaRewardPopup.h"
#include "story/graph/PopupNode.h"
#include "story/quests/QuestsDatabase.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIMainController.h"

namespace journal {

// Opens an area of animals, with a present; the scene goes on when the player has taken it.
class UnlockAnimalAreaJournalNode : public story::PopupNode {
    REFLECTED(story::PopupNode)

    std::string areaId;
    int rewardValue = 0;
    core::SoftCurrencyType currencyType = core::SoftCurrencyType::Coins;

    // What comes after it would begin behind the popup.
    bool StopsSkipping() const override { return true; }
    void LeaveTraces(story::QuestTraces& traces) const override { traces.Area(areaId); }
    std::string Fault() const {
        auto* areas = core::Settings::Find<AnimalAreasObject>();
        return !areas || engine::FindIn(areas->JournalAnimalAreas, areaId, &JournalAnimalArea::Id)
                   ? ""
                   : engine::Format("JournalData.asset has no area \"{0}\"", areaId);
    }

protected:
    ui::UIPopupWindow* Popup() override {
        JournalController::Instance()->UnlockAnimalArea(areaId);
        if (ui::IGameScreen* screen = ui::IGameScreen::Find()) {
            screen->UpdateMatch3Button();
        }
        auto* popup = ui::Window<UIAreaRewardPopup>();
        if (popup) {
            popup->SetData(areaId, rewardValue, currencyType);
        }
        return popup;
    }
};

FIELDS(UnlockAnimalAreaJournalNode, areaId, rewardValue, currencyType)

}  // namespace journal
