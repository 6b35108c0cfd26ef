#include "game/products/ShownSource.h"

#include "game/products/ProductsConstants.h"
#include "game/products/UIBaseProduct.h"
#include "settings/ResourceManager.h"

namespace game {

FIELDS(ShownSource, m_Prefab)

UIBaseProduct* ShownSource::GetUI() const {
    const engine::Template* view = m_Prefab.GetSource();
    std::string builtIn = std::string(ProductsConstants::REWARD_PREFABS) + "/" + m_Prefab.name;
    if (!view && !m_Prefab.name.empty() && engine::Assets::Has(builtIn)) {
        view = settings::ResourceManager::GetResource<engine::Template>(builtIn);
    }
    return view ? view->Root().Get<UIBaseProduct>() : nullptr;
}

}  // namespace game
