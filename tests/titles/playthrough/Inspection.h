#pragma once

#include <functional>
#include <set>
#include <string>

namespace stage {
class Node;
}

// Whether a visible node of the running scene fits; they are asked until one does.
bool isOnScreen(const std::function<bool(stage::Node&)>& fits);
std::string classOf(const stage::Node& node);
// The names of the picture files that lie decoded in memory, packaged or downloaded.
std::set<std::string> decodedPictures();

// Notes what is amiss for as long as it lives: whatever the game logs, as it does for every file,
// frame or font that is missing; texts that no player should read; and nodes that never end.
class Inspection {
public:
    Inspection();
    ~Inspection();
    Inspection(const Inspection&) = delete;
    Inspection& operator=(const Inspection&) = delete;

    // Looks for bare keys, places that nobody has filled, letters that their font lacks, and words
    // of a tip or celebration that lie on each other.
    void readTexts();
    // When nothing but an empty scene should be left.
    void countNodes();
    // Fails the running test with each thing that it has noted.
    void report();
};
