#include "assets/text/TMPLocalize.h"
#include "levelscreen/windows/UIAdditionalMatch3Button.h"
#include "match3/levels/Leaves.h"

namespace events {

// Starts a race for who has leaves enough. Who has too few is led to the levels that bring some.
class UIRaceButton : public levelscreen::UIAdditionalMatch3Button {
    REFLECTED(levelscreen::UIAdditionalMatch3Button)

    void WhenEnabled() override {
        const bool mayRace = match3::Leaves::AreEnough();
        type = mayRace ? core::Match3Type::EventWithOwnCurrency : core::Match3Type::Default;
        key = mayRace ? "SeamlessAnimal" : "";
        if (auto* text = Object().Find<assets::TMPLocalize>()) {
            text->SetTextKey(mayRace ? "SeamlessAnimal.Button" : "SeamlessAnimal.Earn", "Events");
            text->UpdateLocalizedText();
        }
        UIAdditionalMatch3Button::WhenEnabled();
    }
};

FIELDS(UIRaceButton)

}  // namespace events
