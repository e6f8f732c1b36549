#pragma once

#include "platform/android/Jni.h"
#include "stage/GameThread.h"

#include <functional>
#include <limits>
#include <map>
#include <tuple>

// For every call that asks the Java side something: when it couldn't be made, this answers in
// Java's place, and like Java never inside the call that asks.
inline void answerIfRefused(const jni::Answer& call, std::function<void()> answer)
{
    if (!call.wasMade())
        stage::post(std::move(answer));
}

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

// Questions of one kind to the Java side, and what the game does with their answers, by number.
// Each is answered once: by Java, or with the refusal when it couldn't be asked. For the game's
// thread only.
template<class... Arguments>
class Questions {
public:
    using Completion = std::function<void(Arguments...)>;

    Questions(int (*nextId)(), std::decay_t<Arguments>... refusal)
        : nextId(nextId), refusal(std::move(refusal)...)
    {
    }

    // The call hands Java the number that it has to answer.
    void ask(Completion completion, const std::function<jni::Answer(int id)>& call)
    {
        const int id = nextId();
        waiting.insert_or_assign(id, std::move(completion));
        answerIfRefused(call(id), [this, id] {
            std::apply([this, id](const auto&... nothing) { answer(id, nothing...); }, refusal);
        });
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
    int (*nextId)();
    std::tuple<std::decay_t<Arguments>...> refusal;
    std::map<int, Completion> waiting;
};
