/*
 * Keeps a draft of the player's message in two strings that outlive the form, and posts it as a
 * JSON ticket. `init` fills the fields from the draft and `close` writes them back. `submit` sends
 * first and then closes, so the sent text stays as the draft until a successful answer clears it.
 * The address is checked on sending as well as while it is typed, and the form is told the result.
 */
#include "shell/dialogs/SupportDialog.h"

#include "base/Digest.h"
#include "base/Json.h"
#include "base/Log.h"
#include "base/Strings.h"
#include "edition/AppInfo.h"
#include "game/ZumoraGame.h"
#include "platform/android/AlertView.h"
#include "shell/dialogs/FAQDialog.h"
#include "stage/device/Http.h"
#include "ui/buttons/Buttons.h"

namespace {

// Not sent yet; kept from one opening of the form to the next.
std::string _currentEmail;
std::string _currentBody;

void tell(const std::string& what)
{
    const std::string texts = "DIALOG_SUPPORT_" + what;
    showNotice(texts + "_TITLE", texts + "_TEXT", texts + "_OK");
}

// The help desk shows the description as a web page.
std::string toHtml(std::string text)
{
    // The ampersand has to go first: after the others it would turn the "&lt;" made from "<" into
    // "&amp;lt;".
    constexpr std::pair<const char*, const char*> replacements[]
        = {{"&", "&amp;"}, {"<", "&lt;"}, {">", "&gt;"}, {"\n", "<br>"}};
    for (const auto& [from, to] : replacements)
        text = stringByReplacingOccurrencesOfString(text, from, to);
    return text;
}

stage::HttpRequest makeTicket(const std::string& email, const std::string& body)
{
    const AppInfo& app = AppInfo::getInstance();
    const ValueMap ticket{
        {"email", email},
        {"description", toHtml(body + "\n\n\n\n" + FAQDialog::generateBodyPrefill())},
        {"subject", FAQDialog::generateSubject()},
        {"status", 2},
        {"priority", 1},
        {"product_id", utils::atoll(app.helpDeskProductId)},
    };
    stage::HttpRequest request{stage::HttpRequest::Method::Post, app.helpDeskTicketsUrl};
    request.headers = {"Content-Type: application/json; charset=utf-8", "Accept: application/json",
                       basicAuthorizationHeaderFor(app.helpDeskCredential)};
    valueToJSON(ticket, request.body);
    return request;
}

}

void SupportDialog::forgetMessage()
{
    _currentEmail.clear();
    _currentBody.clear();
}

bool SupportDialog::init()
{
    if (!ServiceDialog::init())
        return false;
    // This has to make both fields, as `prepare` uses them without a test for null.
    createDialogContent();
    // An address left in the draft goes before the one of the account.
    if (_currentEmail.empty())
        _currentEmail = ZumoraGame::getInstance().getUserEmail();
    prepare(emailField, _currentEmail);
    prepare(bodyField, _currentBody);
    return true;
}

void SupportDialog::prepare(stage::TextField* field, const std::string& text)
{
    field->setCursorShown(true);
    field->setString(text);
    // The button takes the field's box as it is now, so a field moved later would leave its tap
    // area behind.
    AddInvisibleBtn(
        this, [field](ButtonSprite*) { field->attachKeyboard(); }, field->getBoundingBox(),
        noSound);
}

void SupportDialog::close()
{
    emailField->detachKeyboard();
    bodyField->detachKeyboard();
    _currentEmail = emailField->getString();
    _currentBody = bodyField->getString();
    ServiceDialog::close();
}

void SupportDialog::submit()
{
    const std::string email = validateEmail(emailField->getString());
    if (email.empty())
        return tell("INVALID_EMAIL");
    const std::string body = bodyField->getString();
    // The answer may come when the form is gone, so the lambda holds a copy of the text and not
    // the dialog. If the draft has become "help me" since "help" was sent, the two differ and the
    // newer draft stays.
    stage::http().send(makeTicket(email, body), [body](const stage::HttpAnswer& answer) {
        logLine("The help desk answers " + std::to_string(answer.status));
        if (answer.succeeded && _currentBody == body)
            _currentBody.clear();
        tell(answer.succeeded ? "SUBMIT_ACK" : "SUBMIT_FAILED");
    });
    close();
}

std::string SupportDialog::validateEmail(const std::string& text)
{
    const std::string address = ZumoraGame::validateEmail(text);
    setEmailValidated(!address.empty());
    return address;
}

bool SupportDialog::textInserted(stage::TextField* field, const std::string& text)
{
    // The field doesn't hold the new text yet, so the check adds it at the end.
    if (field == emailField)
        validateEmail(field->getString() + text);
    return true;
}

bool SupportDialog::textDeleted(stage::TextField* field, const std::string& text)
{
    const std::string& before = field->getString();
    if (field == emailField)
        validateEmail(before.substr(0, before.size() - text.size()));
    return true;
}
