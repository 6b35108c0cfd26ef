#include "core/localization/Language.h"
#include "game/GameController.h"
#include "social/profile/UIUserInputWindow.h"
#include "story/graph/ActionNode.h"
#include "ui/windows/UIMainController.h"

namespace social {

using game::GameController;

// Asks the player for a text, say a name. Lines of the story hold it as %name%.
class SetUserStringNode : public story::WaitNode {
    REFLECTED(story::WaitNode)

    static constexpr const char* DEFAULT_NAME = "UserInput.DefaultName";

    bool showWindow = true;           // no: he gets the usual one without being asked
    std::string inputStringKey;       // under which it is kept
    std::string localizationTextKey;  // the question, in the sheet Dialogues
    int characterLimit = 0;

    void Start() override {
        ActionNode::Start();
        auto* window = showWindow ? ui::Window<UIUserInputWindow>() : nullptr;
        if (!window) {
            return ForceFinish();
        }
        window->OpenPopup(
            [self = engine::Ref(this)](const core::PopupCallbackParameters& answer) {
                if (self && self->IsRunningAtAll()) {
                    self->OnTextEnter(answer);
                }
            },
            {.Text = core::Language::Get(localizationTextKey, "Dialogues"),
             .CharacterLimit = characterLimit,
             .InitialValue = DefaultValue()});
    }
    bool IsOver() override {
        auto* window = ui::MadeWindow<UIUserInputWindow>();
        return !window || window->IsWindowCompletelyClosed();
    }
    void ForceFinish() override {
        if (!IsCompleted()) {
            GameController::SetUserInput(inputStringKey, DefaultValue());
        }
        ActionNode::ForceFinish();
    }

private:
    static std::string DefaultValue() { return core::Language::Get(DEFAULT_NAME, "Dialogues"); }

    void OnTextEnter(const core::PopupCallbackParameters& answer) const {
        const auto* text = std::any_cast<std::string>(&answer.CustomData);
        GameController::SetUserInput(inputStringKey,
                                     text && !text->empty() ? *text : DefaultValue());
    }
};

FIELDS(SetUserStringNode, showWindow, inputStringKey, localizationTextKey, characterLimit)

}  // namespace social
