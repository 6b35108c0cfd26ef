#pragma once

#include <stdexcept>
#include <vector>

#include "core/util/OrderedMap.h"
#include "engine/canvas/LayoutGroup.h"
#include "engine/scene/World.h"
#include "ui/toolkit/UIControlledLayout.h"
#include "ui/toolkit/UIObject.h"

namespace ui {

// A list on the screen: one element for each piece of data, found again by its key. T is the
// element, a UIObject<TOrigin>.
//
//     class UIPacksContainer : public UIContainer<UIPack, IAPProduct, std::string> {
//         REFLECTED(UIContainer<UIPack, IAPProduct, std::string>)
//         std::string GetKey(const IAPProduct& product) const override { return product.key; }
//
// To show new data: DestroyAllInstances(), layout->Clear() if there is one, Init(data),
// UpdateContainer().
template <class T, class TOrigin, class TKey>
class UIContainer : public engine::Component {
    REFLECTED(engine::Component)
    using Elements = core::OrderedMap<TKey, engine::Ref<T>>;

    engine::Ref<T> elementTemplate;
    engine::Ref<engine::RectTransform> elementsRoot;  // the container itself, as a rule
    engine::Ref<UIControlledLayout> layout;  // without one, the root's own layout places them

    virtual TKey GetKey(const TOrigin& origin) const = 0;

    virtual void Init(const std::vector<TOrigin*>& origins) {
        for (TOrigin* origin : origins) {
            Add(*origin);
        }
    }

    // Null when there is no element for such data. Throws when its key is there already.
    virtual T* Add(TOrigin& origin);
    // For one that was made elsewhere.
    virtual void AddToElemens(const TKey& key, T& element) { _elements.Add(key, &element); }

    // Makes an element, and gets rid of one.
    virtual T* GetInstance(TOrigin& origin);
    virtual void DestroyInstance(T& element) { element.Object().Destroy(); }

    virtual bool Contains(const TOrigin& origin) const {
        return _elements.Contains(GetKey(origin));
    }
    virtual T* GetByOrigin(const TOrigin& origin) {
        engine::Ref<T>* element = _elements.Find(GetKey(origin));
        return element ? element->Get() : nullptr;
    }
    virtual Elements& GetAllItems() { return _elements; }
    virtual int Count() const { return _elements.Count(); }
    virtual bool IsEmpty() const { return _elements.Empty(); }

    // The first key and its element; an empty key and null when there is none.
    virtual std::pair<TKey, T*> FirstOrDefault() {
        auto first = _elements.begin();
        return first == _elements.end() ? std::pair<TKey, T*>()
                                        : std::pair(first->first, first->second.Get());
    }

    template <class Action>
    void Foreach(Action action) {
        for (auto& [key, element] : _elements) {
            if (element) {
                action(*element);
            }
        }
    }

    virtual void Remove(T* element);
    virtual void Remove(const TOrigin& origin) { Remove(GetByOrigin(origin)); }

    // Forgets the elements; they stay where they are.
    virtual void OnlyClear() { _elements.Clear(); }
    // Destroys all that lies below the container's own object, be it an element or not.
    virtual void DestroyAllInstances();
    virtual void Clear() {
        DestroyAllInstances();
        OnlyClear();
    }

    // Places the elements anew: to be called once after all changes.
    virtual void UpdateContainer() {
        if (layout) {
            layout->CalculateLayout();
        }
    }
    void RebuildCanvas() { engine::LayoutGroup::LayOut(elementsRoot->Object()); }

private:
    Elements _elements;
};

template <class T, class TOrigin, class TKey>
const engine::Type& UIContainer<T, TOrigin, TKey>::StaticType() {
    using Self = UIContainer;
    static const engine::Type& type = engine::DescribeRecord<Self>(
        {ENGINE_EACH(ENGINE_FIELD, elementTemplate, elementsRoot, layout)});
    return type;
}

template <class T, class TOrigin, class TKey>
T* UIContainer<T, TOrigin, TKey>::Add(TOrigin& origin) {
    TKey key = GetKey(origin);
    if (_elements.Contains(key)) {
        throw std::invalid_argument(Object().Path() + " has an element with this key already");
    }
    T* element = GetInstance(origin);
    if (element) {
        element->Object().SetParent(&elementsRoot->Object(), engine::Keep::LocalPlace);
        if (layout) {
            layout->AddChild(*element->Object().Rect());
        }
        element->SetOrigin(&origin);
        element->Object().SetActive(true);
        AddToElemens(key, *element);
    }
    return element;
}

template <class T, class TOrigin, class TKey>
T* UIContainer<T, TOrigin, TKey>::GetInstance(TOrigin&) {
    return engine::World::Current().Clone(elementTemplate->Object()).template Get<T>();
}

template <class T, class TOrigin, class TKey>
void UIContainer<T, TOrigin, TKey>::Remove(T* element) {
    if (!element) {
        return;
    }
    for (auto& [key, there] : _elements) {
        if (there == element) {
            _elements.Remove(key);
            break;
        }
    }
    if (layout) {
        layout->RemoveChild(*element->Object().Rect());
    }
    DestroyInstance(*element);
}

template <class T, class TOrigin, class TKey>
void UIContainer<T, TOrigin, TKey>::DestroyAllInstances() {
    for (std::size_t i = 0; i < Object().Children().size(); ++i) {
        Object().Children()[i]->SetActive(false);
        Object().Children()[i]->Destroy();
    }
    _elements.Clear();
}

}  // namespace ui
