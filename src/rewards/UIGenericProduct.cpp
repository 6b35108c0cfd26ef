#include "rewards/UIGenericProduct.h"

#include "engine/scene/Template.h"

namespace rewards {

FIELDS(UIGenericProduct, container)

void UIGenericProduct::SetOrigin(game::BaseProduct* product) {
    Clear();
    auto* shown = dynamic_cast<game::Product*>(product);
    if (const engine::Template* original = shown ? shown->Source()->GetArt() : nullptr) {
        art = &original->Make(container);
        art->SetSiblingIndex(0);  // what else is there lies on it
    }
    UIProduct::SetOrigin(product);
}

void UIGenericProduct::Clear() {
    if (art) {
        art->Destroy();
    }
}

}  // namespace rewards
