#include "story/quests/QuestXml.h"

#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/data/Fields.h"
#include "engine/data/Outline.h"

namespace story {

void QuestXml::Report(const std::string& problem) const {
    engine::ReportData(File, xml.line, problem);
}

std::string QuestXml::Required(const std::string& name) const {
    const std::string* value = xml.FindAttribute(name);
    if (!value) {
        Report(engine::Format("\"{0}\" needs \"{1}\"", xml.name, name));
    }
    return value ? *value : "";
}

int QuestXml::Whole(const std::string& name, int fallback) const {
    std::string text = engine::Trim(xml.Attribute(name));
    if (text.empty()) {
        return fallback;
    }
    std::optional<int> number = engine::ParseNumber<int>(text);
    if (!number) {
        Report(engine::Format("{0} needs a number, not \"{1}\"", name, text));
    }
    return number.value_or(fallback);
}

bool QuestXml::Flag(const std::string& name, bool fallback) const {
    std::string text = engine::Lower(engine::Trim(xml.Attribute(name)));
    if (!text.empty() && text != "true" && text != "false") {
        Report(engine::Format("{0} needs true or false, not \"{1}\"", name, text));
        return fallback;
    }
    return text.empty() ? fallback : text == "true";
}

core::SoftCurrencyType QuestXml::Currency(const std::string& name,
                                          core::SoftCurrencyType fallback) const {
    std::string text = xml.Attribute(name);
    if (text.empty()) {
        return fallback;
    }
    std::optional<std::int64_t> value = engine::TypeOf<core::SoftCurrencyType>().ValueNamed(text);
    if (!value) {
        value = engine::ParseNumber<std::int64_t>(text);
    }
    if (!value) {
        Report(engine::Format("there is no currency \"{0}\"", text));
    }
    return value ? static_cast<core::SoftCurrencyType>(*value) : fallback;
}

std::vector<std::string> QuestXml::Split(const std::string& ids) {
    std::vector<std::string> all;
    std::size_t start = 0;
    for (std::size_t comma; (comma = ids.find(',', start)) != std::string::npos;
         start = comma + 1) {
        all.push_back(ids.substr(start, comma - start));
    }
    all.push_back(ids.substr(start));
    return all;
}

void QuestXml::EachBelow(const engine::Xml& xml, const Visit& visit) {
    for (const engine::Xml& child : xml.children) {
        visit(child);
        EachBelow(child, visit);
    }
}

void QuestXml::Each(const std::string& name, const engine::Xml& xml, const Visit& visit) {
    EachBelow(xml, [&](const engine::Xml& element) {
        if (element.name == name) {
            visit(element);
        }
    });
}

}  // namespace story
