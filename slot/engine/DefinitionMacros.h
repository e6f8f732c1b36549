#pragma once

#include "base/Value.h"

#include <string>
#include <vector>

// The macros of a machine's definition. "Define" names them, with or without parameters:
//
//     BET = 5          PAY(x) = NUM(x*BET)
//
// and every text and every key of the definition may use them: PAY(3) becomes the number 15. Three
// are built in: NUM(expression) calculates, CONCAT(a,b) joins two texts, GET(container,key) picks
// an element of a map, of a list or of a comma list.

// Expands a value in place; what stands under a key "Define" stays as it is. Throws
// std::out_of_range when GET finds nothing, and when the macros expand without end.
void replaceDefines(Value& value, const ValueMap& defines);

// Takes a call or a macro's key apart: "F(a,G(b,c))" into F and the parameters a and G(b,c). A text
// without parentheses is a name and adds no parameter.
void splitNameAndParameters(const std::string& text, std::string& name,
                            std::vector<std::string>& parameters);
