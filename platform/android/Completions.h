#pragma once

#include <functional>
#include <limits>
#include <map>

// Numbers for questions to the Java side, which come back with the answers: 0 and up, and 0 again
// after the largest but one.
class CallbackIds {
public:
    int next()
    {
        const int id = following == std::numeric_limits<int>::max() ? 0 : following;
        following = id + 1;
        return id;
    }

private:
    int following = 0;
};

// What the game does when Java answers, by the number of the question. Game thread only.
template<class... Arguments>
class Completions {
public:
    using Completion = std::function<void(Arguments...)>;

    void keep(int id, Completion completion)
    {
        waiting.insert_or_assign(id, std::move(completion));
    }

    // Calls the completion and forgets it. Nobody may wait for the answer: it came twice, or it
    // belongs to an earlier run of the game.
    void answer(int id, Arguments... arguments)
    {
        const auto entry = waiting.extract(id);
        if (entry && entry.mapped())
            entry.mapped()(arguments...);
    }

private:
    std::map<int, Completion> waiting;
};
