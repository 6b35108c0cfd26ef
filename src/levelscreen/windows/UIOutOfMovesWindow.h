#pragma once

#include "levelscreen/windows/UILostLevelWindow.h"
#include "levelscreen/windows/UIOutOfMovesAdvertisementButton.h"

namespace levelscreen {

// The moves are used up, but not all goals are reached: some more are for sale. Each further time
// the next pack is offered.
class UIOutOfMovesWindow : public UILostLevelWindow {
    REFLECTED(UILostLevelWindow)
    static constexpr const char* File = "OutOfMoves";

    engine::Ref<engine::RectTransform> PlayButtonTransform;
    engine::Ref<engine::RectTransform> FreeButtonTransform;
    engine::Ref<UIOutOfMovesAdvertisementButton> adsButtons;
    engine::Ref<engine::SceneObject> BoostersPanel;
    engine::Ref<engine::Label> heading;  // above the goals
    engine::Ref<engine::Label> CoinsCountAd;

    static constexpr const char* FREE = "FUEaddStepsFree";

    virtual UIOutOfMovesWindow& SetData(const MainGoals& progress, int failNumber);
    void SetFUEMode(bool on) { fueMode = on; }  // a tutorial shows the price as nothing

    void OpenWindow() override;

    void FreeButtonAction();
    void ButtonAdvertisementAction();

    // The level wants its players to get some moves for nothing.
    static bool IsFree();

protected:
    std::optional<int> Price() const override;
    void Buy() override;
    void VisitBank() override;
    void Exit() override;

private:
    void ShowOffer();
    void Give(game::ProductsPackWithPrice& offer);
    void Track(game::ProductsPackWithPrice& offer, int productActionId) const;
    void Continue();
    void OfferHelp();

    bool fueMode = false;
    engine::Ref<game::NestedProductsPackWithPrice> m_ProductsPack;
    engine::Ref<game::NestedProductsPackWithPrice> m_FreeProductsPack;
    int m_FailNumber = 0;
};

}  // namespace levelscreen
