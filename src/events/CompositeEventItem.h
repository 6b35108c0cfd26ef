#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "core/graph/ConditionNode.h"
#include "events/BaseEventPart.h"
#include "events/EventItem.h"
#include "events/windows/UIEventWindow.h"

namespace game {
class BaseProductsPack;
}  // namespace game

namespace match3 {
class ICoreTaskLogic;
}  // namespace match3

namespace events {

// An event made of parts, each of which does one thing, and of conditions, all of which must hold.
class CompositeEventItem : public EventItem {
    REFLECTED(EventItem)

    bool uiFromBundle = true;  // it has a window of its own; no: it shares that of its name
    std::vector<std::unique_ptr<BaseEventPart>> parts;
    std::vector<std::unique_ptr<core::ConditionNode>> conditions;

    // The first part of a kind, or also the first for which `test` holds; null when there is none.
    template <class T>
    T* GetPart() const {
        return GetPart<T>([](const T&) { return true; });
    }
    template <class T>
    T* GetPart(const std::function<bool(const T&)>& test) const {
        for (const auto& part : parts) {
            T* fitting = dynamic_cast<T*>(part.get());
            if (fitting && test(*fitting)) {
                return fitting;
            }
        }
        return nullptr;
    }
    template <class T>
    bool HasPart() const {
        return GetPart<T>() != nullptr;
    }
    template <class T>
    std::vector<T*> GetParts() const {
        std::vector<T*> fitting;
        for (const auto& part : parts) {
            if (T* one = dynamic_cast<T*>(part.get())) {
                fitting.push_back(one);
            }
        }
        return fitting;
    }

    // What it lends to the level that begins.
    virtual std::vector<match3::ICoreTaskLogic*> GetCoreTaskLogics() const;

    bool IsAvailable() override;

    void Init() override;
    void StartEvent() override;
    void UpdateEvent() override;
    void EndEvent() override;
    void Clear() override;

    std::string Badge() const override;  // that of the first part which has one
    void NotificationTimerEnd() override;
    UIEventWindow* GetSpecialEventPopup() override;
    void ShowPopup() override;
    void ShowPopupInQueue();  // behind those that are open, also when the event ends meanwhile

    // For each gift that its file has: products know their pack, and this is a copy. Statistics
    // hear that "Click_3" came from "Click", unless the file names them otherwise.
    void Adopt(game::BaseProductsPack& gift, const std::string& which = "") const;

    // At once, or as soon as no scene plays any more. Never when the event is dropped by then:
    // another save may go on, which has one of its own.
    void Afterwards(std::function<void()> action);
    bool IsDropped() const { return isDropped; }

    // That of a file, bound to this event: one of its own, or the one that all share. Null when
    // there is none.
    enum class Own { No, Yes };
    UIEventWindow* FindPopup(const std::string& file, Own own);
    UIEventWindow* Bind(UIEventWindow* window);

private:
    engine::Ref<UIEventWindow> m_Popup;
    bool isDropped = false;
};

}  // namespace events
