/*
 * A new provider takes the place of the last: the listener moves over to it, and the timer is
 * started or switched off at once. While it runs, the updater calls UpdateTimerText, which writes
 * the time until the provider says that the timer is off.
 */
#include "ui/spare/UITimerView.h"

#include "engine/base/IfAlive.h"
#include "engine/scene/SceneObject.h"

namespace ui {

FIELDS(UITimerView, _timerUpdater, _timerTextElement)

void UITimerView::SetDataProvider(ITimeDataProvider* provider) {
    if (provider != _dataProvider) {
        Init(provider);
    }
}

void UITimerView::Init(ITimeDataProvider* provider) {
    // Has to come before _dataProvider changes, as it takes the listener off the old one.
    StopListening();
    _dataProvider = provider;
    if (provider) {
        provider->OnUpdateEvent.Add(this, &UITimerView::OnUpdateEvent);
        UpdateTimerElemets();
    }
}

void UITimerView::StopListening() {
    if (_dataProvider) {
        _dataProvider->OnUpdateEvent.RemoveAll(this);
    }
}

void UITimerView::UpdateTimerElemets() {
    if (!_timerTextElement && !_timerUpdater) {
        return;
    }
    if (_dataProvider->IsTimerOff()) {
        OffTimer();
        return;
    }
    _timerTextElement->Object().SetActive(true);
    _timerUpdater->StartUpdater(IfAlive(this, &UITimerView::UpdateTimerText), 1);
}

void UITimerView::UpdateTimerText() {
    // Init with null leaves a running updater alone; its next call finds no provider here, stops
    // it and hides the text.
    if (!_dataProvider || _dataProvider->IsTimerOff()) {
        OffTimer();
    } else {
        _timerTextElement->SetText(_dataProvider->GetFormatTime());
    }
}

void UITimerView::OffTimer() {
    if (_timerUpdater && _timerTextElement) {
        _timerUpdater->StopUpdater();
        _timerTextElement->Object().SetActive(false);
    }
    if (_dataProvider) {
        _dataProvider->EndTime();
    }
}

}  // namespace ui
