#pragma once

#include <memory>

#include "game/save/LocalStorage.h"

namespace game {

// Holds the one LocalStorage for everybody.
class GlobalStorageController {
public:
    static GlobalStorageController& Instance() {
        static GlobalStorageController instance;
        return instance;
    }

    game::LocalStorage& LocalStorage() { return *localStorage; }
    void SetLocalStorage(std::unique_ptr<game::LocalStorage> other) {
        localStorage = std::move(other);
    }

private:
    std::unique_ptr<game::LocalStorage> localStorage = std::make_unique<game::LocalStorage>();
};

}  // namespace game
