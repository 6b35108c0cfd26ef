#include "shop/offers/popups/UIMultiOfferPopup.h"

#include <utility>

#include "engine/base/IfAlive.h"
#include "engine/scene/World.h"
#include "story/graph/ActionManager.h"

namespace shop {

FIELDS(UIMultiOfferPopup, placeholderPrefab)
METHODS(UIMultiOfferPopup, OnOpenPreview)

void UIMultiOfferPopup::AddEmpty(int place) {
    engine::Ref<engine::SceneObject>& kept = placeholders[place];
    if (!kept) {
        kept = &engine::World::Current().Clone(*placeholderPrefab, packsLayout);
        kept->SetActive(true);
    }
    kept->SetSiblingIndex(static_cast<int>(packsLayout->Children().size()));
}

void UIMultiOfferPopup::RemoveEmpty(int place) {
    if (engine::Ref<engine::SceneObject> kept = std::exchange(placeholders[place], nullptr)) {
        kept->Destroy();
    }
}

void UIMultiOfferPopup::OnOpenPreview() {
    if (story::ActionManager::Plays()) {
        story::ActionManager::Afterwards(engine::IfAlive(this, &UIMultiOfferPopup::OpenAgain));
    }
}

void UIMultiOfferPopup::OpenAgain() {
    if (ISpecialOffer* offer = Offer()) {
        OpenWindow(*offer, Look());
    }
}

}  // namespace shop
