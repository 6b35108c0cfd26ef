#pragma once

#include "engine/canvas/Label.h"
#include "match3/boosters/BoosterType.h"
#include "startup/assets/ArraySO.h"
#include "ui/windows/UIPopupWindow.h"

namespace match3 {

// Offers three boosters of a kind for coins. Whoever opened it buys them when it was accepted.
// Awaits IapController: UIBuyBoosterByCashWindow derives from it and also sells a pack for money.
class UIBuyBoosterWindow : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::SceneObject> BoosterContainer;
    engine::Ref<engine::Label> CoinsCount;
    engine::Ref<engine::Label> boosterName;
    engine::Ref<startup::GameObjectArraySO> boosters;  // their pictures, by the names of the kinds
    engine::Ref<engine::SceneObject> buyButton;

    virtual UIBuyBoosterWindow& SetData(BoosterType type, int coins);
    virtual void ButtonBuyAction() { ClosePopupAccepted(); }
    void ButtonCloseAction() { ClosePopupDenied(); }

    // Both are for all windows that show a booster. Null when it has no picture.
    static engine::SceneObject* ShowBooster(const startup::GameObjectArraySO* pictures,
                                            BoosterType type, engine::SceneObject& parent);
    static std::string NameOf(BoosterType type);

private:
    engine::Ref<engine::SceneObject> _booster;
};

}  // namespace match3
