#include "engine/base/Format.h"
#include "engine/canvas/Label.h"
#include "engine/scene/SceneObject.h"
#include "sdk/kit/LocalizationManager.h"

namespace sdk {

// Writes a text of the SDK into the label beside it, each time it is switched on. Without a key the
// label keeps what it says.
class UiTextLocalizer : public engine::Component {
    REFLECTED(engine::Component)
    std::string key;
    std::string sheet = LocalizationManager::DEFAULT_SHEET;
    std::string format;  // "{0}:"; empty: the text as it is

    void WhenEnabled() override { UpdateText(); }

    void UpdateText() {
        if (key.empty()) {
            return;
        }
        const std::string text = LocalizationManager::Instance().GetText(key, sheet);
        Object().Need<engine::Label>().SetText(format.empty() ? text
                                                              : engine::Format(format, text));
    }
};

FIELDS(UiTextLocalizer, key, sheet, format)

}  // namespace sdk
