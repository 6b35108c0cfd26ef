#include "game/products/ABProductsPack.h"

#include "core/util/Settings.h"
#include "game/settings/ABTestController.h"

namespace game {

FIELDS(ABProductsPack, packId, packs)

BaseProductsPack* ABProductsPack::GetProductsPack() const {
    auto* tests = core::Settings::Find<ABTestController>();
    std::size_t variant = tests ? tests->GetVariant(packId) : 0;
    return packs.at(variant < packs.size() ? variant : 0).get();
}

void ABProductsPack::WhenRead() {
    for (auto& pack : packs) {
        pack->WhenRead();
    }
}

}  // namespace game
