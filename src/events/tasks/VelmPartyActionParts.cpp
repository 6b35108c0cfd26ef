#include "events/tasks/VelmPartyActionPart.h"
#include "mainscreen/UIGameWindow.h"
#include "ui/windows/UIMainController.h"

namespace events {

using mainscreen::UIGameWindow;

class VelmPartyMatch3ActionPart : public VelmPartyActionPart {
    REFLECTED(VelmPartyActionPart)

    void Perform(ui::UIPopupWindow& window) override {
        window.ClosePopupAccepted();
        if (auto* park = ui::MadeWindow<UIGameWindow>()) {
            park->OnStartMatch3ButtonClick();
        }
    }
};

class VelmPartyQuestsActionPart : public VelmPartyActionPart {
    REFLECTED(VelmPartyActionPart)

    void Perform(ui::UIPopupWindow& window) override {
        window.ClosePopupAccepted();
        if (auto* park = ui::MadeWindow<UIGameWindow>()) {
            park->ForceOpenJournal();
        }
    }
};

FIELDS(VelmPartyActionPart)
FIELDS(VelmPartyMatch3ActionPart)
FIELDS(VelmPartyQuestsActionPart)

}  // namespace events
