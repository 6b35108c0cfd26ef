#include "tools/autoplayer/LevelStat.h"

namespace tools {

using engine::Json;

FIELDS(LevelStat, filepath)

void LevelStat::AddDataForLevel(int level, LevelProgress progress) {
    currData[level].push_back(std::move(progress));
}

const std::vector<LevelStat::LevelProgress>* LevelStat::GetDataForLevel(int level) const {
    auto found = currData.find(level);
    return found == currData.end() ? nullptr : &found->second;
}

template <class Record>
static Json WriteList(const std::vector<Record>& records) {
    Json list = Json::List();
    for (const Record& record : records) {
        list.Add(record.SerializeToJson());
    }
    return list;
}

template <class Record>
static std::vector<Record> ReadList(const Json& list) {
    std::vector<Record> records;
    for (const Json& item : list.GetItems()) {
        records.push_back(Record::DeserializeFromJson(item));
    }
    return records;
}

static int ReadInt(const Json& json, std::string_view name) {
    return static_cast<int>(json[name].Whole());
}

Json LevelStat::CollectProgress::SerializeToJson() const {
    return Json::Object({{"id", id}, {"need", need}, {"collected", collected}});
}

LevelStat::CollectProgress LevelStat::CollectProgress::DeserializeFromJson(const Json& json) {
    return {ReadInt(json, "id"), ReadInt(json, "need"), ReadInt(json, "collected")};
}

Json LevelStat::LevelProgress::SerializeToJson() const {
    return Json::Object(
        {{"moves", moves}, {"movesLimit", movesLimit}, {"collectData", WriteList(collectData)}});
}

LevelStat::LevelProgress LevelStat::LevelProgress::DeserializeFromJson(const Json& json) {
    return {ReadInt(json, "moves"), ReadInt(json, "movesLimit"),
            ReadList<CollectProgress>(json["collectData"])};
}

Json LevelStat::LevelData::SerializeToJson() const {
    return Json::Object({{"level", level}, {"progress", WriteList(progress)}});
}

LevelStat::LevelData LevelStat::LevelData::DeserializeFromJson(const Json& json) {
    return {ReadInt(json, "level"), ReadList<LevelProgress>(json["progress"])};
}

}  // namespace tools
