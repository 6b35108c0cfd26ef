#include "sdk/kit/ButtonView.h"

#include "engine/scene/SceneObject.h"

namespace sdk {

FIELDS(ButtonView)

void ButtonView::SetLoading(bool isLoading) {
    if (auto* loader = Object().Get<LoaderView>()) {
        isLoading ? loader->ShowLoader() : loader->HideLoader();
    }
}

}  // namespace sdk
