/*
 * Keeps the texts of a crash report in static buffers of fixed size, filled during play and read
 * out at the crash. Begin comes first, since no steps are kept before it. The writers share one
 * lock; Tell takes none, as the thread it interrupted may hold it, and relies on atomics and on
 * buffers whose last byte is always 0. The steps form a ring: step n lies at n modulo the number
 * kept.
 */
#include "statistics/crashes/FlightRecorder.h"

#include <algorithm>
#include <atomic>
#include <mutex>

#include "engine/base/Clock.h"

namespace statistics {

namespace {

// One line. Whoever reads it while it is written gets a mixture, but never more than there is.
template <std::size_t Size>
class Line {
public:
    void Set(std::string_view text) {
        std::size_t length = std::min(text.size(), Size - 1);
        // With a Size of 24, a letter in bytes 22 and 23 would lose its second byte; length goes
        // from 23 back to 22 and the letter is left out whole.
        while (length > 0 && length < text.size() && (text[length] & 0xC0) == 0x80) {
            --length;  // not in the middle of a letter
        }
        // Line breaks become spaces, so that a text stays one line of the report.
        std::replace_copy_if(
            text.begin(), text.begin() + static_cast<std::ptrdiff_t>(length), bytes,
            [](char letter) { return static_cast<unsigned char>(letter) < ' '; }, ' ');
        bytes[length] = 0;
    }
    const char* Text() const { return bytes; }

private:
    char bytes[Size] = {};
};

// Adds to a text for which there is so much room, without asking anybody for memory.
class Writer {
public:
    Writer(char* start, std::size_t room) : start(start), room(room) {}

    void Add(const char* text) {
        while (*text && length < room) {
            start[length++] = *text++;
        }
    }
    void AddLine(const char* name, const char* text) {
        Add(name);
        Add(" ");
        Add(text);
        Add("\n");
    }
    std::size_t Length() const { return length; }

private:
    char* start;
    std::size_t room;
    std::size_t length = 0;
};

std::mutex writing;  // never taken by whoever reads
Line<240> steps[FlightRecorder::MostSteps];
Line<600> place;
Line<300> program;
Line<24> moment;
std::atomic<int> stepsKept = 0;
std::atomic<unsigned> stepsMade = 0;

}  // namespace

void FlightRecorder::Begin(int most, std::string_view text) {
    std::lock_guard lock(writing);
    stepsKept = std::clamp(most, 0, MostSteps);
    stepsMade = 0;
    program.Set(text);
    place.Set("");
    moment.Set("");
}

void FlightRecorder::AddStep(std::string_view text) {
    std::lock_guard lock(writing);
    if (stepsKept > 0) {
        steps[stepsMade % static_cast<unsigned>(stepsKept)].Set(text);
        ++stepsMade;
    }
}

void FlightRecorder::SetPlace(std::string_view text) {
    std::lock_guard lock(writing);
    place.Set(text);
    moment.Set(std::to_string(engine::Clock::Now()));
}

std::size_t FlightRecorder::Tell(char (&into)[MostText], const char* kind, const char* reason) {
    Writer report(into, MostText);
    report.AddLine("kind", kind);
    report.AddLine("reason", reason);
    // This is when the place was last set, not when the crash came.
    report.AddLine("time", moment.Text());
    report.AddLine("program", program.Text());
    report.AddLine("place", place.Text());
    const unsigned made = stepsMade;
    const unsigned kept = std::min(made, static_cast<unsigned>(stepsKept.load()));
    // With 3 kept and 5 made, this tells steps 2, 3 and 4 from slots 2, 0 and 1, the oldest first.
    for (unsigned step = made - kept; step != made; ++step) {
        report.AddLine("step", steps[step % static_cast<unsigned>(stepsKept.load())].Text());
    }
    return report.Length();
}

}  // namespace statistics
