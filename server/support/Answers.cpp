#include "server/support/Answers.h"

#include <algorithm>
#include <optional>
#include <set>

#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "engine/base/Regex.h"
#include "engine/base/Text.h"
#include "server/Settings.h"

namespace server {

namespace fs = std::filesystem;
using engine::Format;
using engine::Json;
using engine::Regex;
using engine::Trim;
using sdk::ArticleType;
using sdk::ListType;

constexpr std::string_view Languages[] = {"EN", "DE", "RU", "ZH_CN"};

// --- reading

namespace {

class AnswersReader {
public:
    explicit AnswersReader(std::vector<Answers::Topic>& topics) : topics(topics) {}

    void Read(const std::string& line) {
        if (line.starts_with("# ")) {
            isTopic = false;
        } else if (line.starts_with("## ")) {
            isTopic = true;
            const auto [id, title] = ReadHeading(line.substr(3));
            topics.push_back({id, title, {}});
        } else if (!isTopic) {
            return;  // for the team
        } else if (line.starts_with("### ")) {
            const auto [id, title] = ReadHeading(line.substr(4));
            topics.back().questions.push_back({.id = id, .title = title});
        } else if (!topics.back().questions.empty()) {
            ReadAnswer(topics.back().questions.back(), line);
        }
    }

private:
    // "lives-back | When do my lives come back?"
    static std::pair<std::string, std::string> ReadHeading(const std::string& text) {
        const std::size_t line = text.find('|');
        return {Trim(text.substr(0, line)), line == text.npos ? "" : Trim(text.substr(line + 1))};
    }

    void ReadAnswer(Answers::Question& question, const std::string& line) {
        static const Regex picture(R"(^!\[[^\]]*\]\(([^)]+)\)$)");
        static const Regex numbered(R"(^[0-9]+\. +(.+)$)");
        static const Regex dashed("^- +(.+)$");
        constexpr std::string_view Search = "search:";
        if (line.empty()) {
            isNewPiece = true;
        } else if (line.starts_with(Search)) {
            question.search = Trim(line.substr(Search.size()));
        } else if (const auto name = picture.Search(line)) {
            Add(question, {ArticleType::Image, ListType::Dash, {name->groups[1]}});
        } else if (const auto item = numbered.Search(line)) {
            Add(question, {ArticleType::List, ListType::Number, {Link(question, item->groups[1])}});
        } else if (const auto item = dashed.Search(line)) {
            Add(question, {ArticleType::List, ListType::Dash, {Link(question, item->groups[1])}});
        } else {
            Add(question, {ArticleType::Text, ListType::Dash, {Link(question, line)}});
        }
    }

    // Lines of one kind belong together until an empty one.
    void Add(Answers::Question& question, Answers::Piece piece) {
        auto& article = question.article;
        const bool continues = !isNewPiece && !article.empty() &&
                               article.back().type == piece.type &&
                               article.back().listType == piece.listType;
        if (continues) {
            article.back().texts.push_back(piece.texts[0]);
        } else {
            article.push_back(std::move(piece));
        }
        isNewPiece = false;
    }

    // "[words](id)", as the game wants its links.
    static std::string Link(Answers::Question& question, const std::string& text) {
        static const Regex link(R"(\[([^\]]+)\]\(([^)\s"]+)\))");
        for (auto found = link.Search(text); found;
             found = link.Search(text, found->start + found->length)) {
            question.links.push_back(found->groups[2]);
        }
        return link.Replace(text, R"(<a href="$2">$1</a>)");
    }

    std::vector<Answers::Topic>& topics;
    bool isTopic = false;
    bool isNewPiece = true;
};

}  // namespace

Answers::Answers(const fs::path& file) {
    AnswersReader reader(topics);
    for (const std::string& line : engine::Split(engine::Files::Read(file).value_or(""), '\n')) {
        reader.Read(Trim(line));
    }
}

fs::path Answers::FileFor(const std::string& language) {
    const fs::path folder = Settings::Get().content / "tools/support";
    const bool isKnown = std::ranges::count(Languages, engine::Upper(language)) > 0;
    return folder / ((isKnown ? engine::Upper(language) : "EN") + ".md");
}

