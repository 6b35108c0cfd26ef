/*
 * Gives scenes one more kind of node that begins a tutorial, and one that closes the tutorial
 * window, whichever tutorial it holds, if that window has been made.
 */
#include "tutorials/ShowFueNode.h"
#include "tutorials/UIGameFUEWindow.h"
#include "ui/windows/UIMainController.h"

// Tutorials that a scene begins and ends.

namespace tutorials {

class DiceShowFueNode : public ShowFueNode {
    REFLECTED(ShowFueNode)
};

class HideFueNode : public story::InstantNode {
    REFLECTED(story::InstantNode)

    std::string stageName;

    void Apply() override {
        if (auto* window = ui::MadeWindow<UIGameFUEWindow>()) {
            window->UnloadFUE();
        }
    }
};

FIELDS(DiceShowFueNode)
FIELDS(HideFueNode, stageName)

}  // namespace tutorials
