#pragma once

#include <string>

// Where the build has put the sample content, and where tests leave what people may look at.
std::string contentFolder();
std::string testOutputFolder();

// The titles' files that are no part of the package: what the content server hands out.
std::string downloadsFolder();
