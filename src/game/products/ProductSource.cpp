#include "game/products/ProductSource.h"

namespace game {

FIELDS(ProductSource, m_Id, m_ProductId, m_ProductName, localization, m_Art)

std::optional<std::string> ProductSource::Localization() const {
    return localization.sheet.empty() ? std::nullopt : std::optional(localization.ToString());
}

const engine::Template* ProductSource::GetArt() const {
    return m_Art.GetSource();
}

}  // namespace game
