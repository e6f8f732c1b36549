// What a machine tells its player in the message window.

#include "remote/CampaignManager.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "ui/text/LocalizedString.h"

void ZDMainScene::showActiveMessage(const std::string& text, ZDMessageWindow::TransitionStyle style,
                                    float seconds)
{
    messages->showActiveMessage(text, style, seconds);
}

void ZDMainScene::showActiveMessages(const std::vector<std::string>& texts,
                                     ZDMessageWindow::TransitionStyle style, float seconds)
{
    messages->showActiveMessages(texts, style, seconds);
}

void ZDMainScene::askPlayer(const std::string& text, ZDMessageWindow::TransitionStyle style,
                            float seconds)
{
    // Kept in the window as its request, besides being shown for the given time.
    messages->request = text;
    showActiveMessage(text, style, seconds);
}

void ZDMainScene::setClearMessageStyle(ZDMessageWindow::TransitionStyle style)
{
    messages->clearStyle = style;
}

void ZDMainScene::clearActiveMessage(float delay) { messages->clear(delay); }

void ZDMainScene::onEnter()
{
    GameScene::onEnter();
    // Loaded before the window is cleared, so that its next question for an idle text finds the
    // wishes.
    loadMessages();
    messages->clear(0);
}

void ZDMainScene::loadMessages()
{
    // Replaces the list instead of adding to it: entering again leaves two wishes, not four.
    idleMessages.wishes = {LocalizedString("MW_GOOD_LUCK_01"), LocalizedString("MW_GOOD_LUCK_02")};
}

// The campaigns are gathered on every call, so one that has begun or ended counts from the next
// message on.
std::string ZDMainScene::getNextMWMessage() { return idleMessages.next(activeCampaignsMessages()); }

std::vector<std::string> ZDMainScene::activeCampaignsMessages() const
{
    CampaignManager& campaigns = CampaignManager::getInstance();
    std::vector<std::string> texts;
    // A message is judged after its cleaning. One with nothing left is dropped, so it cannot be
    // drawn as a blank turn, and if all are dropped the wishes follow each other.
    for (const std::string& campaign : campaigns.activeCampaigns())
        if (const std::string message = messageForDisplay(campaigns.messageOf(campaign));
            !message.empty())
            texts.push_back(message);
    return texts;
}

void ZDMainScene::tournamentOver()
{
    showActiveMessages(
        {LocalizedString("TOURNAMENT_IS_OVER"), LocalizedString("TOURNAMENT_WAIT_RESULTS")},
        ZDMessageWindow::Slide, 1);
}
