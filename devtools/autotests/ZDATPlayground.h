#pragma once

#include "devtools/autotests/ZDAutomaticTest.h"
#include "devtools/runner/Sentences.h"

// A place to try sentences out. As it stands, the game runs in slow motion until it is stopped.
class ZDATPlayground: public ZDAutomaticTest {
public:
    static std::string name() { return "Playground"; }
    static std::string description() { return "Workspace to create new tests"; }

    Sentences sentences() override { return {at_timeScale(0.1f)}; }
};
