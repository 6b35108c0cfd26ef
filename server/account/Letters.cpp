#include "server/account/Letters.h"

#include <algorithm>
#include <map>

#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "server/Settings.h"

namespace server {

namespace {

struct Letter {
    std::string subject;
    std::string text;
};

// By the language that a locale begins with.
const Letter& LetterFor(const std::string& locale) {
    static const std::map<std::string, Letter> letters{
        {"en",
         {"Your key to the park",
          "Hello,\n\nyour code is {0}. Whoever has it can open your park, so keep it to yourself.\n"
          "It works for 15 minutes.\n\nEmil, at the gate"}},
        {"de",
         {"Dein Schlüssel zum Park",
          "Hallo,\n\ndein Code ist {0}. Wer ihn hat, kann deinen Park öffnen: Behalte ihn für "
          "dich.\n"
          "Er gilt 15 Minuten.\n\nEmil, am Tor"}},
        {"ru",
         {"Твой ключ от парка",
          "Здравствуй!\n\nТвой код: {0}. Кто его знает, тот откроет твой парк, так что никому его "
          "не "
          "показывай.\nОн действует 15 минут.\n\nЭмиль, у ворот"}},
        {"zh",
         {"你的公园钥匙",
          "你好！\n\n你的验证码是 {0}。知道它的人就能打开你的公园，请不要告诉别人。\n15 "
          "分钟内有效。"
          "\n\n大门口的埃米尔"}}};
    const auto letter = letters.find(locale.substr(0, 2));
    return letter == letters.end() ? letters.at("en") : letter->second;
}

}  // namespace

void Letters::SendCode(const std::string& email, int code, const std::string& locale) {
    const Letter& letter = LetterFor(locale);
    const std::filesystem::path folder = Settings::Get().accounts.parent_path() / "mail";
    // The newest is the last by name, too, also when somebody has thrown old ones away.
    const std::vector<std::filesystem::path> letters = engine::Files::List(folder, ".txt");
    const int last =
        letters.empty() ? 0 : engine::ParseNumber<int>(letters.back().stem().native()).value_or(0);
    const int number = std::max(last, static_cast<int>(letters.size())) + 1;
    const std::filesystem::path file = folder / engine::Format("{0:D5}.txt", number);
    const std::string text = engine::Format("To: {0}\nSubject: {1}\n\n{2}\n", email, letter.subject,
                                            engine::Format(letter.text, code));
    if (!engine::Files::Write(file, text, engine::FileAccess::OwnerOnly)) {
        throw std::runtime_error(file.native() + " can't be written");
    }
    engine::Log::Info("A letter has come: {0}", std::filesystem::absolute(file).native());
}

}  // namespace server
