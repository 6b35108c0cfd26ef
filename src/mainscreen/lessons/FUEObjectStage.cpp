#include "mainscreen/lessons/FUEObjectStage.h"

#include "core/localization/Language.h"
#include "mainscreen/lessons/UIGameFUEWindow.h"

namespace mainscreen {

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

}  // namespace mainscreen
