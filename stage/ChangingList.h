#pragma once

#include <cstddef>
#include <utility>
#include <vector>

namespace stage {

// A list that may change while it is walked, by whatever the walk calls. A taken entry leaves an
// empty place, so that the others keep theirs; the gaps close when nobody walks. An entry is a
// pointer, or something that is false when it is empty like one.
template<class Entry>
class ChangingList {
public:
    static constexpr std::size_t none = static_cast<std::size_t>(-1);

    void add(Entry entry) { entries.push_back(std::move(entry)); }

    // Takes an entry out. What it held goes with the answer, when the list is in order again.
    Entry take(std::size_t place)
    {
        Entry taken = std::exchange(entries[place], Entry());
        ++gaps;
        if (gaps * 2 > entries.size())
            closeGaps();
        return taken;
    }

    // Valid until the list changes; may be empty.
    Entry& operator[](std::size_t place) { return entries[place]; }

    // The place of the first entry that fulfils the condition, or `none`.
    template<class Condition>
    std::size_t find(Condition condition) const
    {
        for (std::size_t i = 0; i < entries.size(); ++i)
            if (entries[i] && condition(entries[i]))
                return i;
        return none;
    }

    // Calls `visit` with the place of each entry that was there when the walk began and still is.
    template<class Visit>
    void walk(Visit visit)
    {
        const Walk walk(*this);
        for (std::size_t i = 0, count = entries.size(); i < count; ++i)
            if (entries[i])
                visit(i);
    }

private:
    struct Walk {
        explicit Walk(ChangingList& list): list(list) { ++list.walks; }
        ~Walk()
        {
            --list.walks;
            list.closeGaps();
        }
        ChangingList& list;
    };

    void closeGaps()
    {
        if (walks > 0 || gaps == 0)
            return;
        gaps = 0;
        std::erase_if(entries, [](const Entry& entry) { return !entry; });
    }

    std::vector<Entry> entries;
    std::size_t gaps = 0;
    int walks = 0;
};

}
