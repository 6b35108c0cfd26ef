#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/canvas/Label.h"
#include "ui/toolkit/UIContainerWithPool.h"
#include "ui/windows/UIBaseWindow.h"

namespace tools {

// What a row shows.
struct ExampleGuest : engine::Referable {
    std::string name;
    int visits = 1;
};

class ExampleGuestRow : public ui::UIObject<ExampleGuest> {
    REFLECTED(ui::UIObject<ExampleGuest>)
    engine::Ref<engine::Label> name;
    engine::Ref<engine::Label> visits;

    void OnOriginSet() override;
    void Greet();  // its button
};

class ExampleGuestList
    : public ui::UIContainerWithPool<ExampleGuestRow, ExampleGuest, std::string> {
    REFLECTED(ui::UIContainerWithPool<ExampleGuestRow, ExampleGuest, std::string>)
    std::string GetKey(const ExampleGuest& guest) const override { return guest.name; }
};

// A window with a list, to copy: it shows its data anew whenever it opens, and says so when there
// is nothing to show.
class ExampleGuests : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)
    engine::Ref<ExampleGuestList> list;
    engine::Ref<engine::SceneObject> nobody;  // in place of an empty list
    std::vector<std::string> names;

    void OpenWindow() override;
    void SendHome();  // all of them

private:
    void ShowGuests();

    std::vector<std::unique_ptr<ExampleGuest>> guests;  // a real window asks whoever has them
};

}  // namespace tools
