/*
 * Holds variants of how an event comes by its window. Two of them override GetSpecialEventPopup,
 * pick a name of their own for LoadPrefab, and fall back on PopupPart's choice; uiFromBundle and
 * popups therefore hold for their names as well. The third chooses nothing: it adds windows to the
 * controller's database when it is initialised.
 */
#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "engine/scene/World.h"
#include "events/CompositeEventItem.h"
#include "events/parts/PopupPart.h"
#include "events/parts/StartCutscenePart.h"
#include "ui/windows/UIMainController.h"

// What else decides about an event's window.

namespace events {

// The first time it is another one, which stands for the event's first scene, too.
class StartPopupPart : public PopupPart {
    REFLECTED(PopupPart)

    std::string startPopupName;

    void OnInit() override { m_startCutscenePart = EventItem->GetPart<StartCutscenePart>(); }
    UIEventWindow* GetSpecialEventPopup() override {
        // An event without a StartCutscenePart has nowhere to keep that the first time is past, so
        // it gets the usual window at once.
        if (!m_startCutscenePart || m_startCutscenePart->Viewed()) {
            return PopupPart::GetSpecialEventPopup();
        }
        // Set before the window is loaded: each later call takes the branch above, even if nothing
        // was found under startPopupName.
        m_startCutscenePart->SetViewed(true);
        return LoadPrefab(startPopupName);
    }

private:
    engine::Ref<StartCutscenePart> m_startCutscenePart;
};

struct ScenePopupData {
    REFLECTED()
    std::string popupName;
    // Must equal the name of the active scene; a scene without an entry gets popupName.
    std::string sceneName;

    UIEventWindow* Popup() const { return _popup; }
    void SetPopup(UIEventWindow* popup) { _popup = popup; }

private:
    // Null until the window is first asked for in its scene.
    engine::Ref<UIEventWindow> _popup;
};

// Each scene of the park has its own one.
class MultyScenePopupPart : public PopupPart {
    REFLECTED(PopupPart)

    std::vector<ScenePopupData> scenesPopups;

    UIEventWindow* GetSpecialEventPopup() override {
        // Points at the entry itself and not at a copy, so the window set below is still there at
        // the next call.
        auto* here = engine::FindIn(scenesPopups, engine::World::Current().ActiveScene().Name(),
                                    &ScenePopupData::sceneName);
        if (!here) {
            return PopupPart::GetSpecialEventPopup();
        }
        if (!here->Popup()) {
            here->SetPopup(LoadPrefab(here->popupName));
        }
        return EventItem->Bind(here->Popup());
    }
};

// Has windows of the event found by their names.
class PopupDataBasePart : public EventPart {
    REFLECTED(EventPart)

    engine::Ref<ui::PopupDatabase> popupDatabase;

    void OnInit() override {
        // Without a controller there is no database to add to, and nothing is logged.
        if (ui::UIMainController::HasInstance()) {
            AddToDataBase(ui::UIMainController::Instance()->popupDatabase);
        }
    }

    void AddToDataBase(ui::PopupDatabase* target) const {
        if (!target) {
            engine::Log::Error("Target data base is null");
            return;
        }
        if (!popupDatabase) {
            engine::Log::Error("popupDatabase is null");
            return;
        }
        for (ui::ReferenceWindow* window : popupDatabase->popups) {
            // A name that the database has already keeps its window, so a second OnInit, or
            // another event with the same window, doesn't add it twice.
            if (target->IndexOf(window->AssetName()) < 0) {
                target->AddAdditionalWindows({window});
                engine::Log::Info("Add {0} to data base", window->AssetName());
            }
        }
    }
};

FIELDS(StartPopupPart, startPopupName)
FIELDS(ScenePopupData, popupName, sceneName)
FIELDS(MultyScenePopupPart, scenesPopups)
FIELDS(PopupDataBasePart, popupDatabase)

}  // namespace events
