#pragma once

#include <map>

#include "shop/offers/popups/UICombinedSpecialOfferPopup.h"

namespace shop {

// ... in which something else keeps the place of a pack that was bought.
class UIMultiOfferPopup : public UICombinedSpecialOfferPopup {
    REFLECTED(UICombinedSpecialOfferPopup)

    engine::Ref<engine::SceneObject> placeholderPrefab;

    void OnOpenPreview();  // as soon as no scene plays

protected:
    void AddEmpty(int place) override;
    void RemoveEmpty(int place) override;

private:
    void OpenAgain();

    std::map<int, engine::Ref<engine::SceneObject>> placeholders;
};

}  // namespace shop
