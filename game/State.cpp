/*
 * Backend reads and writes transfer nothing and run their completion before returning, so it must
 * not be empty.
 */
#include "game/State.h"

#include "stage/Events.h"

State::State() = default;
State::~State() = default;

void State::readStateFrom(const ValueMap&) {}
void State::reset() {}
void State::getCurrentState(ValueMap&) const {}
void State::readParseState(std::function<void()> completion) { completion(); }
void State::writeParseState(std::function<void()> completion) { completion(); }
int State::getDsReturnDayCount() { return dsReturnDayCount; }
