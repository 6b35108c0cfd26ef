#pragma once

#include "engine/scene/Component.h"
#include "ui/toolkit/IPoolableObject.h"

namespace ui {

// An element that shows one piece of data, its origin. T is a Referable: the element owns nothing.
//
//     class UIFriend : public UIObject<Friend> {
//         REFLECTED(UIObject<Friend>)
//         void OnOriginSet() override { nameText->SetText(Origin()->name); }
template <class T>
class UIObject : public engine::Component, public IPoolableObject {
public:
    T* Origin() const { return _origin; }
    void SetOrigin(T* origin) {
        _origin = origin;
        OnOriginSet();
    }

    // Shows what the origin says.
    virtual void OnOriginSet() {}

    void InitPool() override {}
    void Reset() override { _origin = nullptr; }

private:
    engine::Ref<T> _origin;
};

}  // namespace ui
