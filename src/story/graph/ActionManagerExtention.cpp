#include "story/graph/ActionManagerExtention.h"

#include "engine/base/Log.h"
#include "engine/data/Assets.h"

namespace story {

IStagesContainer* ActionManagerExtention::GetActionAsset(const std::string& folder,
                                                         const std::string& name) {
    assets::AssetPlace place = Folder ? Folder() : assets::AssetPlace();
    std::string path =
        engine::Format("{0}:{1}{2}/{3}", place.bundleName,
                       place.bundlePath.empty() ? "" : place.bundlePath + "/", folder, name);
    return engine::Assets::Has(path) ? dynamic_cast<IStagesContainer*>(engine::Assets::Load(path))
                                     : nullptr;
}

bool ActionManagerExtention::ReadFromScriptableObject(ActionManager& manager,
                                                      const std::string& folder,
                                                      const std::string& name, IActionOwner* parent,
                                                      ActionManager::Clear clear) {
    if (folder.empty()) {
        return false;
    }
    IStagesContainer* scene = GetActionAsset(folder, name);
    if (!scene) {
        engine::Log::Error("Asset not found {0}", name);
        return false;
    }
    manager.ReadFromScriptableObject(*scene, parent, clear);
    return true;
}

}  // namespace story
