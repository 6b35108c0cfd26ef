/*
 * Gathers the fixed words for talking to the game server: pieces of paths, names of commands,
 * kinds of authorisation and a few limits. They are compile-time constants; only the base address
 * and the signing key are looked up in the settings while the game runs.
 */
#pragma once

#include <string>

namespace settings {

// How the game server is addressed.
struct ConstantsNetwork {
    static std::string GetBaseURL();  // of the current environment

    // Both types are fixed text, whatever device the game runs on, so a build for another platform
    // has to change them here.
    static const char* GetBundleType() { return "android"; }
    static const char* GetPlatformType() { return "android"; }

    // Signs every request.
    static const std::string& GetServerKeyBytes();

    // Commands
    static constexpr const char* NEW_API_REQUEST = "v2/";
    // Ends at the equals sign, so a command has to follow: with gifts.list it reads
    // api/?op=gifts.list.
    static constexpr const char* ADD_API_REQUEST = "api/?op=";
    static constexpr const char* BUNDLES = "bundles";
    // Ends in a slash, unlike BUNDLES, so a name can follow directly.
    static constexpr const char* BUNDLES_LOAD = "bundles_v3/";
    static constexpr const char* BUNDLES_PATH = "v2-bundles/";
    // The texts of the commands are agreed with the server: one can change only together with it,
    // while the constant's own name is free.
    static constexpr const char* GET_SAVES = "state.load";
    static constexpr const char* UPLOAD_SAVES = "state.save";
    static constexpr const char* CHECK = "state.check_v2";
    static constexpr const char* EVENTS = "events.list.authorize";
    // The same text as EVENTS; whoever changes one has to look at the other.
    static constexpr const char* GET_EVENTS = "events.list.authorize";
    static constexpr const char* SPECIAL_OFFERS = "offers.list";
    static constexpr const char* VERSIONS = "versions";
    static constexpr const char* FB_NOTIFICATIONS = "notifications.enqueue";
    static constexpr const char* LINK_LOGIN_OLD = "link.login";
    static constexpr const char* LINK_LOGIN = "link.login_v2";
    static constexpr const char* LINK_SERVICE = "link.service";
    static constexpr const char* TRACK_EVENT = "track";
    static constexpr const char* TRACK_DEPOSIT = "track.deposit";
    static constexpr const char* PURCHASE_VERIFICATION = "purchase.verification";
    static constexpr const char* TRACK_OFFLINE = "track.offline";
    static constexpr const char* TRACK_OSTREL_OFFLINE = "track.backoffice";
    static constexpr const char* GIFTS_INCOMING = "gifts.list";
    static constexpr const char* GIFTS_SEND = "gifts.send";
    static constexpr const char* GIFTS_ACCEPT = "gifts.accept";
    static constexpr const char* TOURNAMENTS_GET_TOURNAMENTS = "tournament.list";
    static constexpr const char* TOURNAMENT_LEADER_BOARD = "tournament.lb";
    static constexpr const char* TOURNAMENT_SCORE = "tournament.score";
    static constexpr const char* TOURNAMENT_SCORE_BY_ID = "tournament.score_by_id";
    static constexpr const char* TOURNAMENT_FINISH = "tournament.finish";
    static constexpr const char* TOURNAMENT_CUP_LB = "tournament.cuplb";
    static constexpr const char* TOURNAMENT_CUP_LB_BY_KEY = "tournament.cuplb-by-key";

    // Kinds of authorisation
    static constexpr const char* FACEBOOK_AUTH = "Facebook";
    // The scheme name that HTTP uses for access tokens.
    static constexpr const char* BEARER_AUTH = "Bearer";
    static constexpr const char* SESSION_AUTH = "Session";

    static constexpr int BACKOFFICE_VERSION = 3;
    static constexpr int AUTO_CHECKER_DEFAULT_INTERVAL = 20;  // seconds between signs of life
    static constexpr int MAX_SERVER_TIME_SPAN = 1800;         // seconds
};

}  // namespace settings
