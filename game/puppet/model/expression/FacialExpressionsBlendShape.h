#pragma once
#include "game/puppet/assets/FacialExpressionsData.h"
#include "game/puppet/model/expression/BlendShapeChanger.h"

namespace Corvane::Core3d {

// Expressions, blinking and speaking, as weights of the blend shapes of seven meshes. A mesh that a face lacks is left
// out.
class FacialExpressionsBlendShape {
public:
  using FaceEntity = FacialExpressionsData::FacialExpressions::FaceEntity;
  using ChangeKind = BlendShapeChangerBase::ChangeKind;
  using Skin = Ref<engine::SkinnedRenderer>;

  struct SkinnedMeshHolder {
    Skin EyeBrow, EyeLid, EyeHigL, EyeIrsL, EyeHigR, EyeIrsR, Mouth;
  };

  // Finds the meshes below the parent, which it is a member of.
  void Initialization(engine::Component& parent);
  const SkinnedMeshHolder& Holder() const { return _holder; }
  // The last mesh that has a shape of that group.
  static Skin GetHolderParameter(std::string_view groupName, const std::vector<Skin>& meshes);

  // Every shape that the expression does not name goes to 0. Only the latest change calls back.
  void Change(const FaceEntity& faceEntity, float duration, ChangeKind kind, engine::Callback callback);
  void Reset();
  void Stop();

  struct BlinkPace {
    float CloseIntervalMin = 0.2f, CloseIntervalMax = 3;
    float Time = 0.1f;  // seconds to close and to open
  };

  bool IsBlink() const { return _blink.Loop.IsRunning(); }
  const BlinkPace& Pace() const { return _blink.Pace; }
  void Blink();
  void StopBlink();
  void PauseBlink();
  void ResumeBlink();
  void SetBlinkSetting(const BlinkPace& pace) { _blink.Pace = pace; }

  bool IsSpeak() const { return _mouthMotion.Loop.IsRunning(); }
  void Speak();
  void StopSpeak();
  void PauseSpeak();
  void ResumeSpeak();
  void SetSpeakSetting(float time) { _mouthMotion.Time = time; }

private:
  struct BlinkHolder {
    int ShapeIndex = 0;
    BlinkPace Pace;
    bool PauseFlag = false;
    RoutineSlot Loop;
    Ref<BlendShapeChanger> Changer;  // only during a blink: afterwards it serves others
  };
  struct MouthMotionHolder {
    int ShapeIndex = 21;
    float Time = 0.15f;  // seconds of one opening
    bool PauseFlag = false;
    RoutineSlot Loop;
  };

  BlendShapeChanger& IdleChanger();
  void CountDown();
  static engine::Routine BlinkLoop(engine::Component& parent, FacialExpressionsBlendShape* self);
  static engine::Routine SpeakLoop(engine::Component& parent, FacialExpressionsBlendShape* self);

  SkinnedMeshHolder _holder;
  Ref<engine::Component> _parent;
  engine::Callback _callback;
  int _callbackCount = 0;
  std::vector<Ref<BlendShapeChanger>> _changerList;
  BlinkHolder _blink;
  MouthMotionHolder _mouthMotion;
};

}  // namespace Corvane::Core3d
