#include "assets/text/TMPLocalize.h"
#include "match3/levels/Leaves.h"
#include "match3/windows/UIAdditionalMatch3Button.h"

namespace events {

// Starts a race for who has leaves enough. Who has too few is led to the levels that bring some.
class UIRaceButton : public match3::UIAdditionalMatch3Button {
    REFLECTED(match3::UIAdditionalMatch3Button)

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
