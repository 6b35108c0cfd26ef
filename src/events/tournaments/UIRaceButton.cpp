#include "match3/levels/Leaves.h"
#include "match3/windows/UIAdditionalMatch3Button.h"
#include "ui/toolkit/IfThere.h"

namespace events {

// Starts a race for who has leaves enough. Who has too few is led to the levels that bring some.
class UIRaceButton : public match3::UIAdditionalMatch3Button {
    REFLECTED(match3::UIAdditionalMatch3Button)

    engine::Ref<engine::Label> label;
    core::KeySheetPair race;
    core::KeySheetPair earn;

    void WhenEnabled() override {
        const bool mayRace = match3::Leaves::AreEnough();
        type = mayRace ? core::Match3Type::EventWithOwnCurrency : core::Match3Type::Default;
        key = mayRace ? "SeamlessAnimal" : "";
        ui::SetTextIfThere(label, (mayRace ? race : earn).ToString());
        UIAdditionalMatch3Button::WhenEnabled();
    }
};

FIELDS(UIRaceButton, label, race, earn)

}  // namespace events
