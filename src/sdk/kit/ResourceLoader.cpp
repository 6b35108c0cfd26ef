#include "sdk/kit/ResourceLoader.h"

#include "engine/data/Assets.h"

namespace sdk {

Promise<engine::Template*> ResourceLoader::LoadAsync(const std::string& viewName) const {
    Promise<engine::Template*> loaded;
    loaded.Resolve(engine::Assets::Get<engine::Template>(_mapper->GetResourcePath(viewName)));
    return loaded;
}

}  // namespace sdk
