#pragma once

#include "platform/android/Backend.h"

// Seconds after which nobody waits for the backend any more.
constexpr float answerOverdue = 30;

// For what must go on even when the backend never answers: `goOn` runs once, with the answer or,
// when that is overdue, without one, as after a failure. Only `late` hears a later answer.
//
// The timer is the owner's; he cancels it when he goes.
ParseResult orWhenOverdue(const void* owner, const char* timer, ParseResult goOn,
                          ParseResult late = {});
