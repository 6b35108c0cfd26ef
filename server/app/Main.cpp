#include <sys/prctl.h>

#include <csignal>
#include <cstdio>
#include <exception>

#include "engine/base/Registry.h"
#include "server/Command.h"
#include "server/Settings.h"
#include "server/TakeOver.h"

// The servers of this machine: enough of each for the game to be played and tested against. The
// first line that it prints is its address.
int main(int count, char** words) {
    try {
        prctl(PR_SET_PDEATHSIG, SIGKILL);  // it ends with whoever started it
        engine::RegistryBase::ReportDoubleClaims();
        server::Settings::Read(count, words);
        server::TakeOverOldFiles(server::Settings::Get().accounts);
        server::Web web(server::Settings::Get().port);
        std::puts(web.Address().c_str());
        std::fflush(stdout);
        web.Serve(&server::Command::Answer);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 2;
    }
}
