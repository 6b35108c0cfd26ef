/*
 * Keeps one value and shows it on several kinds of bars. At the start the bars that need marks get
 * them, and only then is the first value shown; after that Add raises the value and Show passes it
 * on to all of them.
 */
#include <algorithm>

#include "ui/widgets/UIMultiProgressBarController.h"
#include "ui/widgets/UIProgressBarWithCustomIntervals.h"
#include "ui/widgets/UIProgressBarWithCustomParts.h"

namespace tools {

// Lets progress bars of all kinds show the same, a few more with each press of a button.
class ExampleProgress : public engine::Component {
    REFLECTED(engine::Component)
    engine::Refs<ui::UIProgress> bars;
    engine::Ref<ui::UIProgressBarWithCustomIntervals> way;
    // There must be at least one, as the end is read without a check.
    std::vector<int> marks;  // the last one is the end

    void WhenStarted() override {
        for (auto& bar : bars) {
            if (auto* marked = dynamic_cast<ui::UIProgressBarWithCustomParts*>(bar.Get())) {
                marked->m_MaxValue = marks.back();
                for (int i = 0; i < std::ssize(marks); ++i) {
                    marked->CreatePart(i, marks[i]);
                }
            }
            if (auto* stretches = dynamic_cast<ui::UIMultiProgressBarController*>(bar.Get())) {
                stretches->Init(marks, 0);
            }
        }
        way->Init(marks);
        Show(0);
    }

    // With marks 10, 20 and 50, a value of 45 and 10 more stops at 50.
    void Add(int more) { Show(std::min(value + more, marks.back())); }

private:
    void Show(int newValue) {
        // The bars want both the old and the new value. In the first call both are 0, so it does
        // not count as a rise.
        int old = std::exchange(value, newValue);
        for (auto& bar : bars) {
            bar->SetData(marks.back(), value, old, value > old, value == marks.back());
        }
        way->SetData(value);
    }

    int value = 0;
};

FIELDS(ExampleProgress, bars, way, marks)
METHODS(ExampleProgress, Add)

}  // namespace tools
