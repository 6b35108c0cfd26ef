#include <sys/prctl.h>

#include <csignal>
#include <cstdio>
#include <exception>

#include "engine/base/Clock.h"
#include "engine/base/Registry.h"
#include "server/Command.h"
#include "server/Settings.h"
#include "server/TakeOver.h"
#include "server/crashes/CrashReports.h"
#include "server/publisher/EventReport.h"
#include "server/publisher/LevelReport.h"
#include "server/support/TeamDesk.h"
#include "server/tournaments/SeatTrial.h"

// The servers of this machine: enough of each for the game to be played and tested against. The
// first line that it prints is its address.
int main(int count, char** words) {
    try {
        prctl(PR_SET_PDEATHSIG, SIGKILL);  // it ends with whoever started it
        engine::RegistryBase::ReportDoubleClaims();
        server::Settings::Read(count, words);
        const server::Settings& settings = server::Settings::Get();
        if (settings.clock > 0) {
            engine::Clock::UseVirtual(settings.clock);
        }
        if (!settings.letters.empty()) {
            engine::Database book(settings.accounts);
            std::fputs(server::TeamDesk(book).Answer(settings.letters).c_str(), stdout);
            book.Commit();
            return 0;
        }
        if (settings.crashes) {
            engine::Database book(settings.accounts);
            std::fputs(server::CrashReports(book).Tell().c_str(), stdout);
            return 0;
        }
        if (settings.seats > 0) {
            engine::Database book(settings.accounts);
            std::fputs(server::SeatTrial::Tell(book, settings.seats).c_str(), stdout);
            return 0;
        }
        if (settings.report) {
            engine::Database book(settings.accounts);
            std::puts(server::LevelReport::Tell(book).c_str());
            std::fputs(server::EventReport::Tell(book).c_str(), stdout);
            return 0;
        }
        server::TakeOverOldFiles(settings.accounts);
        server::Web web(settings.port);
        std::puts(web.Address().c_str());
        std::fflush(stdout);
        web.Serve(&server::Command::Answer);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 2;
    }
}
