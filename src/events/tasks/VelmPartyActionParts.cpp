#include "events/tasks/VelmPartyActionPart.h"
#include "ui/screen/IGameScreen.h"

namespace events {

class VelmPartyMatch3ActionPart : public VelmPartyActionPart {
    REFLECTED(VelmPartyActionPart)

    void Perform(ui::UIPopupWindow& window) override {
        window.ClosePopupAccepted();
        if (ui::IGameScreen* park = ui::IGameScreen::Find()) {
            park->StartLevelOf(core::Match3Type::Default, "");
        }
    }
};

class VelmPartyQuestsActionPart : public VelmPartyActionPart {
    REFLECTED(VelmPartyActionPart)

    void Perform(ui::UIPopupWindow& window) override {
        window.ClosePopupAccepted();
        if (ui::IGameScreen* park = ui::IGameScreen::Find()) {
            park->ForceOpenJournal();
        }
    }
};

FIELDS(VelmPartyActionPart)
FIELDS(VelmPartyMatch3ActionPart)
FIELDS(VelmPartyQuestsActionPart)

}  // namespace events
