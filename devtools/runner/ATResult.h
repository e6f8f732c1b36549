#pragma once

#include <cstdint>
#include <string>

// How an automatic test, or one block of it, has ended.
class ATResult {
public:
    enum class Code : std::int32_t { Passed, TimedOut, Failed, AssertionFailed };

    ATResult(Code code, std::string message): code(code), message(std::move(message)) {}
    virtual ~ATResult() = default;
    // Whether the whole test ends with the block that has this result.
    virtual bool mustStopExecution() const { return true; }

    const Code code;
    const std::string message;
};

// A block has run out of sentences; the test goes on.
class ATTestContinue: public ATResult {
public:
    ATTestContinue(): ATResult(Code::Passed, "[Continue]") {}
    bool mustStopExecution() const override { return false; }
};

class ATTestPassed: public ATResult {
public:
    ATTestPassed(): ATResult(Code::Passed, "[Passed]") {}
};

class ATTestFailed: public ATResult {
public:
    ATTestFailed(): ATResult(Code::Failed, "[Failed] The test failed.") {}
};

class ATTestTimedOut: public ATResult {
public:
    ATTestTimedOut(): ATResult(Code::TimedOut, "[TimedOut] The test took too long to execute") {}
};

class ATAssertionFailed: public ATResult {
public:
    explicit ATAssertionFailed(const std::string& text)
        : ATResult(Code::AssertionFailed, "[AssertionFailed] " + text)
    {
    }
};
