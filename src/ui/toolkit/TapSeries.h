#pragma once

namespace ui {

// Whoever taps on without a rest means what was there when he began. For whatever comes to mean
// something else under his finger: the next price, the next task, the next sheet.
class TapSeries {
public:
    // A tap on it. Whether it is the first of its series.
    bool Begins();
    // Something else is there, or will be in so many seconds: nobody has seen it yet.
    void GoOn(double seconds = 0);
    // In each step in which it hears of no taps: they count all the same.
    void Watch();
    bool IsOver() const;

private:
    double end = 0;
};

}  // namespace ui
