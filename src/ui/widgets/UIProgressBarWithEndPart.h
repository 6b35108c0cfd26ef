#pragma once

#include "engine/canvas/Label.h"
#include "ui/widgets/UIProgressBar.h"

namespace ui {

// A stretch of a longer bar, from one number to the next, with something at its end that shows when
// it is full. Once full it stays so.
class UIProgressBarWithEndPart : public UIProgressBar {
    REFLECTED(UIProgressBar)

    engine::Ref<engine::SceneObject> endPart;
    engine::Ref<engine::Label> numberText;
    float _width = 0;  // of the stretch; the next one begins there

    engine::Event<> onStart;
    engine::Event<> onComplete;

    virtual void Init(int minValue, int maxValue, int oldValue);
    // Only the value and the animation count.
    void SetData(int maxValue, int needValue, int oldValue, bool needAnimation,
                 bool isFull) override;
    void PlayAnimation(float oldValue, float newValue) override;

    bool IsFull() const { return _isFull; }
    bool IsChecked() const { return _isChecked; }  // has nothing more to fill
    float Width() const { return _width; }

private:
    float InSlider(float value) const;
    void ShowFull();
    void Fill();

    int _maxValue = 0;
    bool _isFull = false;
    bool _isChecked = false;
};

}  // namespace ui
