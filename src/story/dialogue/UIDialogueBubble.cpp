#include "story/dialogue/UIDialogueBubble.h"

#include "engine/base/Text.h"

namespace story {

FIELDS(UIDialogueBubble, dialogueTextElement, layElem, textSizeForPreferredWidth, preferredWidth,
       rightGameObject, leftGameObject)

void UIDialogueBubble::Show(const ui::BubbleSpeaker& speaker, const std::string& text,
                            ShowSide side) {
    UIBubble::Show(speaker, text, side);
    leftGameObject->SetActive(side == ShowSide::Left);
    rightGameObject->SetActive(side == ShowSide::Right);
}

// The edge of the screen may have pushed it to his other side. Its tail goes on pointing at him.
void UIDialogueBubble::EachLateStep() {
    UIBubble::EachLateStep();
    if (const std::optional<engine::Vec2> mouth = Mouth()) {
        const engine::Matrix& toScreen = elementRectTransform->Object().ToWorld();
        const float middle = toScreen.Point(elementRectTransform->LocalRect().Centre()).x;
        leftGameObject->SetActive(middle < mouth->x);
        rightGameObject->SetActive(middle >= mouth->x);
    }
}

void UIDialogueBubble::SetData(const std::string& text) {
    dialogueTextElement->SetText(text);
    bool isLong = std::ssize(engine::ToUtf32(text)) > textSizeForPreferredWidth;
    layElem->best.x = isLong ? static_cast<float>(preferredWidth) : -1;
}

}  // namespace story