// --- telling the game

static Json DescribePiece(const Answers::Piece& piece, const std::string& pictures) {
    Json list = Json::List();
    Json images = Json::List();
    for (const std::string& text : piece.texts) {
        if (piece.type == ArticleType::Image) {
            images.Add(pictures + text);
        } else if (piece.type == ArticleType::List) {
            list.Add(text);
        }
    }
    const bool isText = piece.type == ArticleType::Text;
    return Json::Object({{"type", piece.type},
                         {"text", isText ? engine::Join(piece.texts, "\n") : ""},
                         {"list", list},
                         {"images", images},
                         {"listType", piece.listType}});
}

Json Answers::Describe(const std::string& pictures) const {
    Json all = Json::List();
    for (const Topic& topic : topics) {
        Json questions = Json::List();
        for (const Question& question : topic.questions) {
            Json article = Json::List();
            for (const Piece& piece : question.article) {
                article.Add(DescribePiece(piece, pictures));
            }
            questions.Add(Json::Object({{"id", question.id},
                                        {"title", question.title},
                                        {"text", ""},
                                        {"keywords", question.search},
                                        {"article", article}}));
        }
        all.Add(Json::Object({{"title", topic.title}, {"questions", questions}}));
    }
    return all;
}

// --- finding faults

std::vector<std::string> Answers::Places() const {
    std::vector<std::string> places;
    for (const Topic& topic : topics) {
        for (const Question& question : topic.questions) {
            places.push_back(topic.id + "/" + question.id);
        }
    }
    return places;
}

bool Answers::Has(const std::string& question) const {
    return std::ranges::any_of(
        Places(), [&](const std::string& place) { return place.ends_with("/" + question); });
}

static bool IsPage(const std::string& link) {
    return link.starts_with("https://") || link.starts_with("http://");
}

static std::vector<std::string> FaultsOf(const Answers::Question& question,
                                         const fs::path& pictures) {
    std::vector<std::string> faults;
    if (question.id.empty() || question.title.empty()) {
        faults.emplace_back("lacks its id or its title");
    }
    if (question.article.empty()) {
        faults.emplace_back("has no answer");
    }
    if (question.search.empty()) {
        faults.emplace_back("has no words that find it");
    }
    for (const Answers::Piece& piece : question.article) {
        for (const std::string& text : piece.texts) {
            if (piece.type == ArticleType::Image && !fs::exists(pictures / text)) {
                faults.push_back(Format("shows {0}, which isn't there", text));
            } else if (text.find("](") != text.npos) {
                faults.push_back(Format("has a broken link: {0}", text));
            }
        }
    }
    return faults;
}

std::vector<std::string> Answers::Faults(const fs::path& folder) {
    std::vector<std::string> faults;
    const std::vector<std::string> english = Answers(folder / "EN.md").Places();
    for (const std::string_view language : Languages) {
        const std::string file = Format("{0}.md", language);
        const Answers answers(folder / file);
        const std::vector<std::string> places = answers.Places();
        for (const std::string& place : english) {
            if (std::ranges::count(places, place) != 1) {
                faults.push_back(Format("{0} needs {1} once", file, place));
            }
        }
        for (const std::string& place : places) {
            if (std::ranges::count(english, place) == 0) {
                faults.push_back(Format("{0} has {1}, which English lacks", file, place));
            }
        }
        std::set<std::string> ids;
        for (const Topic& topic : answers.topics) {
            for (const Question& question : topic.questions) {
                std::vector<std::string> found = FaultsOf(question, folder / "pictures");
                if (!ids.insert(question.id).second) {
                    found.emplace_back("has an id that another question has");
                }
                for (const std::string& link : question.links) {
                    if (!IsPage(link) && !answers.Has(link)) {
                        found.push_back(Format("leads to {0}, which isn't there", link));
                    }
                }
                for (const std::string& fault : found) {
                    faults.push_back(Format("{0}: {1} {2}", file, question.id, fault));
                }
            }
        }
    }
    return faults;
}

}  // namespace server
