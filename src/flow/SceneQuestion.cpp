#include "flow/SceneQuestion.h"

#include <utility>

#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIServicePopup.h"

namespace flow {

static std::string Text(const char* key) {
    return core::Language::Get(key, core::Constants::LOCALIZATION_SHEET_COMMON);
}

bool AskToChangeScene(std::function<void(bool goes)> answer) {
    auto* popup = ui::Window<ui::UIServicePopup>();
    if (popup) {
        popup->OpenPopup(
            [answer = std::move(answer)](const core::PopupCallbackParameters& given) {
                answer(given.CallbackType == core::PopupCallbackType::Accepted);
            },
            Text("ChangeScene.Title"), Text("LostConnectionPopup.OK"), Text("Cancel"), "",
            "shared:ui/pin");
    }
    return popup != nullptr;
}

}  // namespace flow
