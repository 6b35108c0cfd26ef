#pragma once

#include <functional>
#include <string>

#include "game/products/ProductsPack.h"
#include "ui/windows/UIPopupWindow.h"

namespace events {

// Gives the player what is due, once:
//
//     HandOut::Give(today.pack, [this] { day.received = true; }, {.popup = rewardPopupName});
//
// It is marked as received first, so nobody who looks again finds it due. Then a popup shows it,
// and however that closes, it flies to its counters and the game is saved. Where there is no such
// window, as in a test, the player simply gets it. One who ends the game before it was saved has
// neither the gift nor the mark, and gets it at the next start.
struct HandOut {
    static constexpr const char* Hamper = "HamperPopup";

    std::string popup = Hamper;
    ui::UIPopupWindow::Queue queue = ui::UIPopupWindow::Queue::Yes;
    core::PopupCallback closed = nullptr;  // called in any case

    static void Give(game::ProductsPack& pack, const std::function<void()>& markReceived,
                     HandOut how);
    // Without a word.
    static void GiveAtOnce(game::ProductsPack& pack, const std::function<void()>& markReceived);
};

}  // namespace events
