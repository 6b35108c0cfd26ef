#pragma once

#include <string>
#include <vector>

#include "engine/canvas/Image.h"
#include "engine/scene/World.h"
#include "ui/toolkit/UIObject.h"

namespace ui {

// Something to be listed.
struct Fruit : engine::Referable {
    explicit Fruit(std::string name) : name(std::move(name)) {}
    std::string name;
};

// The row that shows it.
class FruitRow : public UIObject<Fruit> {
    REFLECTED(UIObject<Fruit>)

    void OnOriginSet() override { shown = Origin()->name; }
    void InitPool() override { ++prepared; }
    void Reset() override {
        UIObject::Reset();
        ++emptied;
    }

    std::string shown;
    int prepared = 0;
    int emptied = 0;
};

// A window with a list and, beside it, the template of a row.
class Rows {
protected:
    engine::World world;
    engine::SceneObject& window = world.Create("window");
    engine::SceneObject& list = Element("list");
    FruitRow& rowTemplate = Element("template").Add<FruitRow>();

    Rows() { rowTemplate.Object().SetActive(false); }

    engine::SceneObject& Element(const std::string& name) {
        engine::SceneObject& object = world.Create(name, &window);
        object.Add<engine::RectTransform>();
        return object;
    }

    // What the list shows, from the first to the last.
    std::string Shown() const {
        std::string shown;
        for (const FruitRow* row : list.FindAll<FruitRow>()) {
            shown += row->shown + " ";
        }
        return shown;
    }
};

}  // namespace ui
