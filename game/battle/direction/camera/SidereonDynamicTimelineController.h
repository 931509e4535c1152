#pragma once
#include "game/battle/direction/camera/Bystanders.h"
#include "game/battle/direction/camera/SidereonDynamicTimelineAssets.h"
#include "game/framework/component/ControllerBase.h"

// Keeps the camera moving while the player chooses: close-up, wide shot, rest, close-up, wide shot, and again.
// The layout gives each shot its direction; it stands where it sees its units and their HUDs between the bars.
// Close-ups show the ally who chooses and her rivals: meanwhile her friends stand aside.
class SidereonDynamicTimelineController : public ControllerBase {
public:
  using Puppets = std::vector<engine::Ref<BattlePuppet>>;

  void OnInitialization() override;
  void OnClose() override { Stop(); }

  // Only a random one goes on after its first timeline.
  SidereonDynamicTimelineController& SetRandom(bool isRandom);
  // Nothing while it plays. The number is the position of the ally who chooses.
  void PlayRandomSequenceCameraWork(const Puppets& allyPuppets, const Puppets& rivalPuppets, int positionNumber);
  // Also ends the random mode.
  void Stop();

  // One timeline alone.
  SidereonDynamicTimelineController& SetTimelineKind(SidereonTimelineKind kind);
  SidereonDynamicTimelineController& SetDirectionIndex(int index);
  SidereonDynamicTimelineController& SetPosition(int positionNumber);
  SidereonDynamicTimelineController& SetCameraWork(const Puppets& allyPuppets, const Puppets& rivalPuppets);
  SidereonDynamicTimelineController& SetRandomCameraWork(SidereonTimelineKind kind);
  // Only in the dynamic camera mode.
  void Play();
  SidereonTimelineKind CurrentKind() const { return _currentKind; }

private:
  // As laid out.
  struct Shot {
    engine::Ref<engine::VirtualCamera> Camera;
    engine::Quat Rotation;
    float FieldOfView = 0;
  };

  void PlayNext();
  void SetTimeline(const engine::Ref<engine::Timeline>& timeline);
  void StopShot();
  engine::Ref<BattlePuppet> Chooser() const;
  // Where the shots stand.
  void FrameShots();
  void Aim(const Shot& shot) const;
  bool IsCloseUp(const Shot& shot) const;

  engine::Ref<engine::Director> _director;
  engine::Ref<SidereonDynamicTimelineAssets> _timelineAssets;
  engine::Ref<engine::Transform> _singleCameraGroup;  // the close-ups
  engine::Vec4 _bars;                                 // what they cover at the left, below, at the right and above
  engine::Vec4 _tallBars;                    // the same in a tall window, but below and above as shares of its height
  engine::Vec3 _tallCloseUpTurn, _tallTurn;  // how far a shot turns there: down and to the side, in degrees
  float _tallFieldOfView = 50;
  std::vector<Shot> _shots;
  bool _isRandom = true;
  SidereonTimelineKind _currentKind{};
  int _directionIndex = 0;
  int _positionNumber = 1;
  Puppets _allyPuppets, _rivalPuppets;
  int _playState = 0;  // the place in the cycle
  bool _isChoosing = false;
  Bystanders _bystanders;
  FIELDS_ON(ControllerBase, _director, _timelineAssets, _singleCameraGroup, _bars, _tallBars, _tallCloseUpTurn,
            _tallTurn, _tallFieldOfView)
};
