// play-through COMMAND [--thorough] [--only NAME] [CODE...]; ./title tells the rest.

#include "slot/catalogue/TitleFactory.h"
#include "slot/catalogue/Titles.h"
#include "tests/titles/playthrough/AtTitle.h"

namespace {

// A title without a row fails, and so does a row without a title.
std::set<std::string> allCodes()
{
    // The set joins both sources, so a code known to only one of them still becomes a test.
    const std::vector<std::string> withRows = codesWithRows();
    std::set<std::string> codes(withRows.begin(), withRows.end());
    for (const Title& title : titles)
        if (titleFactoryFor(title.reelsClass))
            codes.insert(title.shortName);
    return codes;
}

// Only failures are told, each under its title's code.
class Failures: public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo& test) override { code = test.name(); }
    void OnTestPartResult(const testing::TestPartResult& result) override
    {
        if (result.failed())
            std::cout << code << " FAILS: " << result.message() << std::endl;
    }
    void OnTestEnd(const testing::TestInfo& test) override
    {
        // The suite bears the name of the command, as main registers it, so passes are told for
        // "try" alone.
        if (test.result()->Passed() && std::string(test.test_suite_name()) == "try")
            std::cout << code << " passes (" << test.result()->elapsed_time() << " ms)"
                      << std::endl;
    }

    std::string code;
};

}

int main(int count, char** words)
{
    // It takes the flags of GoogleTest out of the words and lowers the count, so it has to come
    // before the words are read here.
    testing::InitGoogleTest(&count, words);
    const std::map<std::string, AtTitle* (*)(const Request&)> commands{{"try", newPlayThrough},
                                                                       {"look", newLook},
                                                                       {"measure", newMeasurement},
                                                                       {"damage", newDamageTrial},
                                                                       {"time", newFrameCost}};
    if (count < 2 || !commands.contains(words[1])) {
        std::cerr
            << "play-through try|look|measure|damage|time [--thorough] [--only NAME] [CODE...]\n";
        // Differs from the 1 that RUN_ALL_TESTS returns when a test fails.
        return 2;
    }
    Request request;
    std::set<std::string> codes;
    for (int index = 2; index < count; ++index) {
        const std::string word = words[index];
        if (word == "--thorough")
            request.thorough = true;
        else if (word == "--only" && index + 1 < count)
            request.only = words[++index];
        else
            codes.insert(word);
    }
    // As a set, the codes run in alphabetical order and each once, even if one is given twice.
    for (const std::string& code : codes.empty() ? allCodes() : codes) {
        request.code = code;
        // The request is captured by value: the tests are made only in RUN_ALL_TESTS, when this
        // variable already holds the last code.
        testing::RegisterTest(words[1], code.c_str(), nullptr, nullptr, __FILE__, __LINE__,
                              [request, make = commands.at(words[1])] { return make(request); });
    }
    testing::TestEventListeners& listeners = testing::UnitTest::GetInstance()->listeners();
    // Release hands the usual printer over to the caller, so it is owned here; the listener
    // appended below belongs to GoogleTest and must not be deleted.
    const std::unique_ptr<testing::TestEventListener> usual(
        listeners.Release(listeners.default_result_printer()));
    listeners.Append(new Failures);
    return RUN_ALL_TESTS();
}
