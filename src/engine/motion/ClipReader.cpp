/*
 * Turns an outline into clips. Read makes one clip of each named top line; ReadClip gathers its
 * tracks and calls through ReadObject, which goes down the tree of objects, and then settles the
 * length. ReadTrack and ReadCalls both let TakeTime cut a clause into what stands before the time
 * and what comes after it. Mistakes are reported with their line and reading goes on, so a faulty
 * file can still give clips.
 */
#include "engine/motion/ClipReader.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/motion/Property.h"

namespace engine {

namespace {

// False for a negative or unreadable number, and then seconds is 0.
bool ParseSeconds(const OutlineWord& word, double& seconds) {
    std::optional<double> number = ParseNumber<double>(word.text);
    seconds = std::max(number.value_or(0), 0.0);
    return number && *number >= 0;
}

}  // namespace

std::unique_ptr<Clips> ClipReader::Read() {
    auto clips = std::make_unique<Clips>();
    for (const OutlineLine& line : outline.lines) {
        if (line.name.empty()) {
            fields.Report(line, "a clip begins with its name and a colon");
        } else {
            clips->all.push_back(std::make_shared<const Clip>(ReadClip(line)));
        }
    }
    return clips;
}

Clip ClipReader::ReadClip(const OutlineLine& line) {
    Clip clip{line.name};
    ReadObject("", line.below, clip);
    for (const ClipTrack& track : clip.tracks) {
        // Each track has a key, and its last one is the latest: ReadTrack sees to both.
        clip.length = std::max(clip.length, track.keys.back().time);
    }
    // Calls at the same time stay in the order of the file.
    std::ranges::stable_sort(clip.calls, {}, &ClipCall::time);
    if (!clip.calls.empty()) {
        clip.length = std::max(clip.length, clip.calls.back().time);
    }
    // Comes after the keys and calls, as a given length replaces theirs, even by a shorter one:
    // with "length 1" the clip ends before a key at 1.5.
    for (const OutlineClause& clause : line.clauses) {
        double seconds = 0;
        if (clause.Key() == "loop" && clause.words.size() == 1) {
            clip.loop = true;
        } else if (clause.Key() == "length" && clause.words.size() == 2 &&
                   ParseSeconds(clause.words[1], seconds)) {
            clip.length = TweenTask::StepsIn(seconds);
        } else {
            fields.Report(line, "a clip has \"length 0.5\" and \"loop\"");
        }
    }
    return clip;
}

void ClipReader::ReadObject(const std::string& object, const std::vector<OutlineLine>& lines,
                            Clip& clip) {
    for (const OutlineLine& line : lines) {
        if (line.name == "call") {
            ReadCalls(object, line, clip);
        } else if (!line.name.empty()) {
            ReadTrack(object, line, clip);
        } else if (line.clauses.size() == 1 && line.clauses[0].words.size() == 1) {
            const std::string& name = line.clauses[0].Key();
            // Below "paper", the line "title" gives the path "paper/title".
            ReadObject(object.empty() ? name : object + "/" + name, line.below, clip);
        } else {
            fields.Report(line, "\"scale: 1 at 0.3\" or the name of an object below");
        }
    }
}

void ClipReader::ReadTrack(const std::string& object, const OutlineLine& line, Clip& clip) {
    const Type* type = Property::TypeNamed(line.name);
    ClipTrack track{object, line.name};
    track.isText = type && type->kind == Type::Kind::Text;
    track.jumps = type && (type->kind == Type::Kind::Bool || type->kind == Type::Kind::Enum);
    if (!type || (!track.isText && !Property::HasNumbers(*type))) {
        return fields.Report(line, Format("no clip can change \"{0}\"", line.name));
    }
    for (const OutlineClause& clause : line.clauses) {
        FieldReader::Words words = clause.words;
        FieldReader::Words after;
        ClipTrack::Key key;
        key.time = TakeTime(words, after, line);
        if (!after.empty()) {
            fields.ReadValue(TypeOf<Ease>(), &key.ease, after, line);
        }
        if (track.isText && words.size() == 1) {
            key.text = words[0].text;
        } else {
            TweenValue value = ReadNumbers(*type, words, line);
            key.value = Property::FillIn(line.name, words.size(), value);
        }
        track.keys.push_back(std::move(key));
    }
    // ClipTrack finds keys by binary search, which needs them in order, so they are sorted in
    // spite of the report. Keys at one time keep the order of the file.
    if (!std::ranges::is_sorted(track.keys, {}, &ClipTrack::Key::time)) {
        fields.Report(line, "keys stand in order of time");
        std::ranges::stable_sort(track.keys, {}, &ClipTrack::Key::time);
    }
    // A track without keys would break ReadClip and ClipTrack, which both take one for granted.
    if (!track.keys.empty()) {
        clip.tracks.push_back(std::move(track));
    }
}

// ReadValue writes through an untyped pointer, so it needs a place that fits for a moment: a
// record made by the type itself, or the local number.
TweenValue ClipReader::ReadNumbers(const Type& type, FieldReader::Words words,
                                   const OutlineLine& line) {
    std::int64_t one = 0;  // large enough for any number
    void* record = type.kind == Type::Kind::Record ? type.make() : nullptr;
    void* value = record ? record : &one;
    fields.ReadValue(type, value, words, line);
    TweenValue numbers = Property::NumbersIn(type, value);
    if (record) {
        // Only now, since NumbersIn still reads the record.
        type.unmake(record);
    }
    return numbers;
}

void ClipReader::ReadCalls(const std::string& object, const OutlineLine& line, Clip& clip) {
    for (const OutlineClause& clause : line.clauses) {
        FieldReader::Words words = clause.words;
        FieldReader::Words after;
        double time = TakeTime(words, after, line);
        // An ease after the time is refused, as is a second value. A call without a time is
        // reported by TakeTime but kept, with 0 seconds.
        if (words.empty() || words.size() > 2 || !after.empty()) {
            fields.Report(line, "\"call: Opened at 0.3\", with one value at most after the method");
            continue;
        }
        Value argument = words.size() > 1 ? ReadAnyValue(words[1]) : Value();
        clip.calls.push_back({time, object, words[0].text, std::move(argument)});
    }
}

// Without a time that can be read, it reports that, leaves after empty and counts 0 seconds. A
// quoted "at" is a value, not the mark before a time.
double ClipReader::TakeTime(FieldReader::Words& words, FieldReader::Words& after,
                            const OutlineLine& line) {
    auto isAt = [](const OutlineWord& word) { return word.text == "at" && !word.quoted; };
    auto at = std::ranges::find_if(words, isAt);
    std::size_t place = at - words.begin();
    double seconds = 0;
    if (place + 1 < words.size() && ParseSeconds(words[place + 1], seconds)) {
        // Has to happen before words is cut, as both are parts of the same clause. In "1.1 at 0.3
        // OutBack" place is 1, so after begins at 3 and words keeps 1.1.
        after = words.subspan(place + 2);
    } else {
        fields.Report(line, "each key says its time: \"1.1 at 0.3\"");
    }
    words = words.first(place);
    return TweenTask::StepsIn(seconds);
}

}  // namespace engine
