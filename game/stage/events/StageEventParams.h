#pragma once
#include "engine/math/Numbers.h"
#include "engine/render/Shader.h"
#include "game/stage/scenery/StageEventReceiver.h"

// All that can be said to a stage.
namespace Corvane::BackgroundCore3d {

// Bits, so that a set of modes is a mask.
enum class Mode { Default = 1, Advent = 2 };
ENUM_NAMES(Mode, Default, Advent)
enum class AdventKind { None, Ally, Rival, Both };
ENUM_NAMES(AdventKind, None, Ally, Rival, Both)
// The element of a side, numbered as the server's.
enum class Attribute { None = -1, Default, Neutral, Fire, Thunder, Water, Light, Dark };

// Shows or hides all elements.
struct ChangeActiveParam : IStageEventParam {
  bool Active;
  explicit ChangeActiveParam(bool active = false) : Active(active) {}
  void Clear() override { Active = false; }
};

// These two follow the quality setting.
struct ChangeBurstParticleActiveParam : ChangeActiveParam {
  using ChangeActiveParam::ChangeActiveParam;
};
struct ChangeSpotlightActiveParam : ChangeActiveParam {
  using ChangeActiveParam::ChangeActiveParam;
};

struct ChangeBattleModeParam : IStageEventParam {
  BackgroundCore3d::Mode Mode{};
  Attribute AllyAttribute{}, RivalAttribute{};
  ChangeBattleModeParam() = default;
  ChangeBattleModeParam(BackgroundCore3d::Mode mode, Attribute ally, Attribute rival)
      : Mode(mode), AllyAttribute(ally), RivalAttribute(rival) {}
  bool Enable(BackgroundCore3d::Mode mode) const { return static_cast<int>(mode) & static_cast<int>(Mode); }
  void Clear() override { *this = {BackgroundCore3d::Mode::Default, Attribute::None, Attribute::None}; }
};

struct BrightnessParam : IStageEventParam {
  float Value;  // 1 is the stage's own
  explicit BrightnessParam(float value = 0) : Value(value) {}
  void Clear() override { Value = 0; }
};

struct ChangeSpeedParam : IStageEventParam {
  float Speed;
  explicit ChangeSpeedParam(float speed = 0) : Speed(speed) {}
  void Clear() override { Speed = 0; }
};

struct ChangeDegreeOfProgressParam : IStageEventParam {
  float Progress;
  explicit ChangeDegreeOfProgressParam(float progress = 0) : Progress(engine::Clamp(progress, 0, 1)) {}
  void Clear() override { Progress = 0; }
};

// Hangs something on the point of that name. It ends with the stage then.
struct AttachTransformParam : IStageEventParam {
  std::string TargetName;
  engine::Ref<engine::Transform> Transform;
  bool WorldPositionStays = false;
  AttachTransformParam() = default;
  AttachTransformParam(std::string targetName, engine::Ref<engine::Transform> transform,
                       bool worldPositionStays = false)
      : TargetName(std::move(targetName)), Transform(std::move(transform)), WorldPositionStays(worldPositionStays) {}
  void Clear() override { *this = {}; }
};

// The stage appends the points that characters may glance at.
struct HomeLookAtTransformParam : IStageEventParam {
  std::vector<engine::Ref<engine::Transform>>* TransformList;
  explicit HomeLookAtTransformParam(std::vector<engine::Ref<engine::Transform>>* transformList = nullptr)
      : TransformList(transformList) {}
  void Clear() override { TransformList = nullptr; }
};

// That camera takes the place and the values of the stage's own …
struct ReplaceCameraSettingsParam : IStageEventParam {
  engine::Ref<engine::Camera> TargetCamera;
  explicit ReplaceCameraSettingsParam(engine::Ref<engine::Camera> targetCamera = {})
      : TargetCamera(std::move(targetCamera)) {}
  void Clear() override { TargetCamera = nullptr; }
};
// … or of the one before its board.
struct ReplaceInformationCameraSettingsParam : ReplaceCameraSettingsParam {
  using ReplaceCameraSettingsParam::ReplaceCameraSettingsParam;
};

struct ReplaceCharacterLightParam : IStageEventParam {
  engine::Ref<engine::Light> TargetLight;
  explicit ReplaceCharacterLightParam(engine::Ref<engine::Light> targetLight = {})
      : TargetLight(std::move(targetLight)) {}
  void Clear() override { TargetLight = nullptr; }
};

// Sets a property of the materials that the stage offers for it. T = int, float, Color, Vec4 or Mat4.
template <class T>
struct ChangeShaderValueParam : IStageEventParam {
  int Id = 0;
  T Value{};
  ChangeShaderValueParam() = default;
  ChangeShaderValueParam(engine::Property property, T value) : Id(property.Id), Value(std::move(value)) {}
  void Clear() override { *this = {}; }
};
// The same for a texture, or a list of float, Color, Vec4 or Mat4.
template <class T>
struct ChangeShaderReferenceParam : ChangeShaderValueParam<T> {
  using ChangeShaderValueParam<T>::ChangeShaderValueParam;
};

}  // namespace Corvane::BackgroundCore3d
