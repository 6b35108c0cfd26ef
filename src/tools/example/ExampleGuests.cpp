/*
 * Fills a window with rows of guests. Whatever changes the guests calls ShowGuests afterwards,
 * which builds the rows anew.
 */
#include "tools/example/ExampleGuests.h"

namespace tools {

FIELDS(ExampleGuestRow, name, visits)
METHODS(ExampleGuestRow, Greet)
FIELDS(ExampleGuestList)
FIELDS(ExampleGuests, list, nobody, names)
METHODS(ExampleGuests, SendHome)

void ExampleGuestRow::OnOriginSet() {
    name->SetText(Origin()->name);
    visits->SetText(std::to_string(Origin()->visits));
}

void ExampleGuestRow::Greet() {
    ++Origin()->visits;
    // The labels hold copies of the text, so they have to be written again after the count
    // changes.
    OnOriginSet();
}

void ExampleGuests::OpenWindow() {
    UIBaseWindow::OpenWindow();
    // Guests are made anew at each opening, so their visits start from 1 again.
    guests.clear();
    for (const std::string& name : names) {
        guests.push_back(std::make_unique<ExampleGuest>());
        guests.back()->name = name;
    }
    ShowGuests();
}

void ExampleGuests::SendHome() {
    guests.clear();
    ShowGuests();
}

void ExampleGuests::ShowGuests() {
    list->DestroyAllInstances();
    for (const std::unique_ptr<ExampleGuest>& guest : guests) {
        list->Add(*guest);
    }
    nobody->SetActive(guests.empty());
}

}  // namespace tools
