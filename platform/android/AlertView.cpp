/*
 * Turns a question into a dialog of the Android activity, or of a screen set in its place, and
 * brings the pressed button back to the completion. Only a number travels with the question; the
 * answer looks the alert up by it in a map shared by all alerts. The constructor enters the alert
 * there and the destructor takes it out, so an answer to a deleted alert finds nothing.
 */
#include "platform/android/AlertView.h"

#include "platform/android/Questions.h"
#include "ui/text/LocalizedString.h"

// What an alert asks, and the number that its answer carries.
class AlertViewImpl {
public:
    AlertView* owner;
    std::string title;
    std::string message;
    AlertView::TextCompletion callback;
    std::vector<std::string> buttonTitles;
    bool hasTextField = false;
    std::string textFieldText{};
    AlertViewKeyboardType keyboardType = AlertViewKeyboardType::Text;
    std::int64_t handle = 0;

    void show() const;
};

namespace {

// Every alert that exists, by a number that is never used again: a late answer must not press a
// button of a newer question.
std::map<std::int64_t, AlertViewImpl*> liveAlertViews;
// Raised before use, so the first alert gets 1 and 0 stays the value of an alert not yet entered.
std::int64_t lastHandle = 0;

std::function<void(const ShownAlert&)> ownScreen;

void answer(std::int64_t handle, int button, const std::string& text)
{
    const auto alert = liveAlertViews.find(handle);
    if (alert == liveAlertViews.end())
        return;
    // The completion destroys the alert, and with it this very function.
    const AlertView::TextCompletion callback = alert->second->callback;
    // Empty text becomes null, so a completion can't tell a field left empty from an alert without
    // one.
    if (callback)
        callback(alert->second->owner, button, text.empty() ? nullptr : &text);
}

}

AlertView::AlertView(const std::string& title, const std::string& message, Completion completion,
                     const std::vector<std::string>& buttonTitles)
    : AlertView(title, message,
                TextCompletion([completion](AlertView* alert, int button, const std::string*) {
                    // The wrapping lambda makes the outer function non-empty even for an empty
                    // completion, so the check in `answer` doesn't cover this case.
                    if (completion)
                        completion(alert, button);
                }),
                buttonTitles)
{
}

AlertView::AlertView(const std::string& title, const std::string& message,
                     TextCompletion completion, const std::vector<std::string>& buttonTitles)
    : impl(new AlertViewImpl{
        this, LocalizedString(title), LocalizedString(message), std::move(completion), {}})
{
    // The order is kept, because the answer is an index into this list.
    std::ranges::transform(buttonTitles, std::back_inserter(impl->buttonTitles), LocalizedString);
    impl->handle = ++lastHandle;
    liveAlertViews.emplace(impl->handle, impl.get());
}

// Must stay in this file, where `AlertViewImpl` is a complete type that `unique_ptr` can delete.
AlertView::~AlertView() { liveAlertViews.erase(impl->handle); }

void AlertView::setTextField(const std::string& text, AlertViewKeyboardType keyboardType)
{
    impl->hasTextField = true;
    impl->textFieldText = text;
    impl->keyboardType = keyboardType;
}

void AlertView::show() { impl->show(); }

void AlertViewImpl::show() const
{
    // Copies the number instead of capturing `this`: the press may come after the alert is
    // deleted.
    const auto press = [handle = handle](int button) { answer(handle, button, ""); };
    if (ownScreen)
        return ownScreen({title, message, buttonTitles, press});
    answerIfRefused(
        jni::callActivity(
            "showAlertDialog",
            "(JLjava/lang/String;Ljava/lang/String;[Ljava/lang/String;ZLjava/lang/String;I)V",
            {handle, title, message, buttonTitles, hasTextField, textFieldText,
             static_cast<int>(keyboardType)}),
        [press] { press(AlertView::noButton); });
}

void showAlertsOn(std::function<void(const ShownAlert&)> screen) { ownScreen = std::move(screen); }

void showQuestion(const std::string& title, const std::string& message,
                  const std::vector<std::string>& buttons,
                  const std::function<void(int button)>& answered)
{
    // `gone` deletes the alert when the scope ends, after `answered` has run and even if that
    // throws.
    const auto end = [answered](AlertView* alert, int button) {
        const std::unique_ptr<AlertView> gone(alert);
        answered(button);
    };
    (new AlertView(title, message, AlertView::Completion(end), buttons))->show();
}

void showNotice(const std::string& title, const std::string& message, const std::string& button)
{
    showQuestion(title, message, {button}, [](int) {});
}

extern "C" JNIEXPORT void JNICALL Java_net_pellwyn_zumora_ZumoraActivity_alertDialogCallback(
    JNIEnv*, jobject, jlong handle, jint button, jstring text)
{
    // The text is read at once, since Java's string reference is valid only during this call; the
    // map, which has no lock, is left to the posted function.
    stage::post([handle, button, text = jni::textOf(text)] { answer(handle, button, text); });
}
