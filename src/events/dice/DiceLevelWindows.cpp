#include "core/localization/Language.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "events/CompositeEventItem.h"
#include "events/parts/AdditionalCurrencyTaskLogic.h"

// How many stamps a level brings.

namespace events {

// Beside the goals of the level.
class DiceFirstAtemptNotificationPopup : public UIEventWindow {
    REFLECTED(UIEventWindow)

    engine::Ref<engine::Label> _text;

    void OpenWindow() override {
        if (Item()) {  // else somebody has opened it by its name alone
            _text->SetText(
                engine::Format(Said(), Item()->GetPart<AdditionalCurrencyTaskLogic>()->Count()));
        }
        UIEventWindow::OpenWindow();
    }

protected:
    virtual std::string Said() const { return "+{0}"; }
};

// As it begins, for a moment.
class DiceMatch3NotificationPopup : public DiceFirstAtemptNotificationPopup {
    REFLECTED(DiceFirstAtemptNotificationPopup)

    float delay = 2;  // seconds to read it

    void OpenWindow() override {
        DiceFirstAtemptNotificationPopup::OpenWindow();
        core::InvokeHelper::Invoke(engine::IfAlive(this, &DiceMatch3NotificationPopup::Close),
                                   ++openings, delay);
    }

protected:
    std::string Said() const override {
        return core::Language::Get(Item()->id + ".Level", "Events");
    }

private:
    void Close(int opening) {
        if (opening == openings) {  // else it was opened again, for its own time
            CloseWindow();
        }
    }

    int openings = 0;
};

FIELDS(DiceFirstAtemptNotificationPopup, _text)
FIELDS(DiceMatch3NotificationPopup, delay)

}  // namespace events
