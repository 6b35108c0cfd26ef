#include "engine/canvas/DropDown.h"

#include <algorithm>

#include "engine/canvas/Label.h"
#include "engine/canvas/LayoutGroup.h"
#include "engine/input/HitTest.h"
#include "engine/input/Input.h"
#include "engine/scene/World.h"

namespace engine {

FIELDS(DropDown, changed, options, chosen)
METHODS(DropDown, Choose, Open, Close)

void DropDown::WhenCreated() {
    Close();
    ShowChosen();
}

void DropDown::SetOptions(std::vector<std::string> texts) {
    options = std::move(texts);
    chosen = std::clamp(chosen, 0, std::max(0, static_cast<int>(options.size()) - 1));
    ShowChosen();
    if (IsOpen()) {
        MakeRows();
    }
}

std::string DropDown::ChosenText() const {
    return chosen < static_cast<int>(options.size()) ? options[chosen] : "";
}

void DropDown::Choose(int option) {
    Close();
    if (option != chosen && option >= 0 && option < static_cast<int>(options.size())) {
        chosen = option;
        ShowChosen();
        changed(chosen);
    }
}

void DropDown::ShowChosen() {
    SceneObject* label = Object().Child("label");
    if (Label* text = label ? label->Get<Label>() : nullptr) {
        text->SetText(ChosenText());
    }
}

// --- the list

bool DropDown::IsOpen() const {
    const SceneObject* list = Object().Child("list");
    return list && list->IsOn();
}

void DropDown::TakeClick() {
    if (IsOpen()) {
        Close();
    } else {
        Open();
    }
}

void DropDown::Open() {
    SceneObject* list = Object().Child("list");
    if (list && !IsOpen()) {
        MakeRows();
        list->SetActive(true);
        LiftOntoScreen(*list);
        Input::WantBackKey(*this);
    }
}

// A list that would reach below the screen begins higher up.
void DropDown::LiftOntoScreen(SceneObject& list) {
    constexpr float Margin = 12;
    const SceneObject* original = list.FindByName("option");
    const SceneObject* paper = original ? original->Parent() : nullptr;
    if (!paper || !paper->Rect() || paper->Parent() != &list) {
        return;
    }
    LayoutGroup::LayOut(list);
    float lowest = PlaceOn(*list.Rect(), {0, 0}).y + Margin;
    lifted = std::max(0.f, lowest - paper->Position().y - paper->Rect()->LocalRect().y);
    list.SetPosition(list.Position() + Vec3(0, lifted));
}

void DropDown::Close() {
    if (SceneObject* list = Object().Child("list")) {
        list->SetActive(false);
        list->SetPosition(list->Position() - Vec3(0, std::exchange(lifted, 0)));
        Input::LeaveBackKey(*this);
    }
}

void DropDown::WhenDisabled() {
    Button::WhenDisabled();
    Close();
}

bool DropDown::WhenBackKeyPressed() {
    Close();
    return true;
}

void DropDown::MakeRows() {
    SceneObject* original = Object().Child("list")->FindByName("option");
    if (!original) {
        return;
    }
    for (Ref<SceneObject>& row : std::exchange(rows, {})) {
        if (row) {
            row->Destroy();
        }
    }
    original->SetActive(false);
    for (int i = 0; i < static_cast<int>(options.size()); ++i) {
        SceneObject& row = World::Current().Clone(*original, original->Parent());
        row.SetName(options[i]);
        row.SetActive(true);
        if (Label* label = row.Find<Label>()) {
            label->SetText(options[i]);
        }
        if (Button* button = row.Get<Button>()) {
            button->clicked.Add(this, [this, i] { Choose(i); });
        }
        rows.emplace_back(&row);
    }
}

}  // namespace engine
