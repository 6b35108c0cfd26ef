#include "tools/LocalServer.h"

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <stdexcept>

#include "core/util/Settings.h"
#include "engine/base/Text.h"
#include "engine/net/Http.h"
#include "engine/script/Script.h"
#include "sdk/core/KorvaneSettings.h"
#include "sdk/modules/ServerConfig.h"
#include "settings/AnalyticsSettings.h"
#include "settings/DeploymentSettings.h"
#include "settings/GeneralSettings.h"
#include "statistics/tracker/OstrelTrackerSettings.h"
#include "tools/store/LocalStore.h"

namespace tools {

using engine::Json;

static LocalServer* gameServerOfScripts = nullptr;

static std::string ReadFirstLine(int pipe) {
    std::string line;
    for (char letter; read(pipe, &letter, 1) == 1 && letter != '\n';) {
        line += letter;
    }
    return line;
}

// The program beside this one. What it prints goes to `output`; 0 when it can't be started.
static pid_t StartServer(std::vector<std::string> words, int output) {
    const std::string program =
        std::filesystem::read_symlink("/proc/self/exe").parent_path() / "server";
    words.insert(words.begin(), program);
    std::vector<char*> arguments;
    for (std::string& word : words) {
        arguments.push_back(word.data());
    }
    arguments.push_back(nullptr);
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_adddup2(&actions, output, STDOUT_FILENO);
    pid_t started = 0;
    const int fault =
        posix_spawn(&started, program.c_str(), &actions, nullptr, arguments.data(), environ);
    posix_spawn_file_actions_destroy(&actions);
    return fault == 0 ? started : 0;
}

LocalServer::LocalServer(const std::filesystem::path& accounts,
                         const std::vector<std::string>& options)
    : mail(accounts.parent_path() / "mail"), book(accounts) {
    std::vector<std::string> words{"--port", "0", "--accounts", accounts};
    words.insert(words.end(), options.begin(), options.end());
    int ends[2];
    if (pipe2(ends, O_CLOEXEC) != 0) {
        throw std::runtime_error("there is no pipe for the game server");
    }
    process = StartServer(std::move(words), ends[1]);
    close(ends[1]);
    said = ends[0];
}

std::string LocalServer::Tell(const std::vector<std::string>& options) {
    int ends[2];
    if (pipe2(ends, O_CLOEXEC) != 0) {
        throw std::runtime_error("there is no pipe for the game server");
    }
    const pid_t program = StartServer(options, ends[1]);
    close(ends[1]);
    std::string told;
    for (char letter; read(ends[0], &letter, 1) == 1;) {
        told += letter;
    }
    close(ends[0]);
    int outcome = -1;
    if (program == 0 || waitpid(program, &outcome, 0) != program || outcome != 0) {
        throw std::runtime_error("the game server's program can't tell that");
    }
    return told;
}

void LocalServer::GoToTheDesk(const std::vector<std::string>& wishes) const {
    std::vector<std::string> words{"--accounts", book, "letters"};
    words.insert(words.end(), wishes.begin(), wishes.end());
    const pid_t desk = StartServer(std::move(words), STDOUT_FILENO);
    int outcome = -1;
    if (desk == 0 || waitpid(desk, &outcome, 0) != desk || outcome != 0) {
        throw std::runtime_error("the support desk can't do that");
    }
}

const std::string& LocalServer::Address() const {
    if (address.empty()) {
        address = ReadFirstLine(said);
        close(std::exchange(said, -1));
    }
    if (address.empty()) {
        throw std::runtime_error("the game server doesn't start");
    }
    return address;
}

void LocalServer::Kill() {
    close(said);
    if (gameServerOfScripts == this) {
        gameServerOfScripts = nullptr;
    }
    if (process != 0) {
        kill(process, SIGKILL);
        waitpid(process, nullptr, 0);
    }
}

void LocalServer::BeTheGameServer() {
    Address();
    gameServerOfScripts = this;
    LocalStore::File = book;
    Mail = mail;
    auto& settings = core::Settings::Get<settings::GeneralSettings>();
    settings.serverBaseUrls = {Address(), Address(), Address()};
    settings.mirrorServerBaseUrls = settings.serverBaseUrls;
    settings.remoteConfigUrl = Address() + "backoffice/remote-config";
    core::Settings::Get<settings::DeploymentSettings>().socialPageLink = Address() + "social/page";
    core::Settings::Get<settings::DeploymentSettings>().crashReportsLink =
        Address() + "api/crashes";
    core::Settings::Get<settings::DeploymentSettings>().adsServerLink =
        Address().substr(0, Address().size() - 1);  // without the slash
    core::Settings::Get<sdk::ServerConfig>().hosts.assign(3, Address() + "v2/");
    auto& maker = sdk::KorvaneSettings::Instance();
    maker.contentServerUrl = Address();
    maker.accountServerUrl = maker.accountTestServerUrl = Address();
    maker.analyticsServerUrl = Address() + "v1/analytics/";
    maker.supportServerUrl = Address();
    auto& office = core::Settings::Get<settings::AnalyticsSettings>().ostrelSettings;
    office.urlTest = office.urlProd = Address() + "backoffice/events";
    auto& tracker = core::Settings::Get<statistics::OstrelTrackerSettings>();
    tracker.host = tracker.testHost = tracker.logHost =
        Address().substr(0, Address().size() - 1);  // without the slash
}

void LocalServer::Order(const std::string& order) const {
    Ask("POST", order);
}

Json LocalServer::TakeRequests() const {
    return Ask("GET", "")["data"];
}

Json LocalServer::Ask(const std::string& method, const std::string& body) const {
    engine::HttpCall call = engine::Http::Send({method, Address() + "test", {}, body});
    while (call.IsPlaying()) {
        usleep(200);
    }
    std::string error = call.Failure();
    std::optional<Json> answer = Json::Parse(call.Body(), error);
    if (!answer) {
        throw std::runtime_error("the game server takes no orders: " + error);
    }
    return *answer;
}

static const engine::ScriptCommand orderAnswer(
    "server COMMAND WHAT VALUE ...",
    "its next answer to state.save, say, or any: status 503, code 100, cut true, lost true, wait "
    "12, times 3, or what it says: data.ts 5. server clock later 3600: its clock stands there",
    [](engine::Script&, engine::Script::Words words) {
        if (!gameServerOfScripts || words.size() % 2 != 1) {
            throw engine::ScriptError("needs a game server, a command and pairs of words");
        }
        Json order = Json::Object();
        if (words[0].text != "any") {
            order.Set("command", words[0].text);
        }
        Json data = Json::Object();
        for (std::size_t i = 1; i < words.size(); i += 2) {
            constexpr std::string_view InData = "data.";
            const std::string& name = words[i].text;
            const bool isInData = name.starts_with(InData);
            (isInData ? data : order)
                .Set(isInData ? name.substr(InData.size()) : name, words[i + 1].text);
        }
        if (!data.GetMembers().empty()) {
            order.Set("data", data);
        }
        gameServerOfScripts->Order(order.Write());
    });

static const engine::ScriptCommand goToTheDesk(
    "letters WORDS",
    "what players have written to the team: nothing, or a number and then reply TEXT or close",
    [](engine::Script&, engine::Script::Words words) {
        if (!gameServerOfScripts) {
            throw engine::ScriptError("needs a game server");
        }
        std::vector<std::string> wishes;
        for (const auto& word : words) {
            wishes.push_back(word.text);
        }
        gameServerOfScripts->GoToTheDesk(wishes);
    });

}  // namespace tools
