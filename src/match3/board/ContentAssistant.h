#pragma once

#include <string>
#include <string_view>

#include "engine/scene/SceneObject.h"

namespace match3 {

// The templates of all that can lie on the board, by name. They are the objects of
// content/match3/scenes/Pieces.scene: one row for each kind, with what decides how it plays. What
// only the eye needs lies below a child named art, which is left out where nobody looks.
class ContentAssistant {
public:
    static bool ContainsItem(std::string_view key);

    // For those that a live event brings. Throws when the name is taken.
    static void AddItem(const std::string& key, const engine::SceneObject& item);

    // A new copy; null, and said in the log, when there is no such template.
    static engine::SceneObject* GetItem(std::string_view key, engine::Vec3 place = {},
                                        engine::SceneObject* parent = nullptr);
    template <class T>
    static T* GetItem(std::string_view key, engine::Vec3 place = {},
                      engine::SceneObject* parent = nullptr) {
        engine::SceneObject* object = GetItem(key, place, parent);
        return object ? object->Get<T>() : nullptr;
    }
};

}  // namespace match3
