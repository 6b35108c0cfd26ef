/*
 * Turns the text notation of effects and tunes into Sound objects. ReadSounds drops blank lines
 * and comments and cuts the rest into groups, one for each sound; ReadSound passes a group to
 * ReadEffect if it is a single effect line, or feeds it line by line to a TuneReader. Both build
 * on the same small readers for words, numbers, pitches and layers. A fault in the notation is
 * thrown as a SoundError and caught for its group alone, so the sounds around it still load.
 */
#include "engine/sound/SoundReader.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <span>
#include <stdexcept>

#include "engine/base/Log.h"
#include "engine/base/Text.h"

namespace engine {

namespace {

class SoundError : public std::runtime_error {
public:
    template <class... Values>
    explicit SoundError(std::string_view text, const Values&... values)
        : std::runtime_error(Format(text, values...)) {}
};

// The words of a line, taken one after another.
class Words {
public:
    // Empty pieces are dropped, so several spaces count as one and no word is empty. ReadOption
    // relies on that when it looks at word[0].
    explicit Words(std::string_view text) {
        for (std::string& word : Split(text, ' ')) {
            if (!word.empty()) {
                words.push_back(std::move(word));
            }
        }
    }

    bool AtEnd() const { return next == words.size(); }
    bool Comes(std::string_view word) const { return !AtEnd() && words[next] == word; }
    bool Skip(std::string_view word) {
        bool comes = Comes(word);
        next += comes;
        return comes;
    }
    const std::string& Take(std::string_view what) {
        if (AtEnd()) {
            throw SoundError("{0} is missing at the end", what);
        }
        return words[next++];
    }
    void End() const {
        if (!AtEnd()) {
            throw SoundError("\"{0}\" doesn't belong here", words[next]);
        }
    }

private:
    std::vector<std::string> words;
    std::size_t next = 0;
};

double ReadNumber(std::string_view text, double low, double high) {
    std::optional<double> number = ParseNumber<double>(text);
    // Written as a negated range so that a NaN, which fails both comparisons, is refused too.
    if (!number || !(*number >= low && *number <= high)) {
        throw SoundError("\"{0}\" should be a number from {1} to {2}", text, low, high);
    }
    return *number;
}

double ReadSeconds(std::string_view text) {
    return ReadNumber(text, 0, 60);
}
double ReadVolume(std::string_view text) {
    return ReadNumber(text, 0, 4);
}

// "C#4" or a number in Hz.
Pitch ReadPitch(std::string_view text) {
    // Digits and dots alone make a frequency, up to half the sample rate, the highest that samples
    // can carry. An empty text goes this way too, so text[0] and text.back() below have a
    // character to read.
    if (text.find_first_not_of("0123456789.") == text.npos) {
        return {ReadNumber(text, 1, SampleRate / 2), false};
    }
    constexpr std::string_view Names = "C D EF G A B";  // each at its semitone
    std::size_t semitone = Names.find(text[0]);
    bool sharp = text.size() == 3 && text[1] == '#';
    bool flat = text.size() == 3 && text[1] == 'b';
    int octave = text.back() - '0';
    if (semitone == Names.npos || text.size() != 2u + sharp + flat || octave < 0 || octave > 9) {
        throw SoundError("\"{0}\" is no pitch: write a note like C#4 or a number in Hz", text);
    }
    // Semitones count from C0, so A4 is 57. C#4 is 4 * 12 + 0 + 1 = 49, which is 8 lower, and 440
    // * 2^(-8/12) gives about 277.2 Hz.
    constexpr int A4 = 4 * 12 + 9;
    int note = octave * 12 + static_cast<int>(semitone) + sharp - flat;
    return {440 * std::exp2((note - A4) / 12.0), true};
}

// "C4" or "C4>G4".
Slide ReadSlide(std::string_view text) {
    std::size_t arrow = text.find('>');
    Pitch from = ReadPitch(text.substr(0, arrow));
    return {from, arrow == text.npos ? from : ReadPitch(text.substr(arrow + 1))};
}

// The place in Names is cast to the enum, so both must keep the waves in the same order.
Instrument::Wave ReadWave(std::string_view text) {
    constexpr std::string_view Names[] = {"sin", "tri", "sqr", "saw", "noi"};
    auto found = std::ranges::find(Names, text);
    if (found == std::end(Names)) {
        throw SoundError("\"{0}\" is no wave: there are sin, tri, sqr, saw and noi", text);
    }
    return static_cast<Instrument::Wave>(found - std::begin(Names));
}

// An instrument with the times of its notes.
struct Layer {
    Instrument instrument;
    double length = 0;
    double start = 0;
    double apart = 0;  // from one note's start to the next

