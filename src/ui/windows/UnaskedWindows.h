#pragma once

#include <cstdint>
#include <deque>
#include <functional>

#include "core/util/MonoSingleton.h"
#include "ui/windows/UIBaseWindow.h"

namespace ui {

// Whatever comes unasked and can wait has its turn here: questions, offers, invitations. First
// comes what can't wait. Two windows are enough, though: what would be the third waits until the
// player comes back to the park the next time, or for an hour. The game may be closed until then:
// so what comes only once counts as asked inside the call, and not before.
//
//     UnaskedWindows::Add([] { ... open it ... });
class UnaskedWindows : public core::MonoSingleton<UnaskedWindows> {
    REFLECTED(core::MonoSingleton<UnaskedWindows>)

    // At once where there are no windows, as while a computer plays.
    static void Add(std::function<void()> open);
    // For who chooses only then what to show. Never where there are no windows.
    static bool AreWelcome();

    void Init() override;
    void EachStep() override;

private:
    void Count(UIBaseWindow& window);

    std::deque<std::function<void()>> waiting;
    int opened = 0;  // since the player came to the park, by himself or not
    std::int64_t lastOpened = 0;
    double busyUntil = 0;
};

}  // namespace ui
