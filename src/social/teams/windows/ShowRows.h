#pragma once

#include <vector>

#include "core/util/InstantiateExtension.h"

namespace social {

// Rows of a list, one for each item: copies of a row that lies ready. Each has Show(item). Those
// that aren't needed stay and wait.
template <class Row, class Item>
void ShowRows(engine::Refs<Row>& rows, Row& ready, engine::RectTransform& root,
              const std::vector<Item>& items) {
    while (rows.size() < items.size()) {
        rows.emplace_back(&core::InstantiateExtension::InstantiateClone(
            ready, root.Object(), core::Sibling::SetAsLastSibling, core::CopyIs::Off));
    }
    for (std::size_t i = 0; i < rows.size(); ++i) {
        rows[i]->Object().SetActive(i < items.size());
        if (i < items.size()) {
            rows[i]->Show(items[i]);
        }
    }
}

}  // namespace social
