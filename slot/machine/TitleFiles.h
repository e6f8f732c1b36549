#pragma once

#include <string>

// Where a title's file lies: in the package, or else among the downloads.
std::string titleFile(const std::string& name);
// The same for a sheet, by its name without variant and extension.
std::string titleSheetNamed(const std::string& name);
