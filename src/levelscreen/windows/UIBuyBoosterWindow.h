#pragma once

#include "assets/ArraySO.h"
#include "core/types/BoosterType.h"
#include "engine/canvas/Label.h"
#include "ui/windows/UIPopupWindow.h"

namespace levelscreen {

// Offers three boosters of a kind for coins. Whoever opened it buys them when it was accepted.
class UIBuyBoosterWindow : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "BuyBooster";

    engine::Ref<engine::SceneObject> BoosterContainer;
    engine::Ref<engine::Label> CoinsCount;
    engine::Ref<engine::Label> boosterName;
    engine::Ref<assets::GameObjectArraySO> boosters;  // their pictures, by the names of the kinds
    engine::Ref<engine::SceneObject> buyButton;

    // Opens the game's own for three at their usual price. False when there is none.
    static bool Offer(core::BoosterType type, core::PopupCallback answered);

    virtual UIBuyBoosterWindow& SetData(core::BoosterType type, int coins);
    virtual void ButtonBuyAction() { ClosePopupAccepted(); }
    void ButtonCloseAction() { ClosePopupDenied(); }

    // Both are for all windows that show a booster. Null when it has no picture.
    static engine::SceneObject* ShowBooster(const assets::GameObjectArraySO* pictures,
                                            core::BoosterType type, engine::SceneObject& parent);
    static std::string NameOf(core::BoosterType type);

private:
    engine::Ref<engine::SceneObject> _booster;
};

}  // namespace levelscreen
