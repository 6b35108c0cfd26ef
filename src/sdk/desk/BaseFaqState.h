#pragma once

#include "sdk/desk/BaseFaqListWindow.h"
#include "sdk/desk/BaseViewState.h"
#include "sdk/desk/FaqHeaderWindow.h"

namespace sdk {

// A screen among questions and answers: one can search everywhere, and write to the team.
class BaseFaqState : public BaseViewState {
public:
    using BaseViewState::BaseViewState;

    void OnEnterState(SupportOverlayController& controller) override;

protected:
    // The question that didn't help, for a letter. Empty: none.
    virtual std::string FaqId() const { return ""; }

    void BindSearch(BaseFaqListWindow& window);
    void OnQuestionSelected(std::string id);
    void TransitionToForm();
    void TransitionToFormWithConfirm();

    // What has been searched for goes first.
    void OnBackButtonClick() override;

private:
    void OnSearcherTextChange(std::string text);
    void OnScrollChangeState(bool isScrolled);
    void TransitionToListWithConfirm();

    engine::Ref<FaqHeaderWindow> _header;
    engine::Ref<BaseFaqListWindow> _searched;
};

}  // namespace sdk
