#pragma once

#include <functional>
#include <string>

#include "core/types/SoftCurrencyType.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "ui/screen/IAnchor.h"

namespace shop {

// The counter of a currency, to whose picture rewards fly. It is also the point of the screen that
// has the currency's name.
class UICurrencyItem : public engine::Component, public ui::IAnchor {
    REFLECTED(engine::Component)

    core::SoftCurrencyType type = core::SoftCurrencyType::Coins;
    engine::Ref<engine::Label> text;
    engine::Ref<engine::Button> currencyButton;
    engine::Ref<engine::Image> currencyImage;
    engine::Ref<engine::SceneObject> rewardedAnimation;  // shown when some more has come

    void SetText(const std::string& newText);
    void SetImage(core::SoftCurrencyType currency);
    void SetType(core::SoftCurrencyType currency);
    void SetButtonAction(std::function<void()> action);  // in place of all others
    engine::SceneObject* GetIconTransform() const { return &currencyImage->Object(); }
    engine::Image* GetIcon() const { return currencyImage; }

    const std::string& Id() const override;
    void SetId(std::string) override {}
    engine::SceneObject* Position() const override { return GetIconTransform(); }
    void SetPosition(engine::SceneObject*) override {}
    void Interact() override {}

    void WhenCreated() override;
    void WhenEnabled() override;
    void WhenDisabled() override;
    void WhenDestroyed() override;

private:
    void OnAnchorRemoved(ui::IAnchor& anchor);

    mutable std::string id;
};

}  // namespace shop
