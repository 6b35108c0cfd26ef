#pragma once

#include <memory>

#include "engine/data/Outline.h"
#include "engine/data/ReadFields.h"
#include "engine/motion/Clip.h"

namespace engine {

// Reads a file of clips.
class ClipReader {
public:
    explicit ClipReader(const Outline& outline) : outline(outline), fields(outline.file, nullptr) {}

    std::unique_ptr<Clips> Read();

private:
    Clip ReadClip(const OutlineLine& line);
    void ReadObject(const std::string& object, const std::vector<OutlineLine>& lines, Clip& clip);
    void ReadTrack(const std::string& object, const OutlineLine& line, Clip& clip);
    void ReadCalls(const std::string& object, const OutlineLine& line, Clip& clip);
    TweenValue ReadNumbers(const Type& type, FieldReader::Words words, const OutlineLine& line);
    // Cuts "at 0.3" off the words, in steps; what follows it goes to `after`.
    double TakeTime(FieldReader::Words& words, FieldReader::Words& after, const OutlineLine& line);

    const Outline& outline;
    FieldReader fields;
};

}  // namespace engine
