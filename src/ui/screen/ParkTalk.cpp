/*
 * Hides the bubbles by alpha alone, so their object stays active; without a screen or bubbles
 * nothing happens.
 */
#include "ui/screen/ParkTalk.h"

#include "engine/canvas/CanvasGroup.h"
#include "ui/screen/IGameScreen.h"

namespace ui {

void ShowParkTalk(bool isSeen) {
    IGameScreen* screen = IGameScreen::Find();
    if (UIBubbles* bubbles = screen ? screen->Bubbles() : nullptr) {
        bubbles->Object().GetOrAdd<engine::CanvasGroup>().alpha = isSeen ? 1 : 0;
    }
}

}  // namespace ui
