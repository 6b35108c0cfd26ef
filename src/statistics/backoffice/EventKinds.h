/*
 * Describes each back office event as a list of member names with default values. The helpers turn
 * slot numbers into pairs of members, and EventKind joins a kind's own groups with the members
 * shared by all kinds. Code that reports something starts from one of these kinds and overwrites
 * the defaults it knows better. EventKinds at the end gathers the kinds for whoever has to go
 * through them.
 */
#pragma once

#include <initializer_list>
#include <string>

#include "engine/base/Format.h"
#include "statistics/packs/RecordKind.h"

// All that the publisher's back office understands: the kinds of events, with their own members
// first and those that all of them have last. Names are agreed upon with others: a slip of the pen
// in one of them stays.

namespace statistics {

// --- slots: a place for something whose name is told with it

constexpr const char* ResourceName = "resource{0}_id";
// The number ends this name but stands inside the other: slot 3 has "resource3_id" and
// "resource_amount_3".
constexpr const char* ResourceAmount = "resource_amount_{0}";

// Returns only the pattern; the caller still has to format the slot into it. The style changes
// after 10: slot 10 becomes "attribute_name10", slot 11 "event_attribute11_name".
constexpr const char* AttributeName(int slot) {
    return slot <= 10 ? "attribute_name{0}" : "event_attribute{0}_name";
}
// The limit must be the same as in AttributeName, or the name and value of one slot would no
// longer match in style.
constexpr const char* AttributeValue(int slot) {
    return slot <= 10 ? "attribute_value{0}" : "event_attribute{0}_value";
}

// Slots are listed one by one because kinds leave gaps. For {5, 15} the result is resource5_id,
// resource_amount_5, resource15_id and resource_amount_15, in this order, with "" for each id and
// 0 for each amount.
inline RecordKind::Members Resources(std::initializer_list<int> slots) {
    RecordKind::Members members;
    for (int slot : slots) {
        members.emplace_back(engine::Format(ResourceName, slot), "");
        members.emplace_back(engine::Format(ResourceAmount, slot), 0);
    }
    return members;
}

// Works like Resources, but the pattern is chosen anew for each slot, so one list may run across
// the change of style after 10. The default value is 0, yet a text can be set too, as UserProfile
// does for the monthly position.
inline RecordKind::Members Attributes(std::initializer_list<int> slots) {
    RecordKind::Members members;
    for (int slot : slots) {
        members.emplace_back(engine::Format(AttributeName(slot), slot), "");
        members.emplace_back(engine::Format(AttributeValue(slot), slot), 0);
    }
    return members;
}

// --- the kinds

struct EventKind : RecordKind {
    // Own groups come first in the order given, then the eleven shared members. CONNECT thus
    // begins with mobile_connect_type_id and main_level, followed by event_name, which already
    // holds "CONNECT". The zeros and empty texts for session_id, event_order and the like are only
    // places: BackofficeAnalytics::Add, for one, fills those two.
    EventKind(const char* name, std::initializer_list<Members> own)
        : RecordKind{name, Join({Join(own),
                                 {{"event_name", name},
                                  {"cluster_id", "0702_02_10_0_0"},
                                  {"player_id", ""},
                                  {"event_ts", 0},
                                  {"event_order", 0},
                                  {"session_id", ""},
                                  {"network_id", 0},
                                  {"client_ts", 0},
                                  {"is_offline_action", false},
                                  {"log_source_id", ""},
                                  {"game_version", "1.3.0"}}})} {}
};

// The outer braces hold the groups, the next ones a single group, the innermost a name with its
// default. The default connect type is 0, and Connect sets it to 1.
inline const EventKind ConnectEventParams("CONNECT",
                                          {{{"mobile_connect_type_id", 0}, {"main_level", 0}}});

// Resource slot 15 follows directly on 5; the slots between are not part of this event.
inline const EventKind DepositTriggerEventParams("DEPOSIT_TRIGGER",
                                                 {{{"main_level", 0},
                                                   {"internal_transaction_id", ""},
                                                   {"trigger_type", ""},
                                                   {"trigger_type_id", ""},
                                                   {"trigger_id", ""},
                                                   {"action_id", 0},
                                                   {"player_location", ""},
                                                   {"item_id", ""},
                                                   {"item_name", ""}},
                                                  Resources({1, 2, 3, 4, 5, 15})});

// Disconnect in AccountEvents.cpp sets linked_player_id and the shared event_ts and client_ts; the
// level and the five resource pairs are left to other code or to their defaults.
inline const EventKind DisconnectEventParams("DISCONNECT",
                                             {{{"linked_player_id", ""}, {"main_level", 0}},
                                              Resources({1, 2, 3, 4, 5})});

// The members stand in two groups because the slots belong between them: resolution, then
// resources and attribute 1, then linked_player_id. Login uses attribute 1 for the bundle version,
// and is_test_player is a number, 0 or 1, not a truth value.
inline const EventKind LoginEventParams("LOGIN", {{{"timezone", ""},
                                                   {"device_id", ""},
                                                   {"device_description", ""},
                                                   {"os_version", ""},
                                                   {"resolution", ""}},
                                                  Resources({1, 2, 3, 4, 5}),
                                                  Attributes({1}),
                                                  {{"linked_player_id", ""},
                                                   {"main_level", 0},
                                                   {"secondary_level", 0},
                                                   {"device_advertising_id", ""},
                                                   {"is_test_player", 0}}});

// Attributes stand before resources here, the other way round than in LOGIN. All four attribute
// slots are at most 10, so they keep the short style of name. The payment members have their
// number written out, since they are no slots.
inline const EventKind ProductMovementEventParams(
    "PRODUCT_MOVEMENTS",
    {{{"main_level", 0},
      {"movement_source_id", ""},
      {"movement_source_type_id", 0},
      {"product_action_id", 0},
      {"product_count", 0},
      {"product_id", ""},
      {"product_name", ""},
      {"offer_id", ""},
      {"keyid", ""},
      {"quest_order_id", 0},
      {"secondary_level", 0}},
     Attributes({1, 2, 9, 10}),
     Resources({1, 2, 3, 4, 5, 6, 7, 8, 9, 10}),
     {{"payment_amount_1", 0}, {"payment_product_id_1", ""}, {"payment_product_name_1", ""}}});

// The attributes run past 10, so attribute_name10 is followed by event_attribute11_name. Resource
// slot 15 is left out, which makes 17 pairs, and the fruit members jump from 6 to 10.
inline const EventKind ProgressFinishEventParams(
    "PROGRESS_FINISH", {{{"category_id", ""},
                         {"category_type", ""},
                         {"finish_rate", ""},
                         {"is_time_depended", 0},
                         {"keyid", ""},
                         {"keyname", ""},
                         {"main_level", 0},
                         {"state", 0},
                         {"progress_type", ""},
                         {"quest_order_id", 0},
                         {"secondary_level", 0}},
                        Attributes({1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18}),
                        Resources({1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 16, 17, 18}),
                        {{"bonus_fill_factor", 0.0},
                         {"fruit1_probabilty", 0},
                         {"fruit2_probabilty", 0},
                         {"fruit3_probabilty", 0},
                         {"fruit4_probabilty", 0},
                         {"fruit5_probabilty", 0},
                         {"fruit6_probabilty", 0},
                         {"fruit10_probabilty", 0}}});

// Has fewer members than PROGRESS_FINISH: finish_rate and state are absent, as are attribute slots
// 6 and 11. Slot 12 is the only one here in the longer style, event_attribute12_name.
inline const EventKind ProgressStartEventParams("PROGRESS_START",
                                                {{{"category_id", ""},
                                                  {"category_type", ""},
                                                  {"is_time_depended", 0},
                                                  {"keyid", ""},
                                                  {"keyname", ""},
                                                  {"main_level", 0},
                                                  {"progress_type", ""},
                                                  {"quest_order_id", 0},
                                                  {"secondary_level", 0}},
                                                 Attributes({1, 2, 3, 4, 5, 7, 8, 9, 10, 12}),
                                                 Resources({1, 2, 3, 4, 5, 6, 7, 8, 9, 10})});

// What a purchase brought. It has the name of its result.
inline const EventKind PurchaseEventParams("TRANSACTION_RESULT", {{{"deposit_amount", 0.0},
                                                                   {"offer_id", ""},
                                                                   {"internal_transaction_id", ""},
                                                                   {"deposit_currency", "USD"}}});

// The date is a whole number of milliseconds, which Registration takes from the current time.
inline const EventKind RegistrationEventParams("REGISTRATION",
                                               {{{"registration_date", 0}, {"main_level", 0}}});

// Only attribute slots 8 and 10 exist here. The amounts of money default to 0.0 and the received
// and bonus amounts to 0, so the first are fractions and the others whole numbers.
inline const EventKind SendTransactionEventParams("SEND_TRANSACTION",
                                                  {{{"deposit_amount", 0.0},
                                                    {"deposit_currency", ""},
                                                    {"internal_transaction_id", ""},
                                                    {"offer_id", ""},
                                                    {"package_id", ""},
                                                    {"offer_segment_id", ""},
                                                    {"receive_amount_1", 0},
                                                    {"bonus_amount_1", 0}},
                                                   Attributes({8, 10}),
                                                   Resources({1, 2, 3, 4, 5}),
                                                   {{"transaction_source_id", 0},
                                                    {"original_offer_amount", 0.0},
                                                    {"payment_method_id", 0},
                                                    {"main_level", 0}}});

// The level stands in level_id with its type beside it; this kind has no main_level of its own.
inline const EventKind SetLevelEventParams("SET_LEVEL", {{{"level_id", 0}, {"level_type_id", 0}},
                                                         Resources({1, 2, 3, 4, 5})});

// Shares its event name with PurchaseEventParams, so the name alone does not tell the two apart.
// Their members differ, and deposit_currency is empty by default here but "USD" there.
inline const EventKind TransactionResultEventParams("TRANSACTION_RESULT",
                                                    {{{"external_transaction_id", ""},
                                                      {"internal_transaction_id", ""},
                                                      {"transaction_status_id", 0},
                                                      {"receive_amount_1", 0},
                                                      {"bonus_amount_1", 0},
                                                      {"main_level", 0},
                                                      {"deposit_amount", 0.0},
                                                      {"deposit_currency", ""},
                                                      {"offer_id", ""},
                                                      {"offer_segment_id", ""}},
                                                     Attributes({8, 9, 10}),
                                                     Resources({1, 2, 3, 4, 5})});

// The nine attributes are three sets of three, for scores, positions and table ids; UserProfile
// reaches them with steps of 3. Fewer slots here would leave some of its writes without a place in
// the kind.
inline const EventKind UserProfileEventParams(
    "USER_PROFILE", {{{"user_game_id", ""}, {"social_id", ""}, {"social_type_id", 1}},
                     Attributes({1, 2, 3, 4, 5, 6, 7, 8, 9})});

// Holds pointers to all thirteen kinds above. The list is kept by hand, so a new kind has to be
// added here as well, or code that walks the list will not meet it. As the kinds are inline
// variables, each pointer is the same in every source file that includes this header.
inline const EventKind* const EventKinds[] = {
    &ConnectEventParams,         &DepositTriggerEventParams,  &DisconnectEventParams,
    &LoginEventParams,           &ProductMovementEventParams, &ProgressFinishEventParams,
    &ProgressStartEventParams,   &PurchaseEventParams,        &RegistrationEventParams,
    &SendTransactionEventParams, &SetLevelEventParams,        &TransactionResultEventParams,
    &UserProfileEventParams};

}  // namespace statistics
