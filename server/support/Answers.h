#pragma once

#include <filesystem>
#include <string>
#include <vector>

#include "engine/base/Json.h"
#include "sdk/support/Faq.h"

namespace server {

// The questions and answers of the support desk in one language, as people write them. The file
// tells how: content/tools/support/EN.md
class Answers {
public:
    struct Piece {
        sdk::ArticleType type = sdk::ArticleType::Text;
        sdk::ListType listType = sdk::ListType::Dash;
        std::vector<std::string> texts;  // its lines, its items, or its pictures
    };
    struct Question {
        std::string id;
        std::string title;
        std::string search;
        std::vector<Piece> article;
        std::vector<std::string> links;  // where they lead
    };
    struct Topic {
        std::string id;
        std::string title;
        std::vector<Question> questions;
    };
    std::vector<Topic> topics;

    explicit Answers(const std::filesystem::path& file);

    // "zh_cn" has ZH_CN.md. A language without a file reads English.
    static std::filesystem::path FileFor(const std::string& language);

    // As the game takes them; `pictures` is the address of their folder.
    engine::Json Describe(const std::string& pictures) const;

    // What is wrong with the languages in a folder, a sentence each.
    static std::vector<std::string> Faults(const std::filesystem::path& folder);

private:
    std::vector<std::string> Places() const;  // "lives/lives-back"
    bool Has(const std::string& question) const;
};

}  // namespace server
