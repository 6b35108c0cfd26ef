/*
 * Shows a stage by waking its object, lighting its target through the mask action and, where there
 * is a key, putting up its text; hiding takes all three back.
 */
#include "tutorials/FUEObjectStage.h"

#include "core/localization/Language.h"
#include "tutorials/UIGameFUEWindow.h"

namespace tutorials {

FIELDS(FUEObjectStage, localizationTextKey, sheet)

void FUEObjectStage::Show(UIGameFUEWindow& window) {
    Object().SetActive(true);
    Light().ShowMask(window);
    if (!localizationTextKey.empty()) {
        window.ShowTextBox(core::Language::Get(localizationTextKey, sheet));
    }
}

void FUEObjectStage::Hide(UIGameFUEWindow& window) {
    Light().HideMask();
    Object().SetActive(false);
    window.HideTextBox();
}

}  // namespace tutorials
