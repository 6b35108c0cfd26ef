#pragma once

#include "sdk/desk/BaseFaqState.h"
#include "sdk/desk/FaqListWindow.h"

namespace sdk {

// The desk's first screen: what is it about?
class FaqListState : public ViewState<FaqListWindow, BaseFaqState> {
protected:
    const char* HeaderName() const override { return ViewNames::FAQ_HEADER; }
    const char* ViewName() const override { return ViewNames::FAQ_LIST; }
    std::string Title() const override;
    void OnWindowOpen() override;

private:
    void OnTopicSelected(std::string id);
};

}  // namespace sdk
