#pragma once

#include <optional>
#include <ranges>
#include <vector>

#include "core/util/ObjectsPool.h"
#include "ui/toolkit/UIContainer.h"

namespace ui {

// A container that keeps the elements it no longer needs, switched off, and uses them again.
template <class T, class TOrigin, class TKey>
class UIContainerWithPool : public UIContainer<T, TOrigin, TKey> {
    REFLECTED(UIContainer<T, TOrigin, TKey>)
    engine::Ref<engine::SceneObject> poolContainer;  // where new elements wait; may be left out

    using Base::Init;
    virtual void Init() {
        if (!m_elementsPool) {
            m_elementsPool.emplace(*this->elementTemplate, poolContainer);
        }
    }

    T* GetInstance(TOrigin&) override {
        Init();
        T& element = m_elementsPool->Pop();
        element.Object().SetActive(true);
        return &element;
    }

    void DestroyInstance(T& element) override {
        element.Object().SetActive(false);
        m_elementsPool->Push(element);
    }

    // The last one first, so that they come back in the order in which they stand now.
    void DestroyAllInstances() override {
        std::vector<T*> elements;
        this->Foreach([&elements](T& element) { elements.push_back(&element); });
        this->OnlyClear();
        for (T* element : elements | std::views::reverse) {
            DestroyInstance(*element);
        }
    }

private:
    std::optional<core::ObjectsPool<T>> m_elementsPool;
};

template <class T, class TOrigin, class TKey>
const engine::Type& UIContainerWithPool<T, TOrigin, TKey>::StaticType() {
    using Self = UIContainerWithPool;
    static const engine::Type& type =
        engine::DescribeRecord<Self>({ENGINE_EACH(ENGINE_FIELD, poolContainer)});
    return type;
}

}  // namespace ui
