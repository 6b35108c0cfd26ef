/*
 * Rebuilds the list from the given products, destroying the old instances before the container is
 * filled again.
 */
#include "shop/bank/UIProductsContainer.h"

namespace shop {

FIELDS(UIProductsContainer)

void UIProductsContainer::Show(const std::vector<IAPProduct*>& products) {
    DestroyAllInstances();
    UIContainerWithPool::Init(products);
    UpdateContainer();
}

}  // namespace shop
