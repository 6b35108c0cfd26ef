#pragma once

#include "social/teams/windows/TeamBadge.h"
#include "ui/windows/UIPopupWindow.h"

namespace social {

// A ring of pictures: one is chosen, its neighbours stand beside it.
class TeamBadgeRing : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> previous;
    engine::Ref<engine::Image> chosen;
    engine::Ref<engine::Image> next;

    engine::Event<> OnChange;

    void Show(const std::vector<engine::PictureName>& shown, int place);
    int Place() const { return place; }
    void GoOn() { Turn(1); }
    void GoBack() { Turn(-1); }

private:
    void Turn(int by);

    std::vector<engine::PictureName> pictures;
    int place = 0;
};

// The founder chooses a shield and a symbol.
class UITeamBadgeSelectionPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "TeamBadgeSelectionPopup";

    engine::Ref<TeamBadge> badge;
    engine::Ref<TeamBadgeRing> backs;
    engine::Ref<TeamBadgeRing> icons;

    void Choose(int from, const std::function<void(int badge)>& chosen);
    void SaveButtonClick() { ClosePopupAccepted(); }
    void WhenCreated() override;

private:
    int Chosen() const;
};

}  // namespace social
