#pragma once

#include "game/products/BaseProductsPack.h"

namespace game {

// A pack of packs, which come from the same place as it does, and for the same reason unless they
// have one of their own. The deriving class tells m_ChildPacks among its fields.
template <class T>
class NestedProductsPack : public BaseProductsPack {
public:
    std::vector<T>& ChildPacks() {
        for (T& child : m_ChildPacks) {
            child.SetSourceId(SourceId());
            child.SetSourceTypeId(SourceTypeId());
            if (child.Key().empty()) {
                child.SetKey(Key());
            }
        }
        return m_ChildPacks;
    }

    void WhenRead() override {
        for (T& child : ChildPacks()) {
            child.WhenRead();
        }
    }

    void Use() override {
        for (T& child : ChildPacks()) {
            child.Use();
        }
    }
    void Track(int productActionId) override {
        for (T& child : ChildPacks()) {
            child.Track(productActionId);
        }
    }
    void Track(int productActionId, const std::string& adsPlacement) override {
        for (T& child : ChildPacks()) {
            child.Track(productActionId, adsPlacement);
        }
    }

protected:
    std::vector<T> m_ChildPacks;
};

}  // namespace game
