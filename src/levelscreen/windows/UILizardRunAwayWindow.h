#pragma once

#include "levelscreen/windows/UILostLevelWindow.h"

namespace levelscreen {

// The lizards have won, and may be called back for coins. Each further time the next pack is
// offered.
class UILizardRunAwayWindow : public UILostLevelWindow {
    REFLECTED(UILostLevelWindow)

    engine::Ref<engine::SceneObject> playButton;

    UILizardRunAwayWindow& SetData(const MainGoals& progress, int failNumber);

    void OpenWindow() override;

protected:
    bool MayBuy() const override { return IsWindowCompletelyOpen(); }
    std::optional<int> Price() const override;
    void Buy() override;
    void VisitBank() override;

private:
    void RefreshPrice();

    engine::Ref<game::NestedProductsPackWithPrice> m_ProductsPack;
    int m_FailNumber = 0;
};

}  // namespace levelscreen
