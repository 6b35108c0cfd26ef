#include "social/teams/windows/AskAboutTeam.h"

#include "core/localization/Language.h"
#include "social/teams/TeamsController.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIServicePopup.h"

namespace social {

void AskAboutTeam(const std::string& question, const std::function<void()>& accepted) {
    const std::string name = TeamsController::Instance().ServiceTeamPopupId;
    auto* popup = dynamic_cast<ui::UIServicePopup*>(ui::UIMainController::FindWindow(name));
    if (!popup) {
        return;
    }
    const auto say = [&question](const std::string& ending) {
        return core::Language::Get(question + ending, "Journal");
    };
    popup->OpenPopup(
        [accepted](const core::PopupCallbackParameters& result) {
            if (result.CallbackType == core::PopupCallbackType::Accepted) {
                accepted();
            }
        },
        say(""), say("Accept"), say("Deny"));
}

}  // namespace social
