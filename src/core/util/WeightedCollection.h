#pragma once

#include "core/util/WeightedList.h"

namespace core {

// The weighted list that settings hold.
template <class T>
class WeightedCollection : public WeightedList<T> {
public:
    WeightedList<T>& Collection() { return *this; }
    void RecalculateWeights() { this->Init(); }
};

}  // namespace core

template <class T>
struct engine::detail::ListOf<core::WeightedCollection<T>> {
    using Item = T;
};
