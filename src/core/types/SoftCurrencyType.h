#pragma once

namespace core {

// What players collect and spend. The numbers stand in saves and are sent to the servers; from 1000
// on they belong to events.
enum class SoftCurrencyType {
    Stars = 0,
    Coins = 1,
    Materials = 2,
    Food = 3,
    Rating = 4,
    RaccoonHelper = 200,
    MonkeyHelper = 201,
    HedgehogHelper = 202,
    Hallowen = 1000,
    NewYear2017 = 1001,
    VelmBirthday = 1002,
    Halloween2019 = 1003,
    Event = 1004,
    EventHidden = 1005,
    SeamlessAnimal = 1006,
    DiceTickets = 1007
};

}  // namespace core
