#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "assets/bundles/BundleParams.h"
#include "engine/data/Fields.h"

namespace assets {

// Something may have been published with which the game can't go on. So a version that comes is
// read through before anybody uses it, and is on trial until a game with it was left in good order:
// the disk says so before anything of it is read. Where a game has ended otherwise, the next one
// goes on with what was there before. That may have had another reason, so the same versions get a
// second chance after it. When they fail again they are put aside, for as long as the list names
// all of them.
class BundleTrials {
public:
    using Folder = std::filesystem::path;
    using Version = std::string;  // "settings/0af3"
    using Versions = std::vector<Version>;

    static BundleTrials& Instance();

    // A game begins. What is on trial in that folder has failed; without one nothing is kept.
    // `openKept` gives the files of a bundle that was fetched earlier.
    using OpenKept = std::function<std::optional<Folder>(const BundleParams& bundle)>;
    void Begin(const Folder& dataFolder, OpenKept openKept);

    // The listed one can't be read, or has ended a game: another one goes on.
    bool IsPutAside(const std::string& name) const;
    void PutAside(const BundleParams& bundle, const std::string& why);

    // In place of what the game has; that goes on until then.
    void Open(const BundleParams& bundle, const Folder& folder);
    // Once all loads have ended, for they may name each other. `hasLast`: the last one has come.
    void LookThroughNewOnes(bool hasLast);
    // To the last one that went well, else to the one that ships. False when there is none.
    bool GoBack(const std::string& name);

    // The player leaves the game, or is back. While it still loads that says nothing about the new
    // ones, unless he has waited for long.
    void PauseStart(bool paused);
    // The player is in the park: the first time this tells how the start went with the new ones.
    void SeePark();
    // ... and leaves the game in good order.
    void Pass();
    bool HasPassed(const Version& version) const;

    // What the disk knows.
    struct Failure {
        REFLECTED()
        Versions versions;
        int times = 0;
    };
    struct State {
        REFLECTED()
        Versions now;
        Versions passed;  // the last one of each bundle
        std::vector<Failure> failures;
    };

private:
    bool HasOlder(const std::string& name) const;
    std::string FaultOf(const std::string& name) const;
    void Fail(const Versions& versions, int times);
    void Judge();
    void Write();

    Folder file;
    OpenKept openKept;
    State state;
    Versions resting;                       // in this game
    std::map<std::string, Folder> shipped;  // of the bundles that have been replaced
    std::vector<std::string> unread;
    double readAt = 0;         // when the last of them was read through
    bool hasGoneBack = false;  // some bundles are older than those of the list
    bool wasSeen = false;      // the park
    bool isTrusted = false;    // what is on trial, as far as this game goes
};

}  // namespace assets
