/*
 * Keeps one LocalStorage behind a single instance, which is made on the first call of Instance().
 */
#pragma once

#include <memory>

#include "core/save/LocalStorage.h"

namespace core {

// Holds the one LocalStorage for everybody.
class GlobalStorageController {
public:
    static GlobalStorageController& Instance() {
        static GlobalStorageController instance;
        return instance;
    }

    core::LocalStorage& LocalStorage() { return *localStorage; }
    // Destroys the storage held before, so references from LocalStorage() end here. `other`
    // mustn't be null, as LocalStorage() dereferences it.
    void SetLocalStorage(std::unique_ptr<core::LocalStorage> other) {
        localStorage = std::move(other);
    }

private:
    std::unique_ptr<core::LocalStorage> localStorage = std::make_unique<core::LocalStorage>();
};

}  // namespace core
