/*
 * Checks the border between C++ and Java in both directions against lists in text files. The
 * functions that Java calls must be found in this process, and the classes, methods and fields on
 * the list must exist in Java.
 */
#include "base/Files.h"
#include "base/Strings.h"
#include "platform/android/Jni.h"

#include <dlfcn.h>
#include <filesystem>
#include <gtest/gtest.h>

namespace {

std::vector<std::string> entriesThatJavaCalls()
{
    std::vector<std::string> names;
    // The name is the last word of its line, as in "JNIEXPORT void JNICALL Java_x", so the
    // parameters have to stand on the next line.
    for (const auto& header : std::filesystem::directory_iterator(ZUMORA_ENTRIES))
        for (const std::string& line : tokenize(readFile(header.path()), "\n"))
            if (line.starts_with("JNIEXPORT"))
                names.push_back(tokenize(line, " ").back());
    return names;
}

}

TEST(Seam, EveryEntryThatJavaCallsIsExported)
{
    const std::vector<std::string> names = entriesThatJavaCalls();
    EXPECT_EQ(names.size(), 39u);
    for (const std::string& name : names)
        EXPECT_TRUE(dlsym(RTLD_DEFAULT, name.c_str())) << name;
}

TEST(Seam, EveryMemberIsFoundByItsNameAndSignature)
{
    JNIEnv* const java = jni::environment();
    std::string type;
    int members = 0;
    for (const std::string& line : tokenize(readFile(ZUMORA_SEAM), "\n")) {
        std::vector<std::string> words = tokenize(line, " ");
        if (line.empty() || line.starts_with('#'))
            continue;
        // A single word names the class for the lines after it. Those end with name and signature,
        // and "static" may come first.
        if (words.size() == 1) {
            type = line;
            EXPECT_TRUE(getClass(java, type)) << type;
            continue;
        }
        const bool isStatic = words[0] == "static";
        const std::string& signature = words.back();
        const std::string& name = words[words.size() - 2];
        const bool isMethod = signature.starts_with('(');
        EXPECT_TRUE(isMethod ? static_cast<void*>(getMethod(java, type, name, signature, isStatic))
                             : getField(java, type, name, signature, isStatic))
            << type << " " << line;
        ++members;
    }
    // A list that was read as empty would pass otherwise.
    EXPECT_GT(members, 150);
}
