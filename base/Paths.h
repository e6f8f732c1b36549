#pragma once

#include <string>
#include <string_view>

// Paths are texts with "/" between their components. Nothing is normalised, and an extension is
// what follows the last ".", even one in a directory's name.

// "c.png" of "a/b/c.png"; the whole path when it has no "/".
std::string getLastPathComponent(std::string_view path);
// "a/b" of "a/b/c.png"; the whole path when it has no "/".
std::string stringByDeletingLastPathComponent(std::string_view path);

// "png" of "a/b.png"; the whole path when it has no ".".
std::string getPathExtension(std::string_view path, bool lowerCase = false);
// "a/b" of "a/b.png"; the whole path when it has no ".".
std::string stringByDeletingPathExtension(std::string_view path);
std::string stringByAppendingPathExtension(std::string_view path, std::string_view extension);
std::string stringByAppendingPathComponent(std::string_view path, std::string_view component);

// Whether a name from outside stays in the folder that it is put into.
bool isFileName(std::string_view name);

// Creates a directory with its missing parents. Whoever needs it looks whether it is there.
void mkDir(const std::string& path);

// The file to load for a file's name: sounds are named after the formats of other platforms and
// come as ".ogg".
std::string getFilenameByPlatform(std::string_view name);
