/*
 * Bears, moves and draws the particles of an effect. StepAll advances those that play once a
 * frame; Advance first moves the old particles and drops the dead, then bears new ones, each aged
 * by the time since its birth, so that the length of frames hardly shows. An effect goes from
 * Playing to Ending when nothing is left to come or to see, and to Stopped once StepAll has dealt
 * with its stop action. Draw writes a quad for each particle, facing as the effect demands.
 */
#include "engine/render/Particles.h"

#include <limits>
#include <numbers>

#include "engine/animation/LiveList.h"
#include "engine/app/Frame.h"
#include "engine/app/Time.h"
#include "engine/math/Numbers.h"
#include "engine/math/Random.h"
#include "engine/object/SceneObject.h"
#include "engine/render/Camera.h"
#include "engine/render/Reach.h"
#include "engine/render/SoftDot.h"

namespace engine {

REGISTER(Particles);

namespace {

constexpr size_t MostParticles = 5000;  // of one effect; more are not born
// Keeps a duration of 0 from dividing by zero in Advance and from making turns that take no time.
constexpr float ShortestTurn = 0.01f;
// No numbers of a file or a caller may hold up the frame.
constexpr float LongestStep = 10000, MostTurnsOfStep = 200;
constexpr int MostStepsOfMove = 500;

detail::LiveList<Particles> live;

// A direction by its height (-1…1) and the turn about the upright axis (0…1).
Vec3 Direction(float height, float turn) {
  // The root is kept from a negative number when rounding takes the height a little beyond 1.
  float side = std::sqrt(std::max(0.0f, 1 - height * height)), angle = turn * 2 * std::numbers::pi_v<float>;
  return {side * std::cos(angle), height, side * std::sin(angle)};
}

float FactorAt(const Curve& curve, float time) { return curve.Keys().empty() ? 1 : curve.At(time); }

}  // namespace

const detail::FrameStep Particles::stepping(detail::Moment::Animators, StepAll);

void Particles::OnActivate() {
  Renderer::OnActivate();
  live.Add(*this);
  if (_playOnStart) Start();
}

void Particles::OnDeactivate() {
  Renderer::OnDeactivate();
  live.Remove(*this);
  Clear();
  _state = State::Stopped;
}

template <class F>
void Particles::ForAll(bool children, F call) {
  if (!children) return call(*this);
  for (auto& particles : SceneObject()->GetBelow<Particles>()) call(*particles);
}

// An effect that is about to end begins anew beside its last particles.
void Particles::Start() {
  bool isOver = !IsEmitting() && _particles.empty();
  // Playing on and going on after a pause leave age and dice alone. Anything else rewinds, but
  // does not clear, so old particles live on beside the new.
  bool isUnderWay = (_state == State::Playing && !_isStopping) || (_state == State::Paused && !isOver);
  if (!isUnderWay) {
    // Drawn here and not in Rewind, so that Simulate with Restart repeats the same course.
    if (_autoSeed) _sown = Random::Int(0, std::numeric_limits<int>::max());
    Rewind();
  }
  _state = State::Playing;
}

void Particles::Rewind() {
  _age = 0;
  // One is due from the beginning, so the first particle is born at once and not after 1 / _rate
  // seconds.
  _due = 1;
  _isStopping = false;
  _random = static_cast<uint32_t>(_autoSeed ? _sown : _seed);
}

void Particles::Clear() {
  _particles.clear();
  // Tells Prepare that the picture is another.
  _changes++;
}

void Particles::Play(bool children) {
  ForAll(children, [](Particles& particles) { particles.Start(); });
}

void Particles::Stop(bool children, bool clear) {
  ForAll(children, [clear](Particles& particles) {
    if (particles._state == State::Stopped) return;
    particles._isStopping = true;
    if (clear) particles.Clear();
    // Without clearing, even a paused effect plays again, so that its last particles can die. With
    // clearing nothing is left to wait for, and the next StepAll ends it.
    particles._state = clear ? State::Ending : State::Playing;
  });
}

void Particles::Simulate(float seconds, SimulateOptions options) {
  ForAll(options.Children, [=](Particles& particles) {
    if (options.Restart) particles.Clear();
    if (options.Restart) particles.Rewind();
    particles.Advance(seconds);
    // Set after Advance, which may have chosen Ending; a simulated effect stays paused until Play
    // or Stop.
    particles._state = State::Paused;
  });
}

// The age of an effect that does not loop goes on growing while its last particles live, hence the
// limit.
float Particles::Time() const { return std::min(_age, _duration); }

bool Particles::IsEmitting() const { return !_isStopping && (_loop || _age < std::max(_duration, ShortestTurn)); }

void Particles::Advance(float seconds) {
  float left = std::min(seconds * _simulationSpeed, LongestStep);
  // Negated so that NaN ends here too, with zero and negative times.
  if (!(left > 0)) return;
  _changes++;
  _fall = Vec3{0, -_gravity, 0};
  // Particles that move with the object are kept in its space, so gravity is turned back to point
  // down in the world.
  if (!_inWorld) _fall = Inverse(Transform()->Rotation()) * _fall;
  for (Particle& particle : _particles) Move(particle, left);
  // The dead go before new ones are born, which makes room below MostParticles.
  std::erase_if(_particles, [](const Particle& particle) { return particle.Age >= particle.Lifetime; });

  float turn = std::max(_duration, ShortestTurn);
  // Whole turns whose particles have all died by now.
  float over = std::floor(left / turn - Clamp(_lifetime / turn, 0.0f, MostTurnsOfStep) - 1);
  // With turns of 1 s, a lifetime of 2 s and 100 s to go, over is 100 − 2 − 1 = 97 and only the
  // last 3 s are played. As whole turns are taken away, the place within the turn stays right.
  if (_loop && !_isStopping && over > 0) left -= over * turn;
  while (left > 0 && IsEmitting()) {
    if (_age >= turn) _age = 0;
    // A part ends with its turn at the latest, so that bursts come again in each turn. What is
    // left of the step is also how long ago the part began.
    float part = std::min(left, turn - _age);
    Emit(part, left);
    _age += part;
    left -= part;
  }
  // Time after the last birth still counts for the age.
  _age += left;
  if (_loop && !_isStopping && _age >= turn) _age = 0;
  if (!IsEmitting() && _particles.empty()) _state = State::Ending;
}

// Bears the particles of a part of the time that began so long ago.
void Particles::Emit(float seconds, float ago) {
  for (const ParticleBurst& burst : _bursts) {
    // The beginning belongs to the part and the end to the next one, so a burst on the border
    // comes once.
    if (burst.Time < _age || burst.Time >= _age + seconds) continue;
    // Limited beforehand, so that a huge count does not keep the loop busy with births that Bear
    // refuses.
    int count = std::min(burst.Count, static_cast<int>(MostParticles - _particles.size()));
    for (int i = 0; i < count; i++) Bear(ago - (burst.Time - _age));
  }
  // Also keeps the division by _rate below from zero.
  if (!(_rate > 0)) return;
  _due = std::min(_due + _rate * seconds, static_cast<float>(MostParticles));
  // Oldest first. With a rate of 10, a part of 0.25 s that ends now and _due at 1, _due becomes
  // 3.5 and the particles are 0.25, 0.15 and 0.05 s old. The 0.5 left over makes the next one
  // follow at the same distance.
  for (; _due >= 1; _due--) Bear(ago - seconds + (_due - 1) / _rate);
}

void Particles::Bear(float ago) {
  if (_particles.size() >= MostParticles) return;
  // Only ever takes away: 10 with a variety of 0.3 gives 7 to 10. The order of the calls to Chance
  // is part of what a seed looks like; a call added or moved changes all that follows.
  auto vary = [this](float value) { return value * (1 - _variety * Chance()); };
  Particle particle;
  particle.Lifetime = vary(_lifetime);
  particle.Size = vary(_startSize);
  particle.Tint = _startColor.At(Chance());
  particle.Tilt = _tilt + (_tiltRange != 0 ? _tiltRange * (Chance() * 2 - 1) : 0);
  Place(particle);
  // Place has set a direction of length 1, so it has to come first.
  particle.Velocity *= vary(_startSpeed);
  // Put into the world once, at birth; later moves of the object leave the particle behind.
  if (_inWorld) {
    const Mat4& matrix = Transform()->WorldMatrix();
    particle.Place = matrix.Point(particle.Place);
    particle.Velocity = matrix.Direction(particle.Velocity);
  }
  Move(particle, ago);
  // One that has outlived its time already is not kept, nor one without a lifetime, so that Draw
  // divides by lifetimes above 0.
  if (particle.Age < particle.Lifetime) _particles.push_back(particle);
}

// Gives it its place and direction.
void Particles::Place(Particle& particle) {
  float height = Chance(), turn = Chance(), distance = Chance();
  switch (_shape) {
    case ParticleShape::Point:
      particle.Velocity = Direction(height * 2 - 1, turn);
      break;
    case ParticleShape::Sphere:
      particle.Velocity = Direction(height * 2 - 1, turn);
      // The cube root spreads them evenly through the ball: half the radius holds an eighth of the
      // volume, and a distance of 0.125 gives just that half.
      particle.Place = particle.Velocity * (_radius * std::cbrt(distance));
      break;
    case ParticleShape::Cone:
      // Even heights between the cone's edge and straight up cover the cap evenly: 60 degrees give
      // heights from 0.5 to 1, and 0 degrees send all of them up.
      particle.Velocity = Direction(LerpFree(std::cos(_angle * std::numbers::pi_v<float> / 180), 1, height), turn);
      // They start on a level disc. The square root does for its area what the cube root does for
      // the ball.
      particle.Place = Direction(0, Chance()) * (_radius * std::sqrt(distance));
      break;
    case ParticleShape::Box:
      particle.Velocity = {0, 1, 0};
      particle.Place = Scale(_box, Vec3{height, turn, distance} - Vec3{0.5f, 0.5f, 0.5f});
      break;
  }
}

// Exact for steady speed; a changing one is followed in short steps.
void Particles::Move(Particle& particle, float seconds) const {
  constexpr float shortStep = 0.02f;
  seconds = std::min(seconds, particle.Lifetime - particle.Age);
  // A step of 0.05 s becomes 3 short ones. Beyond 10 s the limit is reached and the steps grow
  // longer instead of more.
  int steps = _speedOverLife.Keys().empty() ? 1 : Clamp(ToInt(std::ceil(seconds / shortStep)), 1, MostStepsOfMove);
  float step = seconds / static_cast<float>(steps);
  for (int i = 0; i < steps; i++) {
    // Falling speed grows evenly with age, so its value in the middle of a step gives the exact
    // way: a fall of 10 over 2 s from birth makes 10 · 1 · 2 = 20, in one step or in many.
    float middle = particle.Age + step / 2;
    float factor = FactorAt(_speedOverLife, middle / particle.Lifetime);
    particle.Place += (particle.Velocity * factor + _fall * middle) * step;
    particle.Age += step;
  }
}

// The same on every machine, and apart from the dice of the game.
float Particles::Chance() {
  _random = _random * 747796405u + 2891336453u;
  uint32_t word = ((_random >> ((_random >> 28) + 4)) ^ _random) * 277803737u;
  // The upper 24 bits fit into a float without rounding; divided by the largest of them, they give
  // 0…1 with both ends included.
  return static_cast<float>((word >> 22 ^ word) >> 8) / 16777215.0f;
}

float Particles::SizeOf(const Particle& particle) const {
  // The length of the object's x axis stands for its scale, also where the axes differ.
  float scale = Length(Transform()->WorldMatrix().Direction({1, 0, 0}));
  return particle.Size * scale * FactorAt(_sizeOverLife, particle.Age / particle.Lifetime);
}

std::pair<Vec3, Vec3> Particles::SidesOf(const Particle& particle, const Mat4& toWorld, Vec3 right, Vec3 up) const {
  float turn = (particle.Tilt + _spin * particle.Age) * DegreesToRadians;
  if (_stretch > 0) {
    float factor = FactorAt(_speedOverLife, particle.Age / particle.Lifetime);
    Vec3 way = toWorld.Direction(particle.Velocity * factor + _fall * particle.Age);
    // Turns the upper side towards the way as seen on the plane: a way straight to the right gives
    // −90 degrees, and the upper side then points right. Tilt and spin have no say here.
    turn = std::atan2(-Dot(way, right), Dot(way, up));
  }
  float sine = std::sin(turn), cosine = std::cos(turn);
  return {right * cosine + up * sine, (up * cosine - right * sine) * (_stretch > 0 ? _stretch : 1)};
}

Mat4 Particles::ToWorld() const { return _inWorld ? Mat4() : Transform()->WorldMatrix(); }

Bounds Particles::Bounds() const {
  detail::Reach reach;
  for (const Particle& particle : _particles) reach.Add(ToWorld().Point(particle.Place), SizeOf(particle) / 2);
  return reach.IsEmpty() ? Renderer::Bounds() : reach.Bounds();
}

void Particles::Collect(const detail::View& view, detail::DrawList& list) {
  if (!_particles.empty()) Renderer::Collect(view, list);
}

void Particles::Prepare(const detail::DrawEntry& entry, detail::Look& look) {
  Renderer::Prepare(entry, look);
  // The count rises whenever particles move or are cleared, and so stands for the whole list.
  look.Add(_changes);
  look.Add(_sprite);
  if (_sprite && _sprite->Texture()) look.Add(_sprite->Texture()->Version());
}

void Particles::Draw(const detail::View& view, const detail::DrawEntry&) {
  bool hasPicture = _sprite && _sprite->Texture();
  Rect uv = hasPicture ? _sprite->Uv() : Rect(0, 0, 1, 1);
  // Height for each unit of width, so that a sprite of 64 by 32 gives 0.5 and keeps its form.
  float slimness = hasPicture && _sprite->Size().x > 0 ? _sprite->Size().y / _sprite->Size().x : 1;
  const engine::Transform& plane = _facing == ParticleFacing::Own ? *Transform() : *view.Camera->Transform();
  bool isFlat = _facing == ParticleFacing::Ground;
  Vec3 planeRight = isFlat ? Vec3{1, 0, 0} : plane.Right(), planeUp = isFlat ? Vec3{0, 0, 1} : plane.Up();
  Mat4 toWorld = ToWorld();
  size_t count = _particles.size() * detail::VerticesOfQuad;
  detail::QuadVertex* to = _quads.Write(count);
  for (const Particle& particle : _particles) {
    Vec3 middle = toWorld.Point(particle.Place);
    Color color = particle.Tint * _colorOverLife.At(particle.Age / particle.Lifetime);
    // Fades by the distance along the view: with _nearFade at 2, a particle is invisible up to 1,
    // half there at 1.5 and whole from 2 on.
    if (_nearFade > 0) color.A *= Clamp(Dot(middle - view.Position, view.Forward) / _nearFade * 2 - 1, 0.0f, 1.0f);
    float size = SizeOf(particle);
    auto [right, up] = SidesOf(particle, toWorld, planeRight, planeUp);
    for (Vec2 corner : detail::CornersOfQuad) {
      Vec3 place = middle + (right * (corner.x - 0.5f) + up * ((corner.y - 0.5f) * slimness)) * size;
      *to++ = detail::CornerVertex(place, corner, uv, color);
    }
  }
  _quads.Finish();
  unsigned texture = hasPicture ? _sprite->Texture()->GraphicsId() : detail::SoftDotFor(FirstMaterial());
  DrawQuads(view, texture, _quads, count);
}

bool Particles::WaitsForParts() const {
  if (_stopAction == engine::StopAction::None) return false;
  auto parts = SceneObject()->GetBelow<Particles>();
  // A part that loops and was not told to stop would never finish, so it is not waited for.
  return std::any_of(parts.begin(), parts.end(),
                     [](auto& part) { return part->IsPlaying() && (!part->_loop || part->_isStopping); });
}

// Pools wait for the object to become inactive.
void Particles::StepAll() {
  live.ForEach([](Particles& particles) {
    float seconds = particles._unscaled ? engine::Time::UnscaledDelta() : engine::Time::Delta();
    if (particles._state == State::Playing) particles.Advance(seconds);
    // Asked in each frame while the effect is ending, until the parts below have played out.
    if (particles._state != State::Ending || particles.WaitsForParts()) return;
    particles._state = State::Stopped;
    if (particles._stopAction == engine::StopAction::Deactivate) particles.SceneObject()->SetActive(false);
  });
}

}  // namespace engine
