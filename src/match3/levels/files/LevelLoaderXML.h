#pragma once

#include <istream>
#include <iterator>
#include <optional>
#include <stdexcept>
#include <string>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/data/RecordXml.h"

namespace match3 {

// Reads and writes levels and their lists as XML documents, from a file or from a stream:
//
//     std::optional<LevelsBalance> list = LevelLoaderXML("Match3Levels.xml").Load<LevelsBalance>();
class LevelLoaderXML {
public:
    explicit LevelLoaderXML(std::string filename) : _filename(std::move(filename)) {
        if (_filename.empty()) {
            throw std::invalid_argument("filename");
        }
    }
    explicit LevelLoaderXML(std::istream& stream) : _inputStream(&stream) {}

    // None, and said in the log, when there is no such document.
    template <class Record>
    std::optional<Record> Load() const {
        std::optional<std::string> text = ReadText();
        return text ? Parse<Record>(*text, _filename) : std::nullopt;
    }

    template <class Record>
    static std::optional<Record> Parse(const std::string& text, const std::string& name) {
        Record record;
        std::string error;
        if (!engine::ReadXmlDocument(record, text, error)) {
            engine::Log::Error("{0}: {1}", name, error);
            return std::nullopt;
        }
        return record;
    }

    // In UTF-8. False when it can't be written.
    template <class Record>
    static bool Save(Record& record, const std::string& fileName) {
        return engine::Files::Write(fileName, engine::WriteXmlDocument(record));
    }

private:
    std::optional<std::string> ReadText() const {
        if (_inputStream) {
            return std::string(std::istreambuf_iterator<char>(*_inputStream), {});
        }
        std::optional<std::string> text = engine::Files::Read(_filename);
        if (!text) {
            engine::Log::Error("{0} can't be read", _filename);
        }
        return text;
    }

    std::string _filename;
    std::istream* _inputStream = nullptr;
};

}  // namespace match3
