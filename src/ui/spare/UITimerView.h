#pragma once

#include "engine/canvas/Label.h"
#include "ui/spare/ITimeDataProvider.h"
#include "ui/windows/UIUpdater.h"

namespace ui {

// Shows how much time is left, anew each second, for as long as there is any.
class UITimerView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<UIUpdater> _timerUpdater;
    engine::Ref<engine::Label> _timerTextElement;

    ITimeDataProvider* DataProvider() const { return _dataProvider; }
    void SetDataProvider(ITimeDataProvider* provider);

    void WhenEnabled() override { Init(_dataProvider); }
    void WhenDisabled() override { StopListening(); }

protected:
    virtual void Init(ITimeDataProvider* provider);
    virtual void OnUpdateEvent() { UpdateTimerElemets(); }
    virtual void UpdateTimerElemets();
    virtual void OffTimer();

private:
    void StopListening();
    void UpdateTimerText();

    engine::Ref<ITimeDataProvider> _dataProvider;
};

}  // namespace ui
