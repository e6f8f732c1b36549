/*
 * Starts a Java VM without a display and runs all phone tests while it lives.
 */
#include "host/java/JavaSide.h"
#include "tests/phone/OnPhone.h"
#include "tests/support/Folders.h"

// Options for the VM may follow those for the tests.
int main(int count, char** words)
{
    testing::InitGoogleTest(&count, words);
    JavaSide::Setup setup{.files = phoneFiles() + "first",
                          .settings = ZUMORA_SETTINGS,
                          .storage = {phoneFiles() + "published", downloadsFolder()},
                          .headless = true,
                          .options = {"-Xmx32m"}};
    // InitGoogleTest has taken its own options out of words, so what remains after the program's
    // name goes to the VM.
    setup.options.insert(setup.options.end(), words + 1, words + count);
    const JavaSide phone(setup);
    return RUN_ALL_TESTS();
}
