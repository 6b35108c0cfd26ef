#pragma once

#include <stdexcept>
#include <vector>

#include "ui/toolkit/UIContainer.h"

namespace ui {

// A container that places its elements itself, and knows when it has to do so anew. What it shows
// are components that lie below it.
template <class T, class TOrigin, class TKey>
class UIContainerLayout : public UIContainer<T, TOrigin, TKey> {
    REFLECTED(UIContainer<T, TOrigin, TKey>)

    TKey GetKey(const TOrigin&) const override {
        throw std::logic_error("a container needs a rule for its keys");
    }

    void SetDirty() { m_dirty = true; }
    // Deriving classes place the elements, then call this.
    virtual void CalculateLayout() { m_dirty = false; }

    virtual void SetAllChilds() {
        OnlyClear();
        Init(this->Object().template FindAll<TOrigin>());
        CalculateLayout();
    }

    void WhenEnabled() override {
        if (m_dirty) {
            CalculateLayout();
        }
    }

    void Init(const std::vector<TOrigin*>& origins) override {
        SetDirty();
        Base::Init(origins);
    }
    T* Add(TOrigin& origin) override {
        SetDirty();
        return Base::Add(origin);
    }
    void AddToElemens(const TKey& key, T& element) override {
        SetDirty();
        Base::AddToElemens(key, element);
    }
    void DestroyInstance(T& element) override {
        SetDirty();
        Base::DestroyInstance(element);
    }
    void OnlyClear() override {
        SetDirty();
        Base::OnlyClear();
    }
    void DestroyAllInstances() override {
        SetDirty();
        Base::DestroyAllInstances();
    }

private:
    bool m_dirty = false;
};

template <class T, class TOrigin, class TKey>
const engine::Type& UIContainerLayout<T, TOrigin, TKey>::StaticType() {
    static const engine::Type& type = engine::DescribeRecord<UIContainerLayout>({});
    return type;
}

}  // namespace ui
