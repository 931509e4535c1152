/*
 * Runs coroutines as chains of waits. An Await function stores a wait in the routine on top of the
 * stack, the coroutine suspends, and a later Step resumes it once that wait is over.
 * Routines::Step drives the started routines, and a routine that awaits another steps it itself.
 * Stopping, failing and finishing all lead to Destroy, which frees the coroutine once.
 */
#include "engine/stream/Routine.h"

#include "engine/app/Routines.h"
#include "engine/app/Time.h"
#include "engine/stream/Abandoned.h"

namespace engine {

namespace detail {

namespace {

// A routine can start or await another while it runs, so the innermost one is at the back.
std::vector<RoutineBody*>& Stack() {
  static std::vector<RoutineBody*> stack;
  return stack;
}

}  // namespace

// Valid only while a routine is being resumed; otherwise the stack is empty and has no back.
RoutineBody& CurrentRoutine() { return *Stack().back(); }

RoutineBody::RoutineBody(std::coroutine_handle<> handle, Component& owner) : _handle(handle), _owner(Pin(owner)) {
  OnDispose([this] { Stop(); });
}

// Disposes here, since the clean-up calls Stop on members that are gone by the time the base
// destructor runs. This also frees a coroutine that was never started.
RoutineBody::~RoutineBody() { Dispose(); }

void RoutineBody::SetWait(std::function<bool()> isReady, Action cleanUp) {
  _awaited.reset();  // one that ended inside its call was never waited for
  _isReady = std::move(isReady);
  _cleanUp = std::move(cleanUp);
  // A wait set in frame 10 is first tested in frame 11, even if its condition is already true.
  _firstFrame = Time::FrameCount() + 1;
  _waitsForEnd = false;
}

void RoutineBody::SetWait(int frames, bool isAtEnd) {
  // Resets the whole wait first; the frame and the moment set below would otherwise be
  // overwritten.
  SetWait(std::function<bool()>(), Action());
  _firstFrame = Time::FrameCount() + std::max(frames, 1);
  _waitsForEnd = isAtEnd;
}

void RoutineBody::SetWait(std::shared_ptr<RoutineBody> awaited) {
  SetWait(std::function<bool()>(), Action());
  _awaited = std::move(awaited);
  _awaited->Step(false);  // its first stretch runs inside the call
}

bool RoutineBody::IsWaitOver(bool isEndOfFrame) {
  if (_awaited) {
    // The inner routine is stepped first, so the outer one can go on in the same frame in which
    // the inner one ends.
    _awaited->Step(isEndOfFrame);
    return _awaited->HasEnded();
  }
  if (Time::FrameCount() < _firstFrame || _waitsForEnd != isEndOfFrame) return false;
  return !_isReady || _isReady();
}

void RoutineBody::Step(bool isEndOfFrame) {
  // A routine that is already on the stack must not be resumed again from inside itself.
  if (_hasEnded || _depth > 0) return;
  // The code that runs may drop the last other reference to this body.
  auto keep = shared_from_this();
  _depth++;
  bool isOver = false;
  try {
    isOver = IsWaitOver(isEndOfFrame);
  } catch (...) {
    // A condition that throws ends the routine, with the error kept for whoever awaits or reports
    // it.
    Error = std::current_exception();
    _isStopping = true;
  }
  if (isOver && !_isStopping) Resume();
  _depth--;
  if (!_hasEnded && (_isStopping || _handle.done())) Destroy();
}

void RoutineBody::Resume() {
  // Comes before the resume, because the coroutine sets its next wait while it runs and that one
  // must stay.
  EndWait();
  Stack().push_back(this);
  _handle.resume();
  Stack().pop_back();
}

void RoutineBody::EndWait() {
  _awaited.reset();
  _isReady = {};
  if (Action cleanUp = std::exchange(_cleanUp, {})) cleanUp();
}

void RoutineBody::Stop() {
  if (_hasEnded) return;
  _isStopping = true;
  // A coroutine must not be destroyed while it runs, so above depth 0 only the mark is left and
  // Step destroys it on the way out.
  if (_depth == 0) Destroy();
}

void RoutineBody::Destroy() {
  if (_hasEnded) return;
  // Set first, so a clean-up or a local's destructor that calls Stop finds nothing more to do.
  _hasEnded = true;
  if (_awaited) _awaited->Stop();
  try {
    EndWait();
  } catch (...) {
    ReportException(_owner.get());
  }
  std::exchange(_handle, {}).destroy();
  // Released after the coroutine, whose locals may still use the component in their destructors.
  _owner.reset();
  Dispose();
}

void WaitUntil(std::function<bool()> isReady, Action cleanUp) {
  CurrentRoutine().SetWait(std::move(isReady), std::move(cleanUp));
}

Suspend Await(const Condition& condition) {
  WaitUntil(condition.IsMet, condition.CleanUp);
  return {};
}

Routines& Routines::Get() {
  static Routines* routines = new Routines();
  return *routines;
}

void Routines::Add(std::shared_ptr<RoutineBody> routine) { _all.push_back(std::move(routine)); }

void Routines::Step(bool isEndOfFrame) {
  // The count is fixed up front: routines started during the pass have had their first stretch in
  // Start. Ended ones are erased after the loop, which keeps the indices valid.
  for (size_t i = 0, count = _all.size(); i < count; i++) {
    std::shared_ptr<RoutineBody> routine = _all[i];
    bool wasRunning = !routine->HasEnded();
    routine->Step(isEndOfFrame);
    if (wasRunning) Report(*routine);
  }
  std::erase_if(_all, [](auto& routine) { return routine->HasEnded(); });
}

void Routines::Report(RoutineBody& routine) {
  // An Abandoned error is not logged and stays in the body, where FromRoutine looks for it.
  if (routine.HasEnded() && routine.Error && !ErrorAs<Abandoned>(routine.Error)) {
    ReportStreamError(nullptr, std::exchange(routine.Error, nullptr));
  }
}

void Routines::Clear() {
  for (auto all = std::exchange(_all, {}); auto& routine : all) routine->Stop();
}

}  // namespace detail

Routine Routine::promise_type::get_return_object() {
  auto handle = std::coroutine_handle<promise_type>::from_promise(*this);
  auto body = std::make_shared<detail::RoutineBody>(handle, *Owner);
  // A plain pointer, since the body owns the coroutine and a shared one would keep both alive
  // forever.
  Body = body.get();
  return Routine(std::move(body));
}

void Routine::promise_type::unhandled_exception() { Body->Error = std::current_exception(); }

void Run::Stop() {
  if (auto body = _body.lock()) body->Stop();
}

bool Run::IsRunning() const {
  auto body = _body.lock();
  return body && !body->HasEnded();
}

Run Start(Component& component, Routine routine) {
  std::shared_ptr<detail::RoutineBody> body = routine.Body();
  if (!body) return {};
  detail::BindTo(component, body);
  detail::Routines::Get().Add(body);
  body->Step(false);
  // Reported here because the next pass finds a routine that ended in its first stretch already
  // over and skips it.
  detail::Routines::Report(*body);
  return Run(body);
}

detail::Suspend Await(const FrameStream& frames) {
  detail::CurrentRoutine().SetWait(frames.Frames, frames.IsAtEnd);
  return {};
}

detail::Suspend Await(const Seconds& seconds) {
  auto now = seconds.Kind == Clock::Game ? &Time::Now : &Time::UnscaledNow;
  constexpr double tolerance = 1e-5;  // sums of frame times miss round values by a hair
  double due = now() + seconds.Duration - tolerance;
  detail::WaitUntil([=] { return now() >= due; });
  return {};
}

detail::SuspendForRoutine Await(const Routine& routine) {
  auto body = routine.Body();
  if (body) {
    detail::CurrentRoutine().SetWait(body);
  } else {
    detail::CurrentRoutine().SetWait(1, false);
  }
  return detail::SuspendForRoutine(body);
}

detail::Suspend Await(const Run& run) {
  // Only waits for the end; unlike awaiting a Routine, it does not rethrow the error.
  detail::WaitUntil([run] { return !run.IsRunning(); });
  return {};
}

}  // namespace engine
