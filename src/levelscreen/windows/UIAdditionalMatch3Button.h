#pragma once

#include "core/localization/Language.h"
#include "core/types/Match3Type.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"

namespace levelscreen {

// Starts the next level of a line beside the main one.
class UIAdditionalMatch3Button : public engine::Component {
    REFLECTED(engine::Component)

    core::Match3Type type = core::Match3Type::Additional;
    std::string key;
    bool disableWhenReachMaxLevel = false;
    engine::Ref<engine::Button> button;
    engine::Ref<engine::Label> numberText;
    core::KeySheetPair numberFormat;  // "Level {0}"; without one it is the number alone
    engine::Event<> OnClick;          // after it has been started

    virtual void OnClickButton();
    virtual void InvokeOnClick() { OnClick(); }

    void WhenEnabled() override;
    void WhenDisabled() override;

protected:
    void Offer(int level);  // shows its number, and starts it with a click
};

// The same for a level that somebody chose.
class UIAdditionalWithCustomLevelMatch3Button : public UIAdditionalMatch3Button {
    REFLECTED(UIAdditionalMatch3Button)

    int level = 0;
    int overrideLevel = 0;  // the number that the player sees; 0: that of the level

    void SetButton(int newLevel, int newOverrideLevel);
    void SetButton(int newLevel, int newOverrideLevel, core::Match3Type newType,
                   std::string newKey);

    void OnClickButton() override;

    void WhenEnabled() override { Offer(level); }
};

}  // namespace levelscreen
