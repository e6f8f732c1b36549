// Small things that the rest of the game asks for.

#include "base/Patterns.h"
#include "game/ZumoraGame.h"
#include "platform/android/AlertView.h"
#include "platform/android/CurrentDevice.h"
#include "shell/SkinManager.h"
#include "shell/SoundManager.h"
#include "stage/GameThread.h"
#include "stage/Scenes.h"
#include "stage/device/View.h"
#include "stage/drawing/Texture.h"
#include "stage/nodes/Particles.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>
#include <memory>

namespace {

// Sparks that fly up from a finger and fall.
stage::Particles* makeTapParticles(stage::Texture* texture)
{
    // Scales every length and speed alike, so the burst keeps its shape: on an iPad gravity goes
    // from -200 to -400 and the speed from 35 to 70.
    const float size = CurrentDevice::isRunningOniPad() ? 2 : 1;
    auto* particles = stage::create<stage::Particles>(8);
    particles->setTexture(texture);
    particles->setBlend(stage::Blend::Additive);
    particles->positions = stage::Particles::Positions::Relative;
    stage::ParticleSettings& settings = particles->settings;
    settings.duration = 0.1f;
    settings.emissionRate = 100'000;
    settings.life = {0.6f, 0.05f};
    settings.angle = {90, 60};
    // The last value is the alpha, so the sparks fade out as they end.
    settings.endColor = {1, 1, 1, 0};
    settings.gravity = {0, -200 * size};
    settings.speed = {35 * size, 10 * size};
    settings.startSize = {10 * size, 3 * size};
    settings.positionVariance = {2 * size, 2 * size};
    return particles;
}

}

void ZumoraGame::runOnMainThread(std::function<void()> work) { stage::runOnGameThread(work); }

std::string ZumoraGame::validateEmail(const std::string& text)
{
    constexpr std::size_t longest = 254;
    static const std::string address
        = R"re(^(([^<>()\[\]\\.,;:\s@"]+(\.[^<>()\[\]\\.,;:\s@"]+)*)|(".+")))re"
          R"re(@((\[[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\])|)re"
          R"re((([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}))$)re";
    std::string found = text;
    std::erase_if(found,
                  [](char letter) { return letter == ' ' || (letter >= '\t' && letter <= '\r'); });
    // The length counts after the spaces are gone, and is tested before the pattern. An empty
    // result means invalid, which getFreeCoinsByEmail relies on.
    return found.size() <= longest && matchesPattern(found, address) ? found : std::string();
}

void ZumoraGame::setOneSignalUserId(const std::string& id)
{
    // Without a current user the id is dropped. Adding it as unique keeps it from being listed
    // twice.
    if (const ParseHandle user = parse_CurrentUser())
        parse_AddUnique(user, "oneSignalUserIds", id);
}

void ZumoraGame::showTouchParticles(stage::Vec2 placeInView)
{
    const std::string file = SkinManager::getInstance().tapParticle();
    stage::Node* above = stage::scenes().getNotificationNode();
    stage::Texture* texture = file.empty() || !above ? nullptr : stage::textures().get(file);
    if (!texture)
        return;
    constexpr const char* name = "TapParticles";
    // The cast isn't checked, so nothing but these particles may use this name on the notification
    // node.
    auto* particles = static_cast<stage::Particles*>(above->getChildByName(name));
    // Another skin has another texture: the old node goes, and the null makes the next step build
    // a new one. Otherwise one node serves all taps.
    if (particles && particles->getTexture() != texture) {
        particles->removeFromParent();
        particles = nullptr;
    }
    if (!particles) {
        particles = makeTapParticles(texture);
        above->addChild(particles, 10, name);
    }
    // Touches count y from the top and nodes from the bottom: at a design height of 768, a touch
    // at 100 lands at 668.
    particles->setPosition(placeInView.x, stage::view().getDesignSize().height - placeInView.y);
    particles->restart();
}

// --- coins for an e-mail address

void ZumoraGame::getFreeCoinsByEmail(int coins, bool invalid)
{
    const auto answered = [this, coins](AlertView* alert, int button, const std::string* text) {
        // The alert is created with new and owned by nobody until answered; this deletes it on
        // each way out, after a repeated question has been shown.
        const std::unique_ptr<AlertView> gone(alert);
        if (button != 1)
            return;
        // A null text is treated like an invalid address.
        const std::string address = text ? validateEmail(*text) : std::string();
        if (!address.empty()) {
            sendFreeCoinsByEmail(coins, address);
            return;
        }
        SoundManager::getInstance().vibrate(0.4f);
        // Asks again under the other title, until an address passes or the player presses another
        // button.
        getFreeCoinsByEmail(coins, true);
    };
    auto* alert = new AlertView(invalid ? "ALERT_COINS_BY_EMAIL_INVALID_TITLE"
                                        : "ALERT_COINS_BY_EMAIL_TITLE",
                                "ALERT_COINS_BY_EMAIL_BODY", AlertView::TextCompletion(answered),
                                {"ALERT_COINS_BY_EMAIL_CANCEL", "ALERT_COINS_BY_EMAIL_OK"});
    alert->setTextField(LocalizedString("ALERT_COINS_BY_EMAIL_PLACEHOLDER"),
                        AlertViewKeyboardType::EmailAddress);
    alert->show();
}

void ZumoraGame::sendFreeCoinsByEmail(int coins, const std::string& email)
{
    // The notice waits for the backend's answer; on failure its body is the error's own message.
    parse_CallFunc("sendUniqueGiftForUserByEmail", {{"email", email}, {"coins", coins}},
                   [](ParseHandle, const ParseError* error) {
                       showNotice("ALERT_COINS_BY_EMAIL_SENT_TITLE",
                                  error ? error->message : "ALERT_COINS_BY_EMAIL_SENT_BODY",
                                  "ALERT_COINS_BY_EMAIL_SENT_OK");
                   });
}
