#pragma once

#include "engine/canvas/Label.h"
#include "engine/canvas/LayoutGroup.h"
#include "ui/widgets/UIBubble.h"

namespace story {

// A bubble with words. It grows with them: short ones stay on one line.
class UIDialogueBubble : public ui::UIBubble {
    REFLECTED(ui::UIBubble)

    engine::Ref<engine::Label> dialogueTextElement;
    engine::Ref<engine::LayoutItem> layElem;  // of the text
    int textSizeForPreferredWidth = 22;       // longer texts, in letters,
    int preferredWidth = 450;                 // get this width
    // Shown while it stands on that side of the speaker.
    engine::Ref<engine::SceneObject> rightGameObject;
    engine::Ref<engine::SceneObject> leftGameObject;

    void Show(const ui::BubbleSpeaker& speaker, const std::string& text, ShowSide side) override;
    void SetData(const std::string& text) override;
    void EachLateStep() override;
};

}  // namespace story
