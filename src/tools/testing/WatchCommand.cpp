#include "engine/base/Format.h"
#include "engine/scene/Time.h"
#include "engine/script/Script.h"
#include "shop/looks/UICustomizeBuildingWindow.h"
#include "story/dialogue/UICharacterDialogueWindow.h"
#include "story/graph/ActionManager.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIPopupWindow.h"

namespace tools {

using engine::Script;

// What somebody does who reads along. `answer` is counted from 0.
static void GoOn(std::size_t answer) {
    ui::UIBaseWindow* window = ui::UIMainController::Instance()->GetTopWindow();
    if (!window || !window->IsWindowCompletelyOpen()) {
        return;
    }
    if (auto* talk = dynamic_cast<story::UICharacterDialogueWindow*>(window)) {
        story::UIChoiceDialogueButton* chosen = talk->choiceButtons[answer];
        if (chosen->Object().IsActive()) {
            chosen->Choose();
        } else {
            talk->AcceptButtonClick();
        }
    } else if (auto* looks = dynamic_cast<shop::UICustomizeBuildingWindow*>(window)) {
        looks->OnAcceptButtonClick();
    } else if (auto* popup = dynamic_cast<ui::UIPopupWindow*>(window)) {
        popup->ClosePopupAccepted();
    }
}

// A line is there for three seconds. Behind its end a scene may still pay a present.
static void Watch(Script& script, Script::Words words) {
    constexpr int Longest = 300;
    constexpr int SecondsToRead = 3;
    if (words.empty()) {
        throw engine::ScriptError("a folder for the pictures");
    }
    const int answer = words.size() > 1 ? engine::ScriptNumber<int>(words, 1) : 1;
    for (int second = 0; story::ActionManager::Plays(); ++second) {
        if (second == Longest) {
            throw engine::ScriptError("the scene doesn't end");
        }
        if (script.host.savePicture) {
            script.host.savePicture(engine::Format("{0}/{1}.png", words[0].text, 100 + second));
        }
        script.Step(engine::Time::StepsFor(1));
        if (second % SecondsToRead == SecondsToRead - 1) {
            GoOn(static_cast<std::size_t>(answer - 1));
        }
    }
}

static const engine::ScriptCommand watch{
    "watch FOLDER [ANSWER]",
    "the player reads the scene that plays to its end; a picture each second", Watch};

}  // namespace tools
