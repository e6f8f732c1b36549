/*
 * Forwards creation, start and stop to the activity over JNI; the object keeps no state, and only
 * creation passes arguments, the position.
 */
#include "platform/android/ActivityIndicator.h"

#include "platform/android/Jni.h"

ActivityIndicator::ActivityIndicator(stage::Vec2 position)
{
    jni::callActivity("ActivityIndicator_create", "(FF)V", {position.x, position.y});
}

void ActivityIndicator::startAnimating()
{
    jni::callActivity("ActivityIndicator_startAnimating", "()V");
}

void ActivityIndicator::stopAnimating()
{
    jni::callActivity("ActivityIndicator_stopAnimating", "()V");
}
