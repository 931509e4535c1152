#pragma once
#include "engine/math/Curve.h"
#include "engine/math/Gradient.h"
#include "engine/render/QuadBuffer.h"
#include "engine/render/Renderer.h"

namespace engine {

namespace detail {
struct FrameStep;
}

enum class StopAction { None, Deactivate };
ENUM_NAMES(StopAction, None, Deactivate)

// Where particles are born and which way they go: from one point to all sides, upwards within an angle, outwards from
// within a ball, upwards from within a box.
enum class ParticleShape { Point, Cone, Sphere, Box };
ENUM_NAMES(ParticleShape, Point, Cone, Sphere, Box)

// Whether a particle faces the camera, lies flat on the world's ground, or stands in the x-y plane of its object.
enum class ParticleFacing { Camera, Ground, Own };
ENUM_NAMES(ParticleFacing, Camera, Ground, Own)

// <Record id="Bursts[]" Time="0.5" Count="20"/>
struct ParticleBurst {
  float Time = 0;
  int Count = 0;
  FIELDS(Time, Count)
};

struct SimulateOptions {
  bool Children = true;  // all effects below too
  bool Restart = true;   // from the beginning
};

// A particle effect. Each particle is a sprite, or a soft dot. With a material of the shader
// "Effect/Add" they shine, else they cover what is behind them.
class Particles : public Renderer {
public:
  // Seconds into the effect; a loop starts again from 0.
  float Time() const;
  // For how long particles are born.
  float Duration() const { return _duration; }
  void SetDuration(float seconds) { _duration = seconds; }
  // How long a particle lives.
  float Lifetime() const { return _lifetime; }
  void SetLifetime(float seconds) { _lifetime = seconds; }
  float SimulationSpeed() const { return _simulationSpeed; }
  void SetSimulationSpeed(float speed) { _simulationSpeed = speed; }
  bool Loop() const { return _loop; }
  void SetLoop(bool loops) { _loop = loops; }
  // At each activation.
  bool PlayOnStart() const { return _playOnStart; }
  void SetPlayOnStart(bool plays) { _playOnStart = plays; }
  // Looks different each time; else the same seed gives the same picture.
  bool AutoSeed() const { return _autoSeed; }
  int Seed() const { return _seed; }
  void SetSeed(int seed) { _seed = seed; }
  // Once the last particle has died, also of the effects below that come to an end.
  engine::StopAction StopAction() const { return _stopAction; }
  void SetStopAction(engine::StopAction action) { _stopAction = action; }
  // Until the last particle has died.
  bool IsPlaying() const { return _state == State::Playing; }
  Ref<engine::Renderer> Renderer() { return *this; }

  // Each particle takes one of its colours.
  void SetStartColor(Gradient color) { _startColor = std::move(color); }
  void SetStartSize(float size) { _startSize = size; }
  // Particles a second.
  void SetRate(float rate) { _rate = rate; }

  // `children`: all effects below too.
  void Play(bool children = true);
  // Without `clear` the living particles finish.
  void Stop(bool children = true, bool clear = false);
  // Moves on by that time and rests there. The way of a particle does not depend on the length of the steps.
  void Simulate(float seconds, SimulateOptions options = {});

  engine::Bounds Bounds() const override;
  void Collect(const detail::View& view, detail::DrawList& list) override;
  void Prepare(const detail::DrawEntry& entry, detail::Look& look) override;
  void Draw(const detail::View& view, const detail::DrawEntry& entry) override;
  void OnActivate() override;
  void OnDeactivate() override;
  FIELDS_ON(Renderer, AS(Duration, _duration), AS(Lifetime, _lifetime), AS(SimulationSpeed, _simulationSpeed),
            AS(Loop, _loop), AS(PlayOnStart, _playOnStart), AS(AutoSeed, _autoSeed), AS(Seed, _seed),
            AS(StopAction, _stopAction), AS(StartColor, _startColor), AS(StartSize, _startSize),
            AS(StartSpeed, _startSpeed), AS(Variety, _variety), AS(Rate, _rate), AS(Bursts, _bursts), AS(Shape, _shape),
            AS(Angle, _angle), AS(Radius, _radius), AS(Box, _box), AS(InWorld, _inWorld), AS(Gravity, _gravity),
            AS(SizeOverLife, _sizeOverLife), AS(SpeedOverLife, _speedOverLife), AS(ColorOverLife, _colorOverLife),
            AS(Sprite, _sprite), AS(Unscaled, _unscaled), AS(Facing, _facing), AS(Tilt, _tilt),
            AS(TiltRange, _tiltRange), AS(Spin, _spin), AS(Stretch, _stretch), AS(NearFade, _nearFade))

private:
  enum class State { Stopped, Playing, Paused, Ending };
  struct Particle {
    Vec3 Place, Velocity;
    Color Tint;
    float Size = 0, Lifetime = 0, Age = 0;
    float Tilt = 0;
  };

  template <class F>
  void ForAll(bool children, F call);
  void Start();
  void Rewind();
  void Clear();
  bool IsEmitting() const;
  bool WaitsForParts() const;
  void Advance(float seconds);
  void Emit(float seconds, float ago);
  void Bear(float ago);
  void Place(Particle& particle);
  void Move(Particle& particle, float seconds) const;
  float SizeOf(const Particle& particle) const;
  // Its width and height for a size of 1, as ways in the world.
  std::pair<Vec3, Vec3> SidesOf(const Particle& particle, const Mat4& toWorld, Vec3 right, Vec3 up) const;
  Mat4 ToWorld() const;
  float Chance();
  static void StepAll();
  static const detail::FrameStep stepping;

  float _duration = 5;
  float _lifetime = 1;
  float _simulationSpeed = 1;
  bool _loop = false;
  bool _playOnStart = true;
  bool _autoSeed = true;
  int _seed = 0;
  engine::StopAction _stopAction = engine::StopAction::None;
  Gradient _startColor;
  float _startSize = 1;
  float _startSpeed = 1;
  float _variety = 0;  // 0…1: by which share life, size and speed of a particle may fall short
  float _rate = 10;
  std::vector<ParticleBurst> _bursts;
  ParticleShape _shape = ParticleShape::Point;
  float _angle = 25;  // degrees between the cone's axis and its side
  float _radius = 0;  // of the ball or the foot of the cone
  Vec3 _box{1, 1, 1};
  bool _inWorld = false;                // particles stay behind when the effect moves
  float _gravity = 0;                   // units a second², towards the world's ground
  Curve _sizeOverLife, _speedOverLife;  // factors over 0…1
  Gradient _colorOverLife;
  Ref<engine::Sprite> _sprite;
  bool _unscaled = false;  // runs in real time, also while the game stands still
  ParticleFacing _facing = ParticleFacing::Camera;
  float _tilt = 0, _tiltRange = 0;  // degrees against the clock at birth, and how many more or less it may be
  float _spin = 0;                  // degrees a second
  float _nearFade = 0;              // how far from the camera particles begin to fade; half-way to it they are gone
  float _stretch = 0;               // above 0 its top points along its way, and it is that many times as long

  State _state = State::Stopped;
  float _age = 0;  // since the start or, in a loop, since its last turn
  bool _isStopping = false;
  float _due = 1;  // particles that the rate has promised
  int _sown = 0;   // the automatic seed
  uint32_t _random = 0;
  Vec3 _fall;  // gravity as the particles feel it
  std::vector<Particle> _particles;
  int _changes = 0;
  detail::QuadBuffer _quads;
};

}  // namespace engine
