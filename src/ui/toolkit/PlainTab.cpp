#include "engine/scene/SceneObject.h"
#include "ui/toolkit/ITab.h"

namespace ui {

// A page that is there or not, and needs no code of its own.
class PlainTab : public engine::Component, public ITab {
    REFLECTED(engine::Component)
    void OpenTab() override { Object().SetActive(true); }
    void CloseTab() override { Object().SetActive(false); }
};

FIELDS(PlainTab, id)

}  // namespace ui
