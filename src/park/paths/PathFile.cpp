#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/data/Assets.h"
#include "park/Ground.h"
#include "park/paths/WaypointPathfinder.h"

namespace park {

// A .paths file has a line for each point: its name, where it lies in the drawing, and the points
// that a path leads to from there. Paths lead both ways unless "one-way" stands behind them.
//
//     gate 330 -218, to road path
//     road 420 -520
//     slide 80 10, to path, one-way
//     roof 90 20, up 300, to slide          so far above the ground
//     seat-1 50 200, to oak-left, seat      close to others
//
// A name that begins with "-" is only for the file.
static bool ReadPoint(const engine::OutlineLine& line, WaypointData& point) {
    const std::vector<engine::OutlineWord>& words = line.clauses[0].words;
    std::optional<float> x, y;
    if (words.size() == 3) {
        x = engine::ParseNumber<float>(words[1].text);
        y = engine::ParseNumber<float>(words[2].text);
    }
    if (!x || !y) {
        return false;
    }
    point.nodeName = words[0].text;
    point._position = Ground::FromPoints({*x, *y});
    for (const engine::OutlineClause& clause : line.clauses) {
        if (clause.Key() == "up" && clause.words.size() == 2) {
            point._position.y =
                engine::ParseNumber<float>(clause.words[1].text).value_or(0) / Ground::Points;
        }
        point.isSeat = point.isSeat || clause.Key() == "seat";
    }
    return true;
}

static void Connect(WaypointPathfinder& paths, std::size_t from, const engine::Outline& outline) {
    const engine::OutlineLine& line = outline.lines[from];
    bool oneWay = line.clauses.back().Key() == "one-way";
    for (const engine::OutlineClause& clause : line.clauses) {
        for (std::size_t i = 1; clause.Key() == "to" && i < clause.words.size(); ++i) {
            auto other =
                std::ranges::find(paths.Map, clause.words[i].text, &WaypointData::nodeName);
            if (other == paths.Map.end()) {
                engine::ReportData(
                    outline.file, line.number,
                    engine::Format("there is no point \"{0}\"", clause.words[i].text));
                continue;
            }
            int there = static_cast<int>(other - paths.Map.begin());
            paths.Map[from].neighbors_id.push_back(there);
            if (!oneWay) {
                other->neighbors_id.push_back(static_cast<int>(from));
            }
        }
    }
}

static std::unique_ptr<engine::DataAsset> ReadPaths(const engine::Outline& outline) {
    auto paths = std::make_unique<WaypointPathfinder>();
    paths->Map.resize(outline.lines.size());
    for (std::size_t i = 0; i < outline.lines.size(); ++i) {
        if (outline.lines[i].Empty() || !ReadPoint(outline.lines[i], paths->Map[i])) {
            engine::ReportData(outline.file, outline.lines[i].number,
                               "a point's name and where it lies are needed: gate 330 -218");
            return nullptr;
        }
    }
    for (std::size_t i = 0; i < outline.lines.size(); ++i) {
        Connect(*paths, i, outline);
    }
    for (WaypointData& point : paths->Map) {
        if (point.nodeName.starts_with('-')) {
            point.nodeName.clear();
        }
    }
    return paths;
}

static const engine::Assets::KnownKind pathFiles(".paths", ReadPaths);

}  // namespace park
