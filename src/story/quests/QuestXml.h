#pragma once

#include <functional>
#include <string>
#include <vector>

#include "core/types/SoftCurrencyType.h"
#include "engine/data/Xml.h"

namespace story {

// The attributes of one element of quests.xml. What can't be read is reported with its line and
// leaves the fallback.
class QuestXml {
public:
    static constexpr const char* File = "settings:quests.xml";

    explicit QuestXml(const engine::Xml& xml) : xml(xml) {}

    std::string Required(const std::string& name) const;
    int Whole(const std::string& name, int fallback) const;
    bool Flag(const std::string& name, bool fallback) const;
    core::SoftCurrencyType Currency(const std::string& name, core::SoftCurrencyType fallback) const;

    static std::vector<std::string> Split(const std::string& ids);  // at each comma

    // In the order of the file, at any depth.
    using Visit = std::function<void(const engine::Xml& element)>;
    static void EachBelow(const engine::Xml& xml, const Visit& visit);
    static void Each(const std::string& name, const engine::Xml& xml, const Visit& visit);

private:
    void Report(const std::string& problem) const;

    const engine::Xml& xml;
};

}  // namespace story
