/*
 * Compares two ways to scroll through ten thousand names: a container that holds a row for each of
 * them, and a ring of ten rows that are given new names as they come round. ListScreen sets up
 * what both share, the canvas, the clipped view, the names and the making of a row. Both set the
 * same speed in each iteration, then step and paint, for the same 600 iterations.
 */
#include <benchmark/benchmark.h>

#include "engine/canvas/Canvas.h"
#include "engine/canvas/ClipArea.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/ScrollView.h"
#include "engine/data/Content.h"
#include "engine/draw/Painter.h"
#include "engine/text/Font.h"
#include "ui/toolkit/InfinityScroll.h"
#include "ui/toolkit/UIContainerWithPool.h"
#include "ui/toolkit/UIControlledGridInfinity.h"

namespace ui {

using engine::SceneObject;

// One of ten thousand names.
struct Name : engine::Referable {
    int number = 0;
};

// Giving the row another Name calls OnOriginSet, which writes the number into the label. The label
// must be set by then; MakeRow sees to that.
class NameRow : public UIObject<Name> {
    REFLECTED(UIObject<Name>)
    engine::Ref<engine::Label> label;
    void OnOriginSet() override { label->SetText(std::to_string(Origin()->number)); }
};

class NameList : public UIContainerWithPool<NameRow, Name, int> {
    REFLECTED(UIContainerWithPool<NameRow, Name, int>)
    int GetKey(const Name& name) const override { return name.number; }
};

FIELDS(NameRow, label)
FIELDS(NameList)

// A view of 600 x 800 on rows that are 100 high.
class ListScreen {
public:
    static constexpr int Rows = 10000;

    ListScreen() {
        std::filesystem::path shared = engine::Content::DefaultRoot() / "shared";
        engine::Content::AddBundle(shared);
        engine::Font::AddList(shared / "fonts.txt");
        engine::Pictures::AddFolder(shared);
        canvas.Add<engine::Canvas>();
        view.Rect()->SetSizeDelta({600, 800});
        view.Add<engine::ClipArea>();
        // Full size at once: rows keep pointers to these names, and a vector that grew later would
        // move them.
        names.resize(Rows);
        for (int i = 0; i < Rows; ++i) {
            names[i].number = i;
        }
    }

    SceneObject& Element(std::string name, SceneObject& parent) {
        SceneObject& object = world.Create(std::move(name), &parent);
        object.Add<engine::RectTransform>();
        return object;
    }

    NameRow& MakeRow(SceneObject& parent) {
        SceneObject& object = Element("row", parent);
        object.Add<engine::Image>().picture = "row";
        auto& row = object.Add<NameRow>();
        row.label = &Element("label", object).Add<engine::Label>();
        return row;
    }

    void StepAndPaint() {
        world.Step();
        list.Clear();
        PaintWorld(world, list);
    }

    engine::World world;
    // The order of these members matters: the canvas is made in the world, and the view in the
    // canvas, before the constructor's body adds to both.
    SceneObject& canvas = world.Create("canvas");
    SceneObject& view = Element("view", canvas);
    std::vector<Name> names;
    engine::DrawList list;
};

// Each row is there, and found by its key.
void ScrollListOfAllRows(benchmark::State& state) {
    ListScreen screen;
    SceneObject& content = screen.Element("content", screen.view);
    content.Rect()->Pin(engine::Edge::Top, 0, 800);
    auto& grid = content.Add<UIControlledGrid>();
    grid.m_Constraint = GridConstraint::FixedColumnCount;
    grid.m_ConstraintCount = 1;
    grid.cellSize = {600, 100};
    auto& container = content.Add<NameList>();
    // The pattern for the rows stands under the canvas, outside the list, and is switched off so
    // that it isn't painted as one more row.
    container.elementTemplate = &screen.MakeRow(screen.canvas);
    container.elementTemplate->Object().SetActive(false);
    container.elementsRoot = content.Rect();
    container.layout = &grid;
    for (Name& name : screen.names) {
        container.Add(name);
    }
    // Once, after the last name, and not for each of the ten thousand.
    container.UpdateContainer();
    auto& scroll = screen.view.Add<engine::ScrollView>();
    for (auto _ : state) {
        // Set in each iteration, so that the scrolling keeps its pace whatever the step does to
        // the speed.
        scroll.SetVelocity({0, 3000});
        screen.StepAndPaint();
    }
    state.counters["rows"] = container.Count();
}
BENCHMARK(ScrollListOfAllRows)->Unit(benchmark::kMicrosecond)->Iterations(600);

// Only what is seen is there: a ring of rows that show something new when they come round.
class RowRing : public engine::Component {
    REFLECTED(engine::Component)
    std::vector<Name>* names = nullptr;
    // The index here is the row's place in the ring, so the rows must be added to the grid in the
    // same order.
    std::vector<NameRow*> rows;

    // Gives each row the name that belongs at its place, from one above the view on. With ten rows
    // and place.y = 1250, first is 11 and i runs from 11 to 20: row 1 shows name 11, row 9 name 19
    // and row 0 name 20. At 1300, i runs from 12 to 21, and row 1 alone changes, from name 11 to
    // 21. The 100 must match the height of the grid's cells.
    void ShowFrom(engine::Vec2 place) {
        int first = static_cast<int>(place.y / 100) - 1;
        // At the very top first is -1. Starting from 0 keeps the index from going negative, and
        // nine rows are filled.
        for (int i = std::max(first, 0); i < first + static_cast<int>(rows.size()); ++i) {
            NameRow& row = *rows[i % rows.size()];
            // Past the last name the list begins again: i = 10000 shows name 0.
            Name& name = (*names)[i % names->size()];
            // Most rows keep their name from one call to the next, and setting it again would
            // write the label for nothing.
            if (row.Origin() != &name) {
                row.SetOrigin(&name);
            }
        }
    }
};
FIELDS(RowRing)

class Roll : public InfinityScroll {
    REFLECTED(InfinityScroll)
    void SetVelocity(float speed) { m_Velocity.y = speed; }
};
FIELDS(Roll)

void ScrollListOfSeenRows(benchmark::State& state) {
    ListScreen screen;
    SceneObject& content = screen.Element("content", screen.view);
    content.Rect()->Pin(engine::Edge::Top, 400, 800);
    auto& ring = content.Add<UIControlledGridInfinity>();
    ring.startAxis = engine::Axis::Vertical;
    ring.m_Constraint = GridConstraint::FixedColumnCount;
    ring.m_ConstraintCount = 1;
    ring.cellSize = {600, 100};
    auto& rows = content.Add<RowRing>();
    rows.names = &screen.names;
    // Eight rows fill the view, a ninth shows in part between two positions, and the tenth is the
    // one that ShowFrom keeps above.
    for (int i = 0; i < 10; ++i) {
        rows.rows.push_back(&screen.MakeRow(content));
        ring.AddChild(*rows.rows.back()->Object().Rect());
    }
    ring.CalculateLayout();
    auto& scroll = screen.view.Add<Roll>();
    scroll.vertical = true;
    // Both hear the same offset: the grid moves the rows, and RowRing decides which names they
    // show.
    scroll.m_OnValueChanged.Add(&ring, &UIControlledGridInfinity::SetOffset);
    scroll.m_OnValueChanged.Add(&rows, &RowRing::ShowFrom);
    for (auto _ : state) {
        scroll.SetVelocity(3000);
        screen.StepAndPaint();
    }
    state.counters["rows"] = ring.Count();
}
BENCHMARK(ScrollListOfSeenRows)->Unit(benchmark::kMicrosecond)->Iterations(600);

}  // namespace ui
