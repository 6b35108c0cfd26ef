#pragma once

#include <vector>

#include "core/util/IWeightObject.h"
#include "core/util/RandFuncs.h"
#include "engine/data/Fields.h"

namespace core {

// A list to draw from by weight. T is an IWeightObject or points at one. Weights are read at the
// first draw and kept: after a change of the list call Init(), of the weights alone
// UpdateWeights().
template <class T>
class WeightedList : public std::vector<T> {
public:
    using std::vector<T>::vector;

    void Init() {
        _weights.assign(this->size(), 0);
        UpdateWeights();
    }

    void UpdateWeights() {
        for (std::size_t i = 0; i < std::min(_weights.size(), this->size()); ++i) {
            _weights[i] = WeightOf((*this)[i]);
        }
    }

    // `index` receives the item's place. Throws when the list is empty.
    T& GetRandomWeightedItem(engine::Random& random, int* index = nullptr) {
        if (_weights.empty()) {
            Init();
        }
        return Drawn(RandFuncs::Sample(random, _weights), index);
    }

    // Each as likely as the other.
    T& GetRandomItem(engine::Random& random, int* index = nullptr) {
        return Drawn(RandFuncs::RndRange(random, static_cast<int>(this->size())), index);
    }

    // All of them, heavy ones more often among the first, and the place of each in this list.
    std::vector<T> GetWeightedItems(engine::Random& random, std::vector<int>& indexes) const {
        std::vector<float> weights;
        for (const T& item : *this) {
            weights.push_back(WeightOf(item));
        }
        std::vector<int> left = RandFuncs::Indices(static_cast<int>(this->size()));
        std::vector<T> items;
        indexes.clear();
        while (!left.empty()) {
            int drawn = RandFuncs::Sample(random, weights);
            items.push_back((*this)[left[drawn]]);
            indexes.push_back(left[drawn]);
            left.erase(left.begin() + drawn);
            weights.erase(weights.begin() + drawn);
        }
        return items;
    }

private:
    static float WeightOf(const T& item) {
        if constexpr (requires { item.Weight(); }) {
            return item.Weight();
        } else {
            return item->Weight();
        }
    }

    T& Drawn(int place, int* index) {
        if (index) {
            *index = place;
        }
        return this->at(place);
    }

    std::vector<float> _weights;
};

}  // namespace core

// In data it is a list like any other.
template <class T>
struct engine::detail::ListOf<core::WeightedList<T>> {
    using Item = T;
};
