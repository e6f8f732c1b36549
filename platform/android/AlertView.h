#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

class AlertViewImpl;

// The keyboard for an alert's text field; Java gets the number.
enum class AlertViewKeyboardType : int { Text = 0, EmailAddress = 1 };

// A question of the device's own, above the game. Its texts take a localization key, or a text that
// is none and shows as it is. The completion gets the index of the pressed button and owns the
// alert from then on: it deletes it.
class AlertView {
public:
    static constexpr int noButton = -1; // the device couldn't show the alert

    using Completion = std::function<void(AlertView*, int button)>;
    // The text is null when nothing was entered; valid during the call.
    using TextCompletion = std::function<void(AlertView*, int button, const std::string* text)>;

    AlertView(const std::string& title, const std::string& message, Completion completion,
              const std::vector<std::string>& buttonTitles);
    AlertView(const std::string& title, const std::string& message, TextCompletion completion,
              const std::vector<std::string>& buttonTitles);
    ~AlertView();

    // Before `show`.
    void setTextField(const std::string& text, AlertViewKeyboardType keyboardType);
    void show();

private:
    std::unique_ptr<AlertViewImpl> impl;
};

// An alert as the player sees it; `press` answers it, once.
struct ShownAlert {
    std::string title;
    std::string message;
    std::vector<std::string> buttons;
    std::function<void(int button)> press;
};
// A test's own screen in place of the device's; an empty function gives that back.
void showAlertsOn(std::function<void(const ShownAlert&)> screen);

// Asks with an alert that is gone when `answered` has run.
void showQuestion(const std::string& title, const std::string& message,
                  const std::vector<std::string>& buttons,
                  const std::function<void(int button)>& answered);
// Shows an alert with one button that closes it.
void showNotice(const std::string& title, const std::string& message, const std::string& button);
