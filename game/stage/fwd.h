/*
 * Lets headers name these types without their definitions, which is enough for pointers and
 * references but not for members held by value or calls.
 */
#pragma once

// The classes of this folder; see game/framework/fwd.h.
namespace Corvane::BackgroundCore3d {

class IStageLoader;
class PresetStageData;
class Stage;
class StageElement;
class StageEventReceiver;

}  // namespace Corvane::BackgroundCore3d

namespace BackgroundCore3d = Corvane::BackgroundCore3d;

class BackgroundBaseController;
class BackgroundController;
class BackgroundImageLoader;
class BackgroundSpriteLoader;
class CameraTimelineController;
class PostProcessController;
class VirtualCameraGroupController;
