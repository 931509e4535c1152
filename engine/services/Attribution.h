#pragma once
#include <string>

#include "engine/object/OrderedMap.h"
#include "engine/stream/Stream.h"

// Where installations come from. A recorder.
namespace engine::Attribution {

void Start(const std::string& token, bool isProduction);
// Answers in a later frame whether the event was taken.
void Event(const std::string& token, const OrderedMap<std::string, std::string>& parameters,
           CallbackOf<bool> done = {});

// For tests: what the service answers from now on.
void SetAccepts(bool accepts);

}  // namespace engine::Attribution
