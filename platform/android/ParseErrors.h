#pragma once

#include "platform/android/Backend.h"
#include "platform/android/Jni.h"

#include <memory>

// What a backend exception says; null for null.
std::unique_ptr<ParseError> getParseError(jobject exception);
