#include "flow/SceneLoader.h"
#include "flow/SceneQuestion.h"
#include "journal/quests/UIQuestJournal.h"

namespace flow {

// Quests are done in the scene of the park where they belong.
static bool AskToGo(const story::Quest& quest) {
    const std::string place = quest.GetCurrentPack().locationID;
    const SceneSettings* here = SceneLoader::MainSceneSettings();
    if (!here || here->sceneName == place) {
        return false;
    }
    AskToChangeScene([place](bool goes) {
        if (goes) {
            SceneLoader::Instance()->ChangeMainScene(place);
        }
    });
    return true;
}

static const bool isAsked = [] {
    journal::UIQuestJournal::AskToGoWhereItIs = &AskToGo;
    return true;
}();

}  // namespace flow
