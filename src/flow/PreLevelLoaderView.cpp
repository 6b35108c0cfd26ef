#include "flow/PreLevelLoaderView.h"

namespace flow {

FIELDS(PreLevelLoaderView, _toolTipRoot, UIWindowAnimation)
METHODS(PreLevelLoaderView, FinishHide)

void PreLevelLoaderView::Show() {
    if (UIWindowAnimation) {
        UIWindowAnimation->PlayOpenAnimation();
    }
}

void PreLevelLoaderView::Hide() {
    if (UIWindowAnimation) {
        UIWindowAnimation->PlayCloseAnimation();
    } else {
        OnHideFinish();
    }
}

bool PreLevelLoaderView::IsAnimationPlaying() const {
    return UIWindowAnimation && UIWindowAnimation->IsAnimationPlaying();
}

// Has the window open and close with the view that is on it.
class PreLevelLoaderWindowAnimation : public ui::UIBaseWindowAnimation {
    REFLECTED(ui::UIBaseWindowAnimation)

    void PlayOpenAnimation() override {
        if (PreLevelLoaderView* view = Loader()) {
            view->Show();
        }
    }
    void PlayCloseAnimation() override {
        if (PreLevelLoaderView* view = Loader()) {
            view->Hide();
        }
    }
    bool IsAnimationPlaying() override {
        PreLevelLoaderView* view = Loader();
        return view && view->IsAnimationPlaying();
    }
    void UpdateAnimation() override {}
    void HideImmediately() override {}
    void ShowImmediately() override {}
    void StopAnimation() override {}
    void SetDelay(float) override {}

private:
    PreLevelLoaderView* Loader() const { return Object().Find<PreLevelLoaderView>(); }
};

FIELDS(PreLevelLoaderWindowAnimation)

}  // namespace flow
