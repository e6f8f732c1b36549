/*
 * Holds the table of editions and finds one by its code. The table is built at the first call and
 * stays unchanged, so the returned reference can be kept while the program runs. A price's place
 * in its list is the number in the product's id: coins8 costs 2.99 in ZK and 249.99 in ZD. New
 * prices therefore belong at the end of a list, or the ids behind them change their price.
 */
#include "edition/Editions.h"

#include <algorithm>

// Entries are filled by position, so one that sets a late field has to spell out those before it,
// as ZT does with {}, "" and false.
const Edition& editionOf(const std::string& code)
{
    // AppInfo makes the names of settings from these, as in ZD.event.Purchase, so renaming an
    // event means renaming its settings too.
    static const std::vector<const char*> fewEvents{"Level Achieved", "Level 5 Reached",
                                                    "Purchase"};
    static const std::vector<const char*> manyEvents{
        "Level Achieved",   "Level 5 Reached",  "Level 10 Reached",
        "Level 15 Reached", "Level 20 Reached", "Level 30 Reached",
        "Level 40 Reached", "Level 50 Reached", "Purchase"};
    // clang-format off
    static const std::vector<Edition> editions{
        {"ZD", "Zumora Dovel", "2016", "zumoradovel", "zumoradovel", 0.9, fewEvents,
         {{"coins%d", {1.99f, 4.99f, 9.99f, 19.99f, 49.99f, 99.99f, 0.99f, 249.99f, 499.99f, 999.99f}}}},

        {"ZK", "Zumora Keld", "2013", "zumorakeld", "zk", 0.93, manyEvents,
         {{"coins%d", {1.99f, 4.99f, 9.99f, 19.99f, 49.99f, 99.99f, 0.99f, 2.99f, 249.99f, 499.99f, 999.99f}},
          {"zumoraspin", {1.99f}},
          {"zumoraspin2", {3.99f}},
          {"zumoraspin3", {5.99f}},
          {"zumoraspin4", {9.99f}},
          {"piggybank%d", {1.99f, 3.99f, 5.99f}},
          {"vip%d", {8.99f, 28.99f}},
          {"zumoramatch%d", {1.99f}},
          {"luckynumber%d", {0.99f, 1.99f, 4.99f, 19.99f, 49.99f}}},
         {"fg", "wl", "fp"}, "/play.html", true},

        {"ZF", "Fennick Jubilee", "2023", "zumorafennick", "zumorafennick", 0.93, manyEvents,
         {{"coins%d", {1.99f, 4.99f, 9.99f, 19.99f, 49.99f, 99.99f, 0.99f, 249.99f, 499.99f, 999.99f}},
          {"zumoraspin%d", {1.99f, 3.99f, 5.99f, 9.99f}},
          {"zumoramatch%d", {1.99f}},
          {"piggybank%d", {1.99f, 3.99f, 5.99f}}}},

        {"ZT", "Zumora Tamsy", "2021", "zumoratamsy", "zumoratamsy", 0.9, {"Purchase"},
         {{"dollarcoins%d", {1.99f, 4.99f, 9.99f, 19.99f, 49.99f, 99.99f, 0.99f}},
          {"bingocredits%d", {1.99f, 4.99f, 9.99f, 19.99f, 49.99f, 99.99f, 0.99f}},
          {"mixed%d", {9.99f, 19.99f}},
          {"daubalert%d", {0.99f, 9.99f}}},
         {}, "", false, ""},

        {"ZO", "Orrin Glint", "2016", "zumoraorrin", "zumoraorrin", 0.93, fewEvents,
         {{"coins%d", {1.99f, 4.99f, 9.99f, 19.99f, 49.99f, 99.99f, 249.99f, 499.99f, 999.99f}}}},
    };
    // clang-format on
    const auto found = std::ranges::find(editions, code, &Edition::code);
    // An unknown code gets the first entry, ZD, so what stands first in the table matters.
    return found == editions.end() ? editions.front() : *found;
}
