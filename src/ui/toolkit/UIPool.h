#pragma once

#include <vector>

#include "engine/base/Log.h"
#include "engine/scene/World.h"
#include "ui/windows/UIMainController.h"

namespace ui {

enum class WhenEmpty { GiveNothing, Create };

// Elements for a window that manages them by hand; T is a component and an IPoolableObject. Those
// that nobody needs wait switched off.
template <class T>
class UIPool {
public:
    UIPool() = default;  // gives nothing, and says so

    // Elements in use lie below `baseTransform`, the others below `poolParent`: without one, the
    // pool makes it. Where both are the same, elements never change places.
    UIPool(T& baseObject, engine::SceneObject& baseTransform, int startSize,
           engine::SceneObject* poolParent)
        : _baseObject(&baseObject), _baseTransform(&baseTransform), _poolParent(poolParent) {
        if (!poolParent) {
            UIMainController* manager = UIMainController::Instance();
            _poolParent =
                &engine::World::Current().Create(baseObject.Object().Name() + "_PoolParent",
                                                 manager ? manager->poolContainer.Get() : nullptr);
        }
        for (int i = 0; i < startSize; ++i) {
            _itemPool.push_back(&Instantiate());
        }
    }

    T* Get(WhenEmpty whenEmpty) { return Get(_baseTransform, whenEmpty); }
    T* Get(engine::SceneObject* parent, WhenEmpty whenEmpty);

    // Takes an element back.
    void Destroy(T* item);

    // The last one first: they are given out in the same order again.
    void DestroyAll() {
        DestroyWhere([](const T&) { return true; });
    }
    void DestroyAll(const engine::SceneObject& object) {
        DestroyWhere([&object](const T& item) { return &item.Object() == &object; });
    }
    void DestroyAllFrom(const engine::SceneObject& parent) {
        DestroyWhere([&parent](const T& item) { return item.Object().Parent() == &parent; });
    }

    // Those in use.
    const std::vector<engine::Ref<T>>& GetActived() const { return _activedPool; }

private:
    T& Instantiate();
    void Move(engine::SceneObject& item, engine::SceneObject* parent) const;

    template <class Which>
    void DestroyWhere(Which which) {
        for (std::size_t i = _activedPool.size(); i-- > 0;) {
            if (T* item = _activedPool[i]; item && which(*item)) {
                Destroy(item);
            }
        }
    }

    engine::Ref<T> _baseObject;
    engine::Ref<engine::SceneObject> _baseTransform;
    engine::Ref<engine::SceneObject> _poolParent;
    std::vector<engine::Ref<T>> _itemPool;
    std::vector<engine::Ref<T>> _activedPool;
};

template <class T>
T* UIPool<T>::Get(engine::SceneObject* parent, WhenEmpty whenEmpty) {
    if (!_baseObject) {
        engine::Log::Error("Error: pool not created!");
        return nullptr;
    }
    std::erase_if(_itemPool, [](const auto& item) { return !item; });  // destroyed by somebody
    if (_itemPool.empty()) {
        if (whenEmpty == WhenEmpty::GiveNothing) {
            return nullptr;
        }
        _itemPool.push_back(&Instantiate());
    }
    T* item = _itemPool.back();
    _itemPool.pop_back();
    _activedPool.push_back(item);
    Move(item->Object(), parent);
    item->Object().SetActive(true);
    item->Object().SetPosition(item->Object().Position().Flat());
    return item;
}

template <class T>
void UIPool<T>::Destroy(T* item) {
    if (item) {
        Move(item->Object(), _poolParent);
        item->Object().SetActive(false);
        std::erase(_activedPool, item);
        _itemPool.push_back(item);
        item->Reset();
    }
}

template <class T>
T& UIPool<T>::Instantiate() {
    engine::SceneObject& copy = engine::World::Current().Clone(_baseObject->Object(), _poolParent);
    copy.SetActive(false);
    T& item = copy.Need<T>();
    item.InitPool();
    return item;
}

template <class T>
void UIPool<T>::Move(engine::SceneObject& item, engine::SceneObject* parent) const {
    if (_poolParent != _baseTransform) {
        item.SetParent(parent);
    }
    item.SetScale({1, 1, 1});
}

}  // namespace ui
