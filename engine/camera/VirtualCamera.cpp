/*
 * Moves virtual cameras after their targets and turns the result into the view that brains show.
 * View does the work once per frame: it follows, then aims from the new place, then lets the noise
 * stage correct a copy of the pose. MoveAll runs it for the live cameras and picks the one to
 * show, while shots call View directly.
 */
#include "engine/camera/VirtualCamera.h"

#include <cmath>

#include "engine/animation/LiveList.h"
#include "engine/app/Time.h"
#include "engine/camera/NoiseStage.h"
#include "engine/object/SceneObject.h"
#include "engine/object/Transform.h"
#include "engine/stream/Link.h"

namespace engine {

REGISTER(VirtualCamera);

namespace {

detail::LiveList<VirtualCamera> liveCameras;

// The part of the rest that is done in that time, the same over many short frames as over a few long ones.
float DampedShare(float damping, float seconds) {
  constexpr float logOfHundred = 4.6051702f;
  // At seconds equal to damping 1 % is left, at half of it 10 %. Two such halves leave 0.1 * 0.1,
  // again 1 %, which is why the frame length does not matter.
  return damping > 0 ? 1 - std::exp(-logOfHundred * seconds / damping) : 1;
}

// The short way round.
float TurnBetween(float from, float to) { return std::remainder(to - from, 360.0f); }

}  // namespace

void VirtualCamera::GoAlong(float seconds, bool isFresh) {
  if (!_follow) return;
  Quat heading = _turnsWithTarget ? Quat::FromEuler(0, _follow->Euler().y, 0) : Quat();
  Vec3 position = Transform()->Position();
  Vec3 way = _follow->Position() + heading * _followOffset - position;
  float sideways = isFresh ? 1 : DampedShare(_dampX, seconds);
  float upwards = isFresh ? 1 : DampedShare(_dampY, seconds);
  Transform()->SetPosition(position + Scale(way, {sideways, upwards, sideways}));
}

void VirtualCamera::Aim(float seconds, bool isFresh) {
  if (!_lookAt) return;
  Vec3 direction = _lookAt->Position() + _lookAtOffset - Transform()->Position();
  // From the very place of the target there is no direction to look in, so the rotation stays.
  if (direction == Vec3()) return;
  Quat aimed = Quat::LookRotation(direction);
  if (isFresh) return Transform()->SetRotation(aimed);
  Vec3 from = Transform()->Euler(), to = aimed.Euler();
  // Up and down goes by DampY, sideways by DampX; the roll is set to 0 below.
  from.x += TurnBetween(from.x, to.x) * DampedShare(_dampY, seconds);
  from.y += TurnBetween(from.y, to.y) * DampedShare(_dampX, seconds);
  Transform()->SetRotation(Quat::FromEuler(from.x, from.y, 0));
}

const CameraView& VirtualCamera::View() {
  int64_t frame = Time::FrameCount();
  if (_movedIn == frame || !Transform()) return _view;
  // Fresh means not moved in the frame just before; such a camera jumps to its goal instead of
  // gliding there from an old place.
  bool isFresh = std::exchange(_movedIn, frame) != frame - 1;
  float seconds = Time::Delta();
  GoAlong(seconds, isFresh);
  Aim(seconds, isFresh);
  CameraState state{Transform()->Rotation(), {}, {}};
  if (auto noise = SceneObject()->Get<NoiseStage>(); noise && noise->Enabled()) {
    try {
      noise->Mutate(state, seconds);
    } catch (...) {
      detail::ReportException(this);
    }
  }
  _view = {Transform()->Position() + state.PositionCorrection, state.Orientation * state.OrientationCorrection,
           _fieldOfView, _shift};
  return _view;
}

Ref<VirtualCamera> VirtualCamera::MoveAll() {
  Ref<VirtualCamera> first;
  liveCameras.ForEach([&](VirtualCamera& camera) {
    camera.View();
    // With >= the later in the list wins among equals.
    if (!first || camera._priority >= first->_priority) first = camera;
  });
  return first;
}

void VirtualCamera::OnActivate() {
  liveCameras.Add(*this);
  // Makes the next move a fresh one, even when the camera was off for less than a frame.
  _movedIn = never;
}

void VirtualCamera::OnDeactivate() { liveCameras.Remove(*this); }

}  // namespace engine
