#pragma once

namespace game {

// Nothing is saved while a feature is in the middle of something that can't be saved halfway. It
// says so from its own file:
//
//     static const SaveGate scenes(&ActionManager::Plays);
class SaveGate {
public:
    using IsClosedNow = bool (*)();

    explicit SaveGate(IsClosedNow isClosed);

    static bool IsClosed();  // by any of them
};

}  // namespace game
