/*
 * Decides whether a popup opens before a level, shows in it how far the event's progress has come,
 * and leads on to the event's main window or into the level. Init gathers the event, its
 * multiplier part and the text, on which OpenWindow and UpdateElements rely. ShowMainPopup hands
 * the rest to OnAccepted, which runs when the main window is answered and starts the level if the
 * answer was to accept.
 */
#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "events/kinds/CollectEventItem.h"
#include "events/parts/CurrencyMultiplierMatch3Part.h"
#include "events/windows/UISpecialEventPopup.h"
#include "levelscreen/windows/UIMatch3TaskWindow.h"
#include "ui/screen/IGameScreen.h"
#include "ui/toolkit/IfThere.h"

namespace events {

// Tells before a level that it pays several times as much, until enough was won. From here the
// player may look at the event's own window, and goes on into the level.
class UITokenRushPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Ref<engine::SceneObject> progressObject;  // around a text: "35 / 50"
    bool checkMatch3Data = false;                     // only before levels that pay more

    void Init(CompositeEventItem& item) override {
        // The event must be a CollectEventItem, as the cast to a reference throws for anything
        // else.
        m_collectItem = &dynamic_cast<CollectEventItem&>(item);
        m_tokenMatchPart = item.GetPart<CurrencyMultiplierMatch3Part>();
        // Inactive objects are searched too, since UpdateElements may have switched this one off.
        // The fields are set before the base's Init, so they are there for whatever that calls.
        progressTextElement = progressObject
                                  ? progressObject->Find<engine::Label>(engine::Inactive::Include)
                                  : nullptr;
        UISpecialEventPopup::Init(item);
    }

    void OpenWindow() override {
        // Without the multiplier part the window opens unconditionally. With it, the part must
        // apply here and its limit must not be reached. HasHere and IsFull use the part without a
        // check, so the test for null has to stay in front.
        if (!m_tokenMatchPart || (HasHere() && !IsFull())) {
            UISpecialEventPopup::OpenWindow();
        }
    }

    // Escape counts as accepting, not as turning the window down.
    void TryCloseWindowByEscapeButton() override { ClosePopupAccepted(); }

    void ShowMainPopup() {
        if (auto* goals = levelscreen::UIMatch3TaskWindow::Find()) {
            goals->HideWindowImmediately();
        }
        if (UIEventWindow* main = Item()->GetSpecialEventPopup()) {
            // Switched off for this opening; OnAccepted switches it on again whatever the answer
            // is, so the two must be changed together.
            main->hideHUDOnOpen = false;
            main->OpenPopup(
                [event = engine::Ref(Item())](const core::PopupCallbackParameters& answer) {
                    OnAccepted(event, answer);
                },
                Queue::Yes);
        }
    }

    void OnMatch3ButtonClick() {
        if (hideHUDOnOpen) {
            StartLevel();
        }
    }

protected:
    void UpdateElements() override {
        UISpecialEventPopup::UpdateElements();
        // Needs a text, the part and a limit other than 0. The number shown is the event's
        // progress, while IsFull compares the part's own.
        const bool isShown =
            progressTextElement && m_tokenMatchPart && m_tokenMatchPart->maxProgress;
        ui::SetActiveIfThere(progressObject, isShown);
        if (isShown) {
            progressTextElement->SetText(engine::Format("{0} / {1}", m_collectItem->Progress(),
                                                        m_tokenMatchPart->maxProgress));
        }
    }

private:
    bool HasHere() const { return !checkMatch3Data || m_tokenMatchPart->IsLogicAvailable(); }
    // A limit of 0 means that there is none, so it is never full. With a limit of 50, 49 isn't
    // full and 50 is.
    bool IsFull() const {
        return m_tokenMatchPart->maxProgress != 0 &&
               m_tokenMatchPart->Progress >= m_tokenMatchPart->maxProgress;
    }
    static void StartLevel() {
        if (ui::IGameScreen* park = ui::IGameScreen::Find()) {
            park->StartLevelOf(core::Match3Type::Default, "");
        }
    }
    // The player goes on where they were. This window may be gone by then.
    static void OnAccepted(engine::Ref<CompositeEventItem> event,
                           const core::PopupCallbackParameters& answer) {
        if (event) {
            event->GetSpecialEventPopup()->hideHUDOnOpen = true;
        }
        // Any other answer starts no level.
        if (answer.CallbackType == core::PopupCallbackType::Accepted) {
            StartLevel();
        }
    }

    engine::Ref<engine::Label> progressTextElement;
    engine::Ref<CollectEventItem> m_collectItem;
    engine::Ref<CurrencyMultiplierMatch3Part> m_tokenMatchPart;
};

FIELDS(UITokenRushPopup, progressObject, checkMatch3Data)
METHODS(UITokenRushPopup, ShowMainPopup, OnMatch3ButtonClick)

}  // namespace events
