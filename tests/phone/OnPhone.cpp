/*
 * Steers the phone's Java side for the tests: most methods hand their request to a static method
 * of one Java class and turn its answer into text, a value or a failure. Each fixture has a
 * numbered folder with a subfolder for each phone name, so a phone finds its files again after a
 * restart. Game code runs through runGameTurn, and answers still outstanding are let through by
 * letAnswer() or settle().
 */
#include "tests/phone/OnPhone.h"

#include "base/Files.h"
#include "base/Json.h"
#include "platform/android/GameTurn.h"
#include "platform/android/Jni.h"
#include "tests/support/TemporaryFolder.h"

#include <filesystem>
#include <stdexcept>

namespace {

// The signature is in JNI's notation, and the arguments must follow it in number, type and order:
// "(J)V" takes one long and gives nothing back.
jni::Answer script(const char* method, const char* signature, jni::Arguments arguments = {})
{
    return jni::callStatic("net/pellwyn/zumora/Script", method, signature, arguments);
}

// Throws when the app doesn't start again: without it a test would fail somewhere else.
void checkStart(const jni::Answer& failure)
{
    // An empty text means success; anything else is the reason for the failure.
    if (const std::string reason = failure.asText(); !reason.empty())
        throw std::runtime_error("The phone doesn't start again: " + reason);
}

void restartWith(const std::string& files)
{
    checkStart(script("restartWith", "(Ljava/lang/String;)Ljava/lang/String;", {files}));
}

}

const std::string& phoneFiles()
{
    // Made on the first call and kept until the process ends. The folder has to stand before the
    // path, which is built from it.
    static const TemporaryFolder folder;
    static const std::string path = folder.path() + "/";
    return path;
}

OnPhone::OnPhone()
{
    static int phones = 0;
    // The first fixture of the process gets "1/", the next "2/", so no two of them share their
    // files.
    folder = phoneFiles() + std::to_string(++phones) + "/";
    std::filesystem::create_directories(folder);
    stage->setTurnGuard(runGameTurn);
    restartWith(folder + phoneName);
}

void OnPhone::turn(const std::function<void()>& work) { runGameTurn(work); }

void OnPhone::letAnswer() { script("settle", "()V"); }

void OnPhone::settle()
{
    letAnswer();
    frame();
}

void OnPhone::plan(const std::string& call, const std::string& how)
{
    script("plan", "(Ljava/lang/String;Ljava/lang/String;)V", {call, how});
}

void OnPhone::choose(const std::string& call, const std::string& button)
{
    script("choose", "(Ljava/lang/String;Ljava/lang/String;)V", {call, button});
}

void OnPhone::press(int button, const std::string& text)
{
    script("press", "(ILjava/lang/String;)V", {button, text});
}

void OnPhone::releaseLateAnswers() { script("release", "()V"); }

void OnPhone::setNetwork(bool up) { script("setNetwork", "(Z)V", {up}); }

void OnPhone::passTime(std::int64_t seconds) { script("passTime", "(J)V", {seconds}); }

void OnPhone::saveElsewhere(const std::string& changes, const std::string& installation)
{
    // Java wants the installation first, the other way round than this method takes them.
    script("saveFrom", "(Ljava/lang/String;Ljava/lang/String;)V", {installation, changes});
}

void OnPhone::push(const std::string& payload, bool now)
{
    script("push", "(Ljava/lang/String;Z)V", {payload, now});
}

void OnPhone::openLink(const std::string& data)
{
    script("openLink", "(Ljava/lang/String;)V", {data});
}

std::vector<std::string> OnPhone::calls(const std::string& start)
{
    return script("calls", "(Ljava/lang/String;)[Ljava/lang/String;", {start}).asTexts();
}

void OnPhone::lose(const std::string& field, const std::string& type)
{
    JNIEnv* const java = jni::environment();
    const jfieldID id
        = getField(java, jni::activityClass, field, "Lnet/pellwyn/zumora/" + type + ";");
    ASSERT_TRUE(id) << field;
    java->SetObjectField(jni::activity(), id, nullptr);
}

void OnPhone::restart() { checkStart(script("restart", "()Ljava/lang/String;")); }

void OnPhone::seat(const Person& person)
{
    script("seat", "(Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;)V",
           {person.id, person.firstName, person.lastName, person.email});
}

void OnPhone::takePhone(const std::string& name)
{
    // Outstanding answers still belong to the old phone, so they come before the change.
    letAnswer();
    std::filesystem::create_directories(folder + name);
    // The players move along to the new phone, replacing an older copy from an earlier stay.
    // Taking the same phone again skips this, as the file would be copied onto itself. The name
    // changes only afterwards, because the source path is made from the old one.
    if (const std::string players = folder + phoneName + "/backend.json";
        name != phoneName && std::filesystem::exists(players))
        std::filesystem::copy_file(players, folder + name + "/backend.json",
                                   std::filesystem::copy_options::overwrite_existing);
    phoneName = name;
    restartWith(folder + phoneName);
}

void OnPhone::logIn()
{
    bool loggedIn = false;
    // The callback writes to a local variable, so the answer has to arrive within settle().
    parse_LogInAsGuest([&](bool succeeded, const ParseError*) { loggedIn = succeeded; });
    settle();
    ASSERT_TRUE(loggedIn);
}

Value OnPhone::ofPlayer(const std::string& key)
{
    const std::string json
        = script("atBackend", "(Ljava/lang/String;)Ljava/lang/String;", {key}).asText();
    // The backend answers with an object that holds the value under the same key, hence the second
    // use of it.
    return parseValueFromJsonString(json)[key];
}

std::string OnPhone::recoverSession(const std::string& deviceId)
{
    return script("recoverSession", "(Ljava/lang/String;)Ljava/lang/String;", {deviceId}).asText();
}

void OnPhone::publish(const std::string& name, const std::string& content)
{
    // Lies beside the numbered folders, not inside one, so what is published outlasts the fixture
    // and is there for later tests of the same process.
    std::filesystem::create_directories(phoneFiles() + "published");
    ASSERT_TRUE(writeFile(phoneFiles() + "published/" + name, content));
}
