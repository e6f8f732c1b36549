#pragma once

#include "devtools/runner/AutomaticTest.h"

// The tests that need nothing of the slot machines.

// Presses the guest's button of a log-in scene; on any other it does nothing.
class ATPlayAsGuest: public AutomaticTest {
public:
    static std::string name() { return "FB Log in"; }
    static std::string description() { return "Logs in as guest"; }
    Sentences sentences() override;
};

class ATSilentMode: public AutomaticTest {
public:
    static std::string name() { return "Silent Mode"; }
    static std::string description() { return "Toggle Silent Mode"; }
    Sentences sentences() override;
};
