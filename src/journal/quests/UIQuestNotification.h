#pragma once

#include <map>

#include "core/localization/Language.h"
#include "core/util/MonoSingleton.h"
#include "core/util/ObjectsPool.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/motion/Tween.h"

namespace journal {

class UIQuestNotification;

enum class Side { Left, Right };

// A note that slides in from the edge of the screen, stays a while and slides out.
class UIQuestNotificationElement : public engine::Component, public core::ILocalize {
    REFLECTED(engine::Component)

    std::string type;  // "Quest", "Business", "Training"
    engine::Ref<engine::Image> cloth;
    engine::Ref<engine::Image> questIconImage;
    engine::Ref<engine::Label> textElement;
    float animDuration = 0.35f;  // seconds, in and out

    void ShowNotification(const engine::PictureName& picture, const core::KeySheetPair& text,
                          float duration, Side side, engine::Vec2 offset);
    void HideNotification();  // before its time

    void OnLanguageSwitch() override { textElement->SetText(shown.ToString()); }

private:
    void Leave();

    core::KeySheetPair shown;
    engine::Tween stay;
    engine::Vec2 hidden;  // its place outside the screen
};

// The notes of the park's screen. Each lies below those that are still there and stays longer, so
// that they leave one after the other.
class UIQuestNotification : public core::MonoSingleton<UIQuestNotification> {
    REFLECTED(core::MonoSingleton<UIQuestNotification>)

    engine::Refs<UIQuestNotificationElement> templates;  // one of each kind
    engine::Vec2 offset;                                 // from one note to the next

    void ShowNotification(const std::string& kind, const engine::PictureName& picture,
                          const core::KeySheetPair& text, float duration, Side side);
    void HideNotifications();
    void OnElementDisable(UIQuestNotificationElement& element);  // it has left

private:
    static constexpr int MostAtOnce = 3;

    core::ObjectsPool<UIQuestNotificationElement>& PoolOf(const std::string& kind);

    std::map<std::string, core::ObjectsPool<UIQuestNotificationElement>> m_elementsPool;
    std::map<int, engine::Ref<UIQuestNotificationElement>> shown;  // by their places, from 0 on
};

}  // namespace journal
