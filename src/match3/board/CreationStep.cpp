#include "match3/board/CreationStep.h"

#include <array>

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

FilledStep& StepOf(Creation step) {
    static std::array<FilledStep, CreationCount> steps;
    return steps[static_cast<int>(step)];
}

void RunForCells(const FilledStep& step) {
    FieldAssistant& field = FieldAssistant::Main();
    for (int x = 0; x < field.Width(); ++x) {
        for (int y = 0; y < field.Height(); ++y) {
            Slot* slot = field.GetSlot(x, y);
            if (slot && (step.cells == CreationStep::Cells::All || !slot->AlreadyGenerated)) {
                CreationStep::Try(*slot, [&] { step.forCell(*slot, field.GetCell(*slot)); });
            }
        }
    }
}

}  // namespace

CreationStep::CreationStep(Creation step, ForCell run, Cells cells) {
    StepOf(step) = {run, nullptr, cells};
}

CreationStep::CreationStep(Creation step, ForBoard run) {
    StepOf(step) = {nullptr, run, Cells::New};
}

void CreationStep::Try(const Slot& slot, const std::function<void()>& build) {
    try {
        build();
    } catch (const std::exception& error) {
        engine::Log::Error("Cell {0} {1} lacks something: {2}", slot.x, slot.y, error.what());
    }
}

void CreationStep::RunAll() {
    for (int i = 0; i < CreationCount; ++i) {
        const FilledStep& step = StepOf(static_cast<Creation>(i));
        if (step.forCell) {
            RunForCells(step);
        } else if (step.forBoard) {
            step.forBoard();
        }
    }
}

}  // namespace match3
