#include "journal/quests/UIQuestNotification.h"

#include <stdexcept>

#include "engine/motion/Sequence.h"

namespace journal {

using engine::Tween;
using engine::Vec2;

FIELDS(UIQuestNotificationElement, type, cloth, questIconImage, textElement, animDuration)
FIELDS(UIQuestNotification, templates, offset)

// --- one of them

void UIQuestNotificationElement::ShowNotification(const engine::PictureName& picture,
                                                  const core::KeySheetPair& text, float duration,
                                                  Side side, Vec2 offset) {
    engine::RectTransform& place = *Object().Rect();
    const bool isLeft = side == Side::Left;
    questIconImage->Object().SetActive(!picture.empty());
    questIconImage->picture = picture;
    shown = text;
    OnLanguageSwitch();
    cloth->Object().SetScale({isLeft ? 1.f : -1.f, 1, 1});
    const Vec2 corner(isLeft ? 0 : 1, 1);
    place.SetAnchors(corner, corner);
    place.SetPivot(corner);
    Object().SetActive(true);

    const Vec2 seen = offset;
    hidden = offset - Vec2(isLeft ? place.Size().x : -place.Size().x, 0);
    place.SetAnchoredPosition(hidden);
    stay = engine::Sequence()
               .Append(Tween::Move(this, seen, animDuration).SetEase(engine::Ease::OutBack))
               .Wait(duration)
               .Append(Tween::Move(this, hidden, animDuration).SetEase(engine::Ease::InQuad))
               .Call(this, &UIQuestNotificationElement::Leave);
}

void UIQuestNotificationElement::HideNotification() {
    stay.Kill();
    stay = Tween::Move(this, hidden, animDuration)
               .SetEase(engine::Ease::InQuad)
               .OnComplete(this, &UIQuestNotificationElement::Leave);
}

// Tweens go on below a window that is closed: each note comes back to its pool, and once.
void UIQuestNotificationElement::Leave() {
    Object().SetActive(false);
    Object().FindAbove<UIQuestNotification>()->OnElementDisable(*this);
}

// --- all of them

void UIQuestNotification::ShowNotification(const std::string& kind,
                                           const engine::PictureName& picture,
                                           const core::KeySheetPair& text, float duration,
                                           Side side) {
    int place = 0;
    while (shown.contains(place)) {
        ++place;
    }
    if (place == MostAtOnce) {
        return;  // nobody reads that many; the badge counts them
    }
    UIQuestNotificationElement& note = PoolOf(kind).Pop();
    shown[place] = &note;
    const auto number = static_cast<float>(place);
    note.ShowNotification(picture, text, duration * (number + 1), side, offset * number);
}

core::ObjectsPool<UIQuestNotificationElement>& UIQuestNotification::PoolOf(
    const std::string& kind) {
    for (UIQuestNotificationElement* original : templates) {
        if (original->type == kind) {
            return m_elementsPool.try_emplace(kind, *original, &Object()).first->second;
        }
    }
    throw std::invalid_argument("There is no note of the kind " + kind);
}

void UIQuestNotification::HideNotifications() {
    for (const auto& [place, note] : shown) {
        note->HideNotification();
    }
}

void UIQuestNotification::OnElementDisable(UIQuestNotificationElement& element) {
    std::erase_if(shown, [&](const auto& each) { return each.second == &element; });
    PoolOf(element.type).Push(element);
}

}  // namespace journal
