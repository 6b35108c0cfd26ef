#include "rewards/chests/UIChest.h"

#include <utility>

namespace rewards {

FIELDS(UIChest, progressInfo, progressBar, useButton, button, openButton, m_Canvas)
METHODS(UIChest, OnButtonClick, ShowTooltip)

void UIChest::Init(std::vector<engine::Ref<game::Product>> products) {
    m_Products = std::move(products);
}

void UIChest::SetInteractable(bool interactable) {
    if (button) {
        button->interactable = interactable;
    }
}

void UIChest::SetOpenButtonOn(bool on) {
    if (openButton) {
        openButton->Object().SetActive(on);
    }
}

void UIChest::SetOverrideSorting(bool above) {
    if (m_Canvas) {
        m_Canvas->ownSorting = above;
    }
}

}  // namespace rewards
