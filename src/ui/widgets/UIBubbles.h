#pragma once

#include <vector>

#include "ui/widgets/UIBubble.h"

namespace ui {

// The bubbles of a screen: they are made as needed and used again.
//
//     bubbles->ShowBubble<UIDialogueBubble>(speaker, "Hello!", UIBubble::ShowSide::Right);
class UIBubbles : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> parent;  // of new ones
    engine::Ref<UIBubble> dialogueBubble;     // to be copied, as the next ones
    engine::Ref<UIBubble> iconsBubble;
    engine::Ref<UIDialogueBubbleCharacterPoints> bubbleSpots;

    // T is the kind of one of the two.
    template <class T>
    T& ShowBubble(const BubbleSpeaker& speaker, const std::string& text, UIBubble::ShowSide side) {
        bool speaks = dynamic_cast<T*>(dialogueBubble.Get()) != nullptr;
        UIBubble& bubble = speaks ? TakeFree(dialogueBubbles, *dialogueBubble)
                                  : TakeFree(iconsBubbles, *iconsBubble);
        bubble.Show(speaker, text, side);
        return dynamic_cast<T&>(bubble);
    }

private:
    using Pool = std::vector<engine::Ref<UIBubble>>;

    UIBubble& TakeFree(Pool& pool, UIBubble& original);

    Pool dialogueBubbles;
    Pool iconsBubbles;
};

}  // namespace ui
