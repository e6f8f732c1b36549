/*
 * Wraps a question's callbacks so that whichever comes first, the answer or the timer, runs
 * `goOn`, and anything after it goes to `late`.
 */
#include "game/record/Overdue.h"

#include "stage/Timers.h"

#include <memory>
#include <string>
#include <utility>

ParseResult orWhenOverdue(const void* owner, const char* timer, ParseResult goOn, ParseResult late)
{
    static int questions = 0;
    // The number keeps questions with the same owner and timer name apart, so that an answer
    // cancels only its own timer.
    const std::string own = timer + ("#" + std::to_string(++questions));
    // The timer and the caller hold copies of this function, so the flag is shared between them.
    const auto end = [owner, own, goOn = std::move(goOn), late = std::move(late),
                      isOver = std::make_shared<bool>()](bool succeeded, const ParseError* error) {
        if (std::exchange(*isOver, true)) {
            if (late)
                late(succeeded, error);
            return;
        }
        stage::timers().cancel(owner, own);
        goOn(succeeded, error);
    };
    stage::timers().setOnce(owner, own, answerOverdue, [end] { end(false, nullptr); });
    return end;
}
