/*
 * Fills a row of a list, hides it when a search doesn't fit, and writes dates for the rows that
 * show one. SetData keeps a copy of the row, and SetActiveByText searches that copy, so SetData
 * has to come first. Both the search and the row's texts pass through Searchable, which makes them
 * comparable.
 */
#include "sdk/desk/SupportButton.h"

#include <algorithm>

#include "core/util/DateTimeUtils.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/scene/SceneObject.h"
#include "sdk/desk/DeskText.h"

namespace sdk {

FIELDS(SupportButton, FIELD_AS(_text, "title"), FIELD_AS(_button, "button"))

void SupportButton::SetData(EmojiService& /*emoji*/, const SupportRow& row, Click onClick) {
    _row = row;
    _text->SetText(row.data->title);
    // Rows are filled again for other data, and without this a click would also report the earlier
    // id.
    _button->clicked.Clear();
    _button->clicked.Add(this, [onClick = std::move(onClick), id = row.id] { onClick(id); });
}

// Capitals of all languages of the game become small, and nobody has to find the dots of a "ё".
static std::u16string Searchable(const std::string& text) {
    std::u16string letters = engine::ToUtf16(text);
    for (char16_t& letter : letters) {
        // In both ranges a small letter stands 32 after its capital, as "É" at 0xC9 and "é" at
        // 0xE9. The multiplication sign lies among the capitals but would become a division sign.
        const bool isLatin = (letter >= u'A' && letter <= u'Z') ||
                             (letter >= u'À' && letter <= u'Þ' && letter != u'×');
        const bool isRussian = letter >= u'А' && letter <= u'Я';
        letter += isLatin || isRussian ? 32 : 0;
        // "Ё" stands outside the range from "А" to "Я", so both its forms are handled here.
        letter = letter == u'ё' || letter == u'Ё' ? u'е' : letter;
    }
    return letters;
}

bool SupportButton::SetActiveByText(const std::string& inputText) {
    // The searched text is prepared once for all comparisons. An empty one is found in every text,
    // so clearing the search brings the row back.
    const auto has = [searched = Searchable(inputText)](const std::string& text) {
        return Searchable(text).find(searched) != std::u16string::npos;
    };
    const SupportButtonData& data = *_row.data;
    const bool fits = has(data.title) || has(data.keywords) ||
                      std::ranges::any_of(data.questions, has, &Question::title);
    Object().SetActive(fits);
    return fits;
}

std::string SupportButton::GetDateText(std::int64_t milliseconds) {
    using namespace std::chrono;
    // The offset is added before the day is cut off, so days change at local midnight: 23:30 UTC,
    // two hours further east, is 01:30 of the next day.
    const std::int64_t moment = milliseconds / 1000;
    const core::DateTime time =
        core::DateTimeUtils::UnixTimeToDateTime(moment + engine::Clock::ZoneOffset(moment));
    const auto day = floor<days>(time);
    const hh_mm_ss clock(time - day);
    const std::string hour =
        engine::Format("{0:D2}:{1:D2}", clock.hours().count(), clock.minutes().count());

    const auto today = floor<days>(core::DateTimeUtils::GetLocalDateTime());
    if (day == today || day == today - days(1)) {
        const char* key = day == today ? "Support.Ticket.Today" : "Support.Ticket.Yesterday";
        return DeskText(key) + " " + hour;
    }
    const year_month_day date(day);
    const auto month = static_cast<unsigned>(date.month());
    // The translated pattern gets the day as 0, the month's name as 1 and the time as 2. May is
    // looked up as "Support.Month5".
    return engine::Format(DeskText("Support.Date"), static_cast<unsigned>(date.day()),
                          DeskText(engine::Format("Support.Month{0}", month)), hour);
}

}  // namespace sdk
