#pragma once

#include <string>

#include "assets/AssetBundleObject.h"
#include "story/graph/ActionManager.h"

namespace story {

// Finds scenes by their names, in the folder that the park's scene gives.
struct ActionManagerExtention {
    static constexpr const char* Scenes = "ActionsScriptableObjects";

    using FindFolder = assets::AssetPlace (*)();
    static inline FindFolder Folder = nullptr;

    static IStagesContainer* GetActionAsset(const std::string& folder, const std::string& name);

    // False when there is none: then there is nothing to start. "" is no name and isn't said in the
    // log.
    static bool ReadFromScriptableObject(ActionManager& manager, const std::string& folder,
                                         const std::string& name, IActionOwner* parent,
                                         ActionManager::Clear clear);
    static bool ReadFromScriptableObject(ActionManager& manager, const std::string& name,
                                         IActionOwner* parent, ActionManager::Clear clear) {
        return ReadFromScriptableObject(manager, name.empty() ? "" : Scenes, name, parent, clear);
    }
};

}  // namespace story
