#include "engine/ui/QuickTaps.h"

#include <limits>
#include <optional>

#include "engine/app/Frame.h"
#include "engine/app/Time.h"
#include "engine/render/Screen.h"
#include "engine/ui/Reach.h"

namespace engine {

REGISTER(EachTap);
REGISTER(OneButton);
REGISTER(OneTap);

namespace {

// Who takes the next taps of a series, in place of a button's id.
constexpr int Beside = 0;  // it has met no button yet
constexpr int Nobody = -1;
constexpr int Anybody = -2;

struct Series {
  double First = 0, Latest = -std::numeric_limits<double>::infinity();
  Vec2 Place;              // in screen heights: what the first tap has met may change the number of pixels
  int Met = Beside;        // the button that takes the next ones, which may be gone
  double SteadySince = 0;  // taps at about this place without a pause, however slow
} series;

struct Newcomer {
  Ref<SceneObject> Object;
  double Time;
  double SeenAt = 0;  // by a hand that taps on from before
};
std::vector<Newcomer> newcomers;

// A press may have waited through a long frame.
double EarliestPress() { return Time::UnscaledNow() - Time::UnscaledDelta(); }
bool IsWithinMoment(double time) { return EarliestPress() < time + QuickTaps::Moment; }

Vec2 PlaceOf(Vec2 pixels) { return pixels / static_cast<float>(Screen::Height()); }
Vec2 PixelsOf(Vec2 place) { return place * static_cast<float>(Screen::Height()); }

// A finger on a small part of the screen.
bool IsSamePlace(Vec2 one, Vec2 other) { return Distance(one, other) < 1 / 32.0f; }

int ButtonOf(const std::vector<Ref<Component>>& targets) {
  if (targets.empty() || !targets.front()) return Beside;
  Ref<SceneObject> button = targets.front()->SceneObject();
  Ref<OneButton> whole = button->GetAbove<OneButton>();
  return IdOf(whole ? whole->SceneObject() : button);
}

bool TakesEach(const std::vector<Ref<Component>>& targets) {
  if (targets.empty() || !targets.front()) return false;
  Ref<EachTap> pages = targets.front()->SceneObject()->GetAbove<EachTap>();
  return pages && pages->IsLive();
}

bool IsSwitch(const Ref<Component>& target) { return target && dynamic_cast<const PointerTarget&>(*target).IsSwitch(); }

// When it has come, if that was just now.
std::optional<double> JustCame(const Ref<SceneObject>& hit) {
  auto shows = [&](const Newcomer& newcomer) {
    return hit && newcomer.Object && IsWithinMoment(newcomer.Time) && IsWithin(*hit, *newcomer.Object);
  };
  auto found = std::ranges::find_if(newcomers, shows);
  return found == newcomers.end() ? std::nullopt : std::optional(found->Time);
}

bool IsSteady(Vec2 pixels) {
  constexpr float pause = 1.5f, reach = 1 / 16.0f;  // seconds, and screen heights: a finger strays
  return EarliestPress() < series.Latest + pause && Distance(PlaceOf(pixels), series.Place) < reach;
}

// By a hand that began before this was there. After a while it has seen it, and means what it taps.
bool IsStillTurningPages(Vec2 pixels, const Ref<SceneObject>& hit) {
  return hit && IsSteady(pixels) && std::ranges::any_of(newcomers, [&](const Newcomer& newcomer) {
           return newcomer.Object && series.SteadySince < newcomer.Time && EarliestPress() < newcomer.SeenAt &&
                  IsWithin(*hit, *newcomer.Object);
         });
}

bool IsFollowing(Vec2 pixels) { return IsWithinMoment(series.Latest) && IsSamePlace(PlaceOf(pixels), series.Place); }

const App::OnShutdown resetTaps([] {
  series = {};
  newcomers.clear();
});

}  // namespace

void QuickTaps::HasCome(const Ref<SceneObject>& object) {
  std::erase_if(newcomers, [&](const Newcomer& other) {
    return !other.Object || other.Object == object || !(EarliestPress() < other.SeenAt || IsWithinMoment(other.Time));
  });
  newcomers.push_back({object, Time::UnscaledNow()});
}

void QuickTaps::EndsTaps(const Ref<SceneObject>& object, double since) {
  constexpr double blind = 2;  // seconds
  HasCome(object);
  if (series.Latest >= since) newcomers.back().SeenAt = Time::UnscaledNow() + blind;
}

void QuickTaps::WaitsForPause(const Ref<SceneObject>& object) {
  HasCome(object);
  newcomers.back().SeenAt = std::numeric_limits<double>::infinity();
}

bool detail::WouldCountAsTap(Vec2 pixels, const Ref<SceneObject>& hit, const std::vector<Ref<Component>>& targets) {
  if (JustCame(hit)) return false;
  if (TakesEach(targets)) return true;
  if (IsStillTurningPages(pixels, hit)) return false;
  if (series.Met == Anybody || !IsFollowing(pixels)) return true;
  // Who has just missed a button may tap it now. One that lies where there was none has come since.
  if (series.Met == Beside) return !HasButton(PixelsOf(series.Place));
  return ButtonOf(targets) == series.Met && std::ranges::none_of(targets, IsSwitch);
}

bool detail::CountsAsTap(Vec2 pixels, const Ref<SceneObject>& hit, const std::vector<Ref<Component>>& targets) {
  bool counts = WouldCountAsTap(pixels, hit, targets);
  if (!IsFollowing(pixels)) series.First = EarliestPress();
  if (!IsSteady(pixels)) series.SteadySince = EarliestPress();
  if (counts || series.Met == Beside) series.Met = counts ? ButtonOf(targets) : Nobody;
  // Nobody sees it and aims at it in half a moment: a series from before that is blind, a later one only too early.
  if (std::optional<double> time = JustCame(hit)) {
    series.Met = series.First < *time + QuickTaps::Moment / 2 ? Nobody : Anybody;
  }
  series.Latest = Time::UnscaledNow();
  series.Place = PlaceOf(pixels);
  return counts;
}

void detail::MissTap(Vec2 pixels) {
  CountsAsTap(pixels, {}, {});
  series.Met = Nobody;
}

void detail::EndTap(bool wasDrag) {
  series.Latest = wasDrag ? -std::numeric_limits<double>::infinity() : Time::UnscaledNow();
}

}  // namespace engine
