#pragma once
#include "game/script/fwd.h"

// Several of these bear the names of services of the game, so they stay in their namespace.
namespace Corvane::EpisodeEngine {

class ActorManager;
class CameraManager;
class ConditionManager;
class EpisodeEffectManager;
class EpisodeEngine;
class EpisodeSoundManager;
class ImageManager;
class LabelManager;
class MessageManager;
class PostProcessManager;
class ResourceManager;
class SelectionManager;
class SpineManager;
class UiBreakIcon;
class UiDirectionWindow;
class UiManager;
class UiMessageWindow;
class UiSelectionWindow;
class UiTitleWindow;
class UiTransitionImage;
struct SoundFile;

}  // namespace Corvane::EpisodeEngine
