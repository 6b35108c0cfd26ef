#include "match3/board/CreationStep.h"

#include "engine/base/Log.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"

namespace match3 {

namespace {

struct FilledStep {
    CreationStep::ForCell forCell = nullptr;
    CreationStep::ForBoard forBoard = nullptr;
    CreationStep::Cells cells = CreationStep::Cells::New;
};

using Steps = engine::Registry<Creation, FilledStep>;

Steps& FilledSteps() {
    static Steps steps("the step of a board's creation", Steps::Keys::Shared);
    return steps;
}

void RunForCells(const FilledStep& step) {
    Board& field = FieldAssistant::Main();
    for (int x = 0; x < field.Width(); ++x) {
        for (int y = 0; y < field.Height(); ++y) {
            Slot* slot = field.GetSlot(x, y);
            if (slot && (step.cells == CreationStep::Cells::All || !slot->AlreadyGenerated)) {
                CreationStep::Try(*slot, [&] { step.forCell(*slot, field.GetCell(*slot)); });
            }
        }
    }
}

void RunForBoard(const FilledStep& step) {
    try {
        step.forBoard();
    } catch (const std::exception& error) {
        engine::Log::Error("The board lacks something: {0}", error.what());
    }
}

}  // namespace

CreationStep::CreationStep(Creation step, ForCell run, Cells cells, const engine::Claim& claim)
    : known(FilledSteps().Add(step, {run, nullptr, cells}, claim)) {}

CreationStep::CreationStep(Creation step, ForBoard run, const engine::Claim& claim)
    : known(FilledSteps().Add(step, {nullptr, run, Cells::New}, claim)) {}

void CreationStep::Try(const Slot& slot, const std::function<void()>& build) {
    try {
        build();
    } catch (const std::exception& error) {
        engine::Log::Error("Cell {0} {1} lacks something: {2}", slot.x, slot.y, error.what());
    }
}

void CreationStep::RunAll() {
    for (int i = 0; i < CreationCount; ++i) {
        for (const FilledStep* step : FilledSteps().All(static_cast<Creation>(i))) {
            if (step->forCell) {
                RunForCells(*step);
            } else {
                RunForBoard(*step);
            }
        }
    }
}

}  // namespace match3
