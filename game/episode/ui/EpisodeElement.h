#pragma once
#include "game/episode/EpisodeEngine.h"
#include "game/script/ui/UIElement.h"

namespace Corvane::EpisodeEngine {

// An element of the script's interface that reaches the episode's engine.
template <class Element = ScriptEngine::UIElement>
using EpisodeElement = ScriptEngine::UIElementOf<EpisodeEngine, Element>;

}  // namespace Corvane::EpisodeEngine