    // The first letter chooses the option and the rest is its value: "v.06" sets the volume to
    // 0.06, "l800>200" a low pass that slides from 800 to 200 Hz.
    void ReadOption(std::string_view word) {
        std::string_view value = word.substr(1);
        switch (word[0]) {
            case 'n':
                apart = ReadSeconds(value);
                break;
            case '@':
                start = ReadSeconds(value);
                break;
            case 'v':
                instrument.volume = ReadVolume(value);
                break;
            case 'a':
                instrument.attack = ReadSeconds(value);
                break;
            case 'c':
                instrument.curve = ReadNumber(value, 0, 20);
                break;
            case 'w': {
                std::vector<std::string> parts = Split(value, ',');
                if (parts.size() != 2) {
                    throw SoundError("\"{0}\" should tell rate and depth: w6,0.5", word);
                }
                instrument.vibratoRate = ReadNumber(parts[0], 0, 1000);
                instrument.vibratoDepth = ReadNumber(parts[1], 0, 24);
                break;
            }
            case 'l':
                instrument.lowPass = ReadSlide(value);
                break;
            default:
                throw SoundError("\"{0}\" is no option: there are n, @, v, a, c, w and l", word);
        }
    }
};

// A tune's instruments have no pitch of their own.
Layer ReadLayer(Words& words, std::string* pitches = nullptr) {
    Layer layer;
    // The order is fixed: wave, pitch for effects only, length, then options in any order. A + or
    // echo ends the options and is left for the caller.
    layer.instrument.wave = ReadWave(words.Take("a wave"));
    if (pitches) {
        *pitches = words.Take("a pitch");
    }
    // Unless an n option follows, each note starts just when the one before it ends.
    layer.length = layer.apart = ReadNumber(words.Take("a length"), 0.001, 60);
    while (!words.AtEnd() && !words.Comes("+") && !words.Comes("echo")) {
        layer.ReadOption(words.Take("an option"));
    }
    return layer;
}

Sound ReadEffect(std::string name, std::string_view text) {
    Sound sound{.name = std::move(name)};
    double length = 0;
    Words words(text);
    do {
        std::string pitches;
        Layer layer = ReadLayer(words, &pitches);
        Sound::Part part{layer.instrument, {}};
        double start = layer.start;
        for (const std::string& chord : Split(pitches, ',')) {
            for (const std::string& pitch : Split(chord, '/')) {
                part.notes.push_back({ReadSlide(pitch), start, layer.length});
            }
            length = std::max(length, start + layer.length);
            start += layer.apart;
        }
        sound.parts.push_back(std::move(part));
    } while (words.Skip("+"));

    if (words.Skip("echo")) {
        sound.echoDelay = ReadSeconds(words.Take("the echo's delay"));
        sound.echoPart = ReadNumber(words.Take("the echo's volume"), 0, 0.9);
    }
    words.End();
    // Must come after the echo is read, because its repeats make the sound longer.
    sound.length = static_cast<float>(length + sound.EchoCount() * sound.echoDelay);
    return sound;
}

// Builds one tune: the constructor takes the header, ReadLine each line after it, and Finish, to
// be called once, checks the tune and moves it out. The parts of all voices lie one after another
// in tune.parts; the current voice has those from firstPart on, where part firstPart + i belongs
// to layers[i].
class TuneReader {
public:
    // "tune park .34 .42"
    explicit TuneReader(Words words) {
        words.Skip("tune");
        tune.name = words.Take("a name");
        tune.isTune = true;
        stepSeconds = ReadNumber(words.Take("the seconds of a step"), 0.01, 10);
        tune.volume = ReadVolume(words.Take("a volume"));
        words.End();
    }

    // Instruments, notes, or both with a colon between them.
    void ReadLine(std::string_view line) {
        std::size_t colon = line.find(':');
        if (colon != line.npos) {
            BeginVoice(Words(line.substr(0, colon)));
            line.remove_prefix(colon + 1);
        }
        for (const std::string& bar : Split(line, '|')) {
            ReadBar(Words(bar));
        }
    }

    Sound Finish() {
        // Voices play side by side, so their step counts must agree and none may be 0. With no
        // voice the loop does nothing, and the check below stops before steps[0] is read.
        for (int count : steps) {
            if (count == 0 || count != steps[0]) {
                throw SoundError("one voice has {0} steps, another {1}", steps[0], count);
            }
        }
        if (steps.empty()) {
            throw SoundError("the tune has no notes");
        }
        tune.length = static_cast<float>(steps[0] * stepSeconds);
        return std::move(tune);
    }

private:
    void BeginVoice(Words words) {
        firstPart = tune.parts.size();
        layers.clear();
        do {
            layers.push_back(ReadLayer(words));
            tune.parts.push_back({layers.back().instrument, {}});
        } while (words.Skip("+"));
        words.End();
        steps.push_back(0);
        // Neither a hold nor a % may reach back into the voice before.
        sounding = 0;
        lastBar.reset();
    }

