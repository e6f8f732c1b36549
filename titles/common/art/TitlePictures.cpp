#include "titles/common/art/TitlePictures.h"

#include "shell/SoundManager.h"
#include "slot/machine/TitleFiles.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/nodes/Sprite.h"
#include "ui/Sounds.h"
#include "ui/actions/EffectActions.h"
#include "ui/sheets/AssetNames.h"

namespace {

std::string wholeName(const ZDReelsNode& title, const std::string& name, const char* extension)
{
    // A dot anywhere means a whole name. With the short code "ab", "wild" becomes "ab_s_wild.png",
    // while "ab_a_coin_01.png" stays as it is.
    return name.find('.') != name.npos ? name : title.replaceShort("%s_s_") + name + extension;
}

int soundOf(const ZDReelsNode& title, const std::string& file)
{
    // An empty name never reaches the title's lookup, so it can serve as silence in a declaration.
    return file.empty() ? noSound : title.sound(file);
}

}

std::string titlePictureName(const ZDReelsNode& title, const std::string& name)
{
    return wholeName(title, name, ".png");
}

stage::Sprite* titlePicture(const ZDReelsNode& title, const std::string& name, stage::Vec2 position,
                            stage::Vec2 anchor)
{
    stage::Sprite* picture = title.getGameSprite(titlePictureName(title, name), {});
    // A sprite with an empty rectangle still takes a position, an anchor and actions.
    if (!picture)
        picture = stage::create<stage::Sprite>(title.gameTexture(), stage::Rect());
    picture->setPosition(position);
    picture->setAnchorPoint(anchor);
    return picture;
}

stage::FiniteTimeAction* titleAnimation(const ZDReelsNode& title, const std::string& frames,
                                        FrameRun run)
{
    if (auto* const animation = title.getGameAnimation(frames, run.first, run.last, run.perSecond))
        return stage::playFrames(animation);
    // Keeps the steps that follow in a sequence on time when the frames can't be loaded.
    return stage::wait(run.seconds());
}

std::string titleFont(const ZDReelsNode& title, const std::string& name)
{
    return titleFile(Sname(wholeName(title, name, ".fnt")));
}

void playTitleSound(const ZDReelsNode& title, const std::string& file)
{
    playSound(soundOf(title, file));
}

stage::FiniteTimeAction* titleSoundAction(const ZDReelsNode& title, const std::string& file)
{
    return stage::create<PlaySoundAction>(soundOf(title, file), false);
}

void fadeInTitleMusic(const ZDReelsNode& title, const std::string& file)
{
    // No file means the music that is playing goes on untouched.
    if (file.empty())
        return;
    SoundManager::getInstance().setBackgroundMusic(title.sound(file));
    SoundManager::getInstance().fadeInBackgroundMusic();
}
