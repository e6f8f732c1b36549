#pragma once

#include <string>

// Whether a pattern, a regular expression as in JavaScript, matches the whole text. A pattern that
// is none matches nothing, and so does a text beyond any name or address: matching a very long one
// would exhaust the stack.
bool matchesPattern(const std::string& text, const std::string& pattern);
