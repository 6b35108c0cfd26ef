#include "core/localization/Language.h"
#include "flow/SceneLoader.h"
#include "journal/quests/UIQuestJournal.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIServicePopup.h"

namespace flow {

static std::string Text(const std::string& key) {
    return core::Language::Get(key, "Common");
}

// Quests are done in the scene of the park where they belong.
static bool AskToGo(const story::Quest& quest) {
    const std::string place = quest.GetCurrentPack().locationID;
    const SceneSettings* here = SceneLoader::MainSceneSettings();
    if (!here || here->sceneName == place) {
        return false;
    }
    if (auto* popup = ui::Window<ui::UIServicePopup>()) {
        popup->OpenPopup(
            [place](const core::PopupCallbackParameters& answer) {
                if (answer.CallbackType == core::PopupCallbackType::Accepted) {
                    SceneLoader::Instance()->ChangeMainScene(place);
                }
            },
            Text("ChangeScene.Title"), Text("LostConnectionPopup.OK"), Text("Cancel"));
    }
    return true;
}

static const bool isAsked = [] {
    journal::UIQuestJournal::AskToGoWhereItIs = &AskToGo;
    return true;
}();

}  // namespace flow