    void ReadBar(Words words) {
        // An empty bar counts no steps, so a | may also stand at the start or end of a line.
        if (words.AtEnd()) {
            return;
        }
        if (steps.empty()) {
            throw SoundError("notes need an instrument and a colon before them");
        }
        // Without a %, Skip leaves the words as they were, so the whole bar is kept. A % doesn't
        // change lastBar, so several in a row repeat the same bar.
        if (!words.Skip("%")) {
            lastBar = words;
        } else if (!lastBar) {
            throw SoundError("% has no bar before it");
        } else {
            words.End();
        }
        // Reads a copy, because Take moves on and lastBar must stay at its first word. The count
        // rises after each step, so ReadStep sees how many came before.
        for (Words bar = *lastBar; !bar.AtEnd(); ++steps.back()) {
            ReadStep(bar.Take("a step"));
        }
    }

    // With steps of 0.34 s and a layer of length 0.5, "E4 - G4" first gives E4 a length of 0.5 +
    // 0.34 = 0.84 s; the hold makes it 1.18 s, and G4 starts at 0.68 s. So a layer's length is how
    // long its notes ring on after their steps.
    void ReadStep(const std::string& word) {
        if (word == "-") {
            Hold();
            return;
        }
        sounding = 0;
        if (word == ".") {
            return;
        }
        double start = steps.back() * stepSeconds;
        for (const std::string& pitch : Split(word, '/')) {
            for (std::size_t i = 0; i < layers.size(); ++i) {
                tune.parts[firstPart + i].notes.push_back(
                    {ReadSlide(pitch), start + layers[i].start, layers[i].length + stepSeconds});
            }
            ++sounding;
        }
    }

    void Hold() {
        if (sounding == 0) {
            throw SoundError("- has no note to hold on");
        }
        // ReadStep gave each part of this voice one note for each pitch, so the last `sounding`
        // notes of each are the chord to hold.
        for (std::size_t i = firstPart; i < tune.parts.size(); ++i) {
            std::vector<Note>& notes = tune.parts[i].notes;
            for (auto note = notes.end() - sounding; note != notes.end(); ++note) {
                note->length += stepSeconds;
            }
        }
    }

    Sound tune;
    double stepSeconds = 0;
    std::vector<int> steps;  // of each voice

    // The voice that is being read, and how many of its notes sound now.
    std::vector<Layer> layers;
    std::size_t firstPart = 0;
    int sounding = 0;
    std::optional<Words> lastBar;
};

struct SoundLine {
    int number;
    std::string text;
};

bool BeginsTune(std::string_view line) {
    return line.starts_with("tune ");
}

// "coin: ..."
bool BeginsEffect(std::string_view line) {
    std::size_t colon = line.find(':');
    // In "coin: sqr" the colon comes before the first space. In "tri .5 : E4" a space comes first,
    // which marks the instruments of a tune. With no space at all, npos is greater than the
    // colon's place too.
    return colon != line.npos && colon > 0 && line.find(' ') > colon;
}

// The lines of one sound; `at` follows the line that is being read.
Sound ReadSound(std::span<const SoundLine> lines, int& at) {
    const std::string& first = lines[0].text;
    // Set before anything is read, so that it holds the right line when an exception leaves this
    // function.
    at = lines[0].number;
    if (BeginsTune(first)) {
        TuneReader reader{Words(first)};
        for (const SoundLine& line : lines.subspan(1)) {
            at = line.number;
            reader.ReadLine(line.text);
        }
        // Finish judges the tune as a whole, so its errors point to the header.
        at = lines[0].number;
        return reader.Finish();
    }
    if (!BeginsEffect(first) || lines.size() > 1) {
        at = lines.back().number;
        throw SoundError("this line belongs to no sound");
    }
    std::size_t colon = first.find(':');
    return ReadEffect(first.substr(0, colon), first.substr(colon + 1));
}

}  // namespace

std::vector<Sound> ReadSounds(std::string_view text, const std::string& file) {
    std::vector<SoundLine> lines;
    int number = 0;
    for (const std::string& line : Split(text, '\n')) {
        ++number;
        std::string trimmed = Trim(line);
        if (!trimmed.empty() && trimmed[0] != '#') {
            lines.push_back({number, std::move(trimmed)});
        }
    }

    std::vector<Sound> sounds;
    for (auto begin = lines.begin(); begin != lines.end();) {
        // A group runs up to the next line that begins a sound. Searching from begin + 1 gives
        // each group at least one line, even if that line begins nothing, and so the loop moves
        // on.
        auto end = std::find_if(begin + 1, lines.end(), [](const SoundLine& line) {
            return BeginsTune(line.text) || BeginsEffect(line.text);
        });
        int at = 0;
        try {
            sounds.push_back(ReadSound({begin, end}, at));
        } catch (const SoundError& error) {
            Log::Error("{0}:{1}: {2}", file, at, error.what());
        }
        begin = end;
    }
    return sounds;
}

}  // namespace engine
