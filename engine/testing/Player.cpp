/*
 * Plays the game from outside: Aim turns a name or place into pixels, the gestures hand input to
 * Input::Test, and Frames steps the app so that the input takes effect. The methods that let game
 * time run do so through Frames, which also keeps the two memories others rely on: the pose before
 * the latest frame for Rest, and the time since the last lift for Aim. Touches, hovering, typing
 * and keys empty the list of heard sounds first, so Hear and HearNot judge what followed. Pictures
 * are saved before they are checked, so a faulty screen can still be looked at.
 */
#include "engine/testing/Player.h"

#include <algorithm>
#include <filesystem>

#include "engine/app/Frame.h"
#include "engine/audio/HeardSounds.h"
#include "engine/audio/SoundSource.h"
#include "engine/files/DateTime.h"
#include "engine/input/Input.h"
#include "engine/math/Numbers.h"
#include "engine/render/Screen.h"
#include "engine/render/ScreenState.h"
#include "engine/testing/ScreenSearch.h"
#include "engine/ui/Intended.h"
#include "engine/ui/QuickTaps.h"
#include "engine/ui/ScrollView.h"

namespace engine {

namespace {

// Seconds of game time.
constexpr float LongestWait = 60, ShortWait = 10, StrokeTime = 0.5f;

// Each once, in their order.
std::string Joined(const std::vector<std::string>& parts) {
  std::string text;
  for (auto part = parts.begin(); part != parts.end(); ++part) {
    // The search stops at the part itself, so finding it there means that no earlier one equals
    // it: a, b, a becomes "a, b".
    if (std::find(parts.begin(), part, *part) == part) text += (text.empty() ? "" : ", ") + *part;
  }
  return text.empty() ? "nothing" : text;
}

// Describes the screen at the moment of failure. As it never returns, Aim and others may end in it
// without a value.
[[noreturn]] void Fail(const std::string& what) { throw PlayerFault(what + "\n" + Player::DescribeScreen()); }

// Several objects may share a name; the first in the order of the search that has a free place
// wins, and covered ones are passed over.
std::optional<Vec2> FreePlaceOf(const std::string& name) {
  for (auto& object : detail::ObjectsCalled(name)) {
    if (std::optional<Vec2> place = detail::FreePlace(*object)) return place;
  }
  return {};
}

// Adds the sources that are playing now to a copy of the remembered sounds. A long sound that
// began before the last touch is no longer remembered, but is still in the ear.
std::vector<detail::HeardSound> SoundsInEar() {
  std::vector<detail::HeardSound> sounds = detail::HeardSounds();
  for (auto& source : FindAll<SoundSource>()) {
    bool isAloud = source->Status() == SoundStatus::Playing && !source->IsPaused() && source->Volume() > 0;
    if (isAloud) sounds.push_back({source->Sheet(), source->Cue()});
  }
  return sounds;
}

bool IsInEar(const std::string& name) {
  return std::ranges::any_of(SoundsInEar(), [&](auto& sound) { return sound.Cue == name || sound.Sheet == name; });
}

detail::Picture PictureOfScreen() {
  std::optional<detail::Picture> picture = detail::LastFrame();
  if (!picture) throw PlayerFault("there is no picture without graphics");
  // The move spares a copy of the whole picture, since the optional is a local that ends here.
  return std::move(*picture);
}

// Gathers all faults before it throws, so that one message tells them together.
void CheckScreen(ScreenMotion motion, const std::string& picture) {
  std::string faults;
  for (const std::string& fault : ScreenFaults(motion)) faults += "\n  " + fault;
  if (!faults.empty()) throw PlayerFault("the screen of " + picture + " is faulty:" + faults);
}

}  // namespace

// Time

void Player::Frames(int count) {
  for (int i = 1; i <= count; i++) {
    // Taken before the last step only, so that the pose is one frame old when the loop ends,
    // however many frames were asked for. With a count of 0 nothing changes.
    if (i == count) _poseBefore = detail::ScreenPose::Now();
    App::Step(_frame);
    // Before the first lift this is infinity and stays so, which is why the first touch of a name
    // waits for no moment to end.
    _untouched += _frame;
  }
}

// Rounds to whole frames: 0.5 s are 30 frames at 60 a second, and less than half a frame is none.
void Player::Pass(float seconds) { Frames(static_cast<int>(std::lround(seconds / _frame))); }

// Looking costs more than a frame, and who has waited for a while looks less often.
template <class F>
bool Player::PassUntil(float seconds, F isDone) {
  // Asks before it compares the time, so what comes true in the last frames still counts, and what
  // is true already costs no frame.
  for (float passed = 0; !isDone();) {
    if (passed >= seconds) return false;
    // Looks after each frame during the first second, then about every 0.1 s. At 4 frames a second
    // 0.1 / 0.25 is cut to 0; without the lower bound of 1 the loop would never move on.
    int frames = passed < 1 ? 1 : std::max(1, static_cast<int>(0.1f / _frame));
    Frames(frames);
    passed += static_cast<float>(frames) * _frame;
  }
  return true;
}

void Player::Wait(const std::string& name) {
  auto stands = [](const Ref<SceneObject>& object) {
    return detail::FreePlace(*object) || detail::IsOpenText(*object);
  };
  if (PassUntil(LongestWait, [&] { return std::ranges::any_of(detail::ObjectsCalled(name), stands); })) return;
  // Asks for the name once more to tell what is missing from what is there but can't be reached.
  Fail(name + (detail::ObjectsCalled(name).empty() ? " has not come" : " is covered"));
}

// Also content at once with something that has not come yet, so wait for a thing to appear before
// waiting for it to go.
void Player::WaitGone(const std::string& name) {
  if (!PassUntil(LongestWait, [&] { return detail::VisibleObjectsCalled(name).empty(); })) Fail(name + " stays");
}

void Player::Rest() {
  constexpr float longest = 2;
  // Compares the poses before and after the newest frame, even when PassUntil lets several pass
  // between two looks. Running out of time is no failure, so the result is dropped.
  PassUntil(longest, [this] { return _poseBefore.IsNear(detail::ScreenPose::Now()); });
}

void Player::SetFrameRate(float framesPerSecond) {
  // Written as a negation so that NaN, which fails every comparison, is refused too.
  if (!(framesPerSecond >= 4 && framesPerSecond <= 1000)) throw PlayerFault("a game runs at 4 to 1000 frames a second");
  _frame = 1 / framesPerSecond;
}

// The manual clock is moved by a distance, so the wanted time is given as its difference from now,
// which may be negative.
void Player::SetClock(const DateTime& time) { detail::MoveManualClock((time - DateTime::Now()).TotalMicroseconds()); }

// Fingers, mouse and keys

Vec2 Player::PixelsOf(Vec2 place) {
  // Places count down from the top, pixels up from the bottom, hence the turned y. In a window of
  // 1380×700 the place (569, 320) becomes the pixel (690, 350).
  return {place.x * Screen::Width() / LayoutSize.x, (LayoutSize.y - place.y) * Screen::Height() / LayoutSize.y};
}

// Undoes PixelsOf: the pixel (690, 350) of a 1380×700 window is the place (569, 320) again.
Vec2 Player::PlaceOf(Vec2 pixels) {
  return {pixels.x * LayoutSize.x / Screen::Width(), LayoutSize.y - pixels.y * LayoutSize.y / Screen::Height()};
}

// Gives pixels. A place is converted without a frame passing; a name may cost many frames, so
// callers aim before they put a finger down or read other positions.
Vec2 Player::Aim(const Target& target) {
  if (auto* place = std::get_if<Vec2>(&target.Value)) return PixelsOf(*place);
  const std::string& name = std::get<std::string>(target.Value);
  // A calm hand waits for what is missing of the moment, which the rule counts from frame to frame.
  while (_untouched < QuickTaps::Moment + 2 * _frame) Frames(1);
  std::optional<Vec2> place;
  // Also stores what it finds: each call replaces `place`, or empties it when touches are off or
  // nothing is free. The code after the loop reads the result of the latest call.
  auto isInReach = [&] { return (place = detail::AreTouchesOn() ? FreePlaceOf(name) : std::nullopt).has_value(); };
  auto standsStill = [&] {
    if (!isInReach()) return false;
    // Copied because the second look overwrites `place`. Moving less than one pixel within a frame
    // counts as standing still.
    Vec2 before = *place;
    Frames(1);
    return isInReach() && Distance(*place, before) < 1 && detail::WouldTakeTap(*place);
  };
  if (standsStill()) return *place;
  // What has only just come may still be moving in, and takes no tap yet. What never rests is met on its way.
  for (int attempt = 0; attempt < 4 && PassUntil(ShortWait, isInReach); attempt++) {
    // Each of the four rounds waits until the target is in reach, gives it half a second to settle
    // and tests it again. If it does not come into reach in time, the loop ends early with `place`
    // empty.
    Pass(StrokeTime);
    if (standsStill()) return *place;
  }
  // Still set for something that is in reach but keeps moving: the touch goes to where it was last
  // seen.
  if (place) return *place;
  if (detail::ObjectsCalled(name).empty()) Fail("there is no " + name);
  Fail(detail::AreTouchesOn() ? name + " is covered or out of sight" : "the game takes no touches");
}

void Player::PressPixels(Vec2 pixels) {
  // Emptied before the press, not after, so that a sound the press itself sets off is kept.
  detail::HeardSounds().clear();
  Input::Test::Press(pixels);
}

// Moves in even steps with a frame after each, so the game sees a path and not a leap: 30 steps at
// 60 frames a second, 2 at 4. It starts from wherever the pointer is, so a press must come first.
void Player::MoveToPixels(Vec2 pixels) {
  Vec2 from = Input::PointerPosition();
  int frames = std::max(2, static_cast<int>(std::lround(StrokeTime / _frame)));
  for (int i = 1; i <= frames; i++) {
    Input::Test::Move(from + (pixels - from) * (static_cast<float>(i) / frames));
    Frames(1);
  }
}

void Player::Press(const Target& target) {
  PressPixels(Aim(target));
  Frames(2);
}

void Player::MoveTo(const Target& target) {
  // Checked before Aim, which could otherwise wait for a name in vain.
  if (Input::TouchCount() == 0) throw PlayerFault("no finger is down");
  MoveToPixels(Aim(target));
}

void Player::Release() {
  Input::Test::Release();
  // Set before the two frames, so that they already count toward the pause that Aim waits for.
  _untouched = 0;
  Frames(2);
}

// Holding for 0 s adds no frame; the finger is down just for the two frames of Press.
void Player::Tap(const Target& target) { LongTap(target, 0); }

void Player::TapTwice(const Target& target) {
  // Aims once and goes on with the place. By name, the second tap would wait in Aim until the
  // moment of quick taps is over, and the two would no longer belong together.
  Vec2 place = PlaceOf(Aim(target));
  Tap(place);
  Tap(place);
}

void Player::LongTap(const Target& target, float seconds) {
  Press(target);
  Pass(seconds);
  Release();
}

void Player::Drag(const Target& from, const Target& to) {
  // Both ends are found before the finger goes down. Looking for the second one may take frames,
  // which would turn the start of the drag into a long hold.
  Vec2 start = Aim(from), end = Aim(to);
  PressPixels(start);
  Frames(1);
  MoveToPixels(end);
  Release();
}

void Player::Pinch(const Target& target, float factor) {
  if (!(factor > 0)) throw PlayerFault("a pinch needs a factor above 0");
  Vec2 middle = Aim(target);
  // Ends hovering first, so that the fingers don't act as the mouse.
  Leave();
  float widest = static_cast<float>(Screen::Height()) / 4;
  // Distances from the middle, the wider being a quarter of the screen height. At a height of 640,
  // factor 2 goes from 80 to 160 and factor 0.5 from 160 to 80, so the fingers stay within half
  // the height of each other.
  float from = widest / std::max(factor, 1.0f), to = from * factor;
  PressPixels(middle - Vec2{from, 0});
  Input::Test::Press(middle + Vec2{from, 0}, 1);
  Frames(1);
  int frames = std::max(2, static_cast<int>(std::lround(StrokeTime / _frame)));
  for (int i = 1; i <= frames; i++) {
    Vec2 half{Lerp(from, to, static_cast<float>(i) / frames), 0};
    Input::Test::Move(middle - half, 0);
    Input::Test::Move(middle + half, 1);
    Frames(1);
  }
  // The second finger lifts first; Release then lifts the other and starts the count of untouched
  // time.
  Input::Test::Release(1);
  Release();
}

void Player::Hover(const Target& target) {
  Vec2 pixels = Aim(target);
  detail::HeardSounds().clear();
  Input::Test::Move(pixels);
  _isHovering = true;
  Frames(2);
}

void Player::Leave() {
  // Reads and clears the flag in one go. Without a hovering mouse nothing happens and no frame
  // passes, so Pinch can call this at any time.
  if (!std::exchange(_isHovering, false)) return;
  Input::Test::Cancel();
  Frames(2);
}

void Player::Wheel(const Target& target, float notches) {
  // Remembered because Hover sets the flag. A mouse that was there before stays; one that came
  // just for the wheel leaves again.
  bool wasHovering = _isHovering;
  Hover(target);
  Input::Test::Wheel(notches);
  Frames(2);
  if (!wasHovering) Leave();
}

void Player::ScrollTo(const std::string& name) {
  constexpr int mostTurns = 1000;
  for (const detail::Control& control : detail::ReachableControls()) {
    Ref<ScrollView> list = As<ScrollView>(control.Component);
    if (!list || !list->Content()) continue;
    // Turns down to one end first, then up to the other, so that an entry on either side of the
    // present position is found.
    for (float notches : {-1.0f, 1.0f}) {
      // Holds the position before the latest turn. Empty differs from any position, so the first
      // turn takes place; later an unchanged position means that the end is reached.
      std::optional<Vec2> before;
      for (int turn = 0; turn < mostTurns && list && before != list->Content()->AnchoredPosition(); turn++) {
        if (FreePlaceOf(name)) return;
        before = list->Content()->AnchoredPosition();
        Wheel(PlaceOf(control.Place), notches);
      }
    }
  }
  // Catches what the last turn brought, and is content when the name was in reach without any
  // list.
  if (!FreePlaceOf(name)) Fail("no list brings " + name + " into reach");
}

void Player::Type(const std::string& text) {
  detail::HeardSounds().clear();
  Input::Test::Type(text);
  Frames(2);
}

void Player::PressKey(const std::string& name) {
  KeyModifiers modifiers{name.find("Ctrl+") != name.npos, name.find("Shift+") != name.npos};
  // Takes what follows the last "+": "Ctrl+Shift+A" gives "A". Without a "+", rfind gives npos,
  // and npos + 1 is 0, so the whole name is read.
  std::optional<Key> key = name == "back" ? Key::Escape : ParseEnum<Key>(name.substr(name.rfind('+') + 1));
  if (!key) throw PlayerFault("there is no key " + name);
  detail::HeardSounds().clear();
  Input::Test::Key(*key, modifiers);
  Frames(2);
}

void Player::SetFocus(bool hasFocus) {
  detail::ReportFocus(hasFocus);
  Frames(2);
}

void Player::ResizeWindow(int width, int height) {
  constexpr int largest = 8192;
  if (std::min(width, height) < 1 || std::max(width, height) > largest) throw PlayerFault("no window has that size");
  detail::ScreenState::Get().ResizeWindow(width, height);
  Frames(3);
}

// Eyes and ears

void Player::See(const std::string& name) const {
  if (detail::VisibleObjectsCalled(name).empty()) Fail(name + " is not to be seen");
}

void Player::SeeNot(const std::string& name) const {
  if (!detail::VisibleObjectsCalled(name).empty()) Fail(name + " is to be seen");
}

void Player::SeeEnabled(const std::string& name, bool isEnabled) const {
  std::vector<Ref<SceneObject>> found = detail::VisibleObjectsCalled(name);
  // Puts those that can be touched first and keeps the order otherwise. With one button behind a
  // popup and its namesake on top, the one on top is judged.
  std::ranges::stable_partition(found, [](auto& object) { return detail::FreePlace(*object).has_value(); });
  for (auto& object : found) {
    Ref<Component> button = detail::ButtonOf(*object);
    if (!button) continue;
    if (detail::IsEnabled(*button) == isEnabled) return;
    // The first object with a button decides; later ones of the same name are not asked.
    Fail(name + (isEnabled ? " is disabled" : " is enabled"));
  }
  Fail("there is no button " + name);
}

void Player::Hear(const std::string& sound) {
  if (PassUntil(ShortWait, [&] { return IsInEar(sound); })) return;
  std::vector<std::string> cues;
  for (const detail::HeardSound& heard : SoundsInEar()) cues.push_back(heard.Cue);
  Fail(sound + " was not played\nheard: " + Joined(cues));
}

void Player::HearNot(const std::string& sound) const {
  if (IsInEar(sound)) Fail(sound + " was played");
}

std::string Player::DescribeScreen() {
  std::vector<std::string> windows, texts, controls;
  for (auto& window : detail::OpenWindows()) {
    std::string_view file = window->TemplatePath();
    windows.push_back(std::string(file.substr(file.rfind('/') + 1)) + (detail::FreePlace(*window) ? "" : " (covered)"));
  }
  for (auto& visible : detail::VisibleTexts()) {
    Ref<Intended> intended = visible.Object->GetAbove<Intended>();
    // Secret texts are masked, since this description goes into the messages of faults.
    texts.push_back(intended && intended->Secret ? "(secret)" : "\"" + visible.Text + "\"");
  }
  for (const detail::Control& control : detail::ReachableControls()) {
    Vec2 place = PlaceOf(control.Place);
    // Whole layout units from the top left, the same that a Target takes, so a place can be copied
    // from the message into a step.
    controls.push_back(detail::NameFor(*control.Component->SceneObject()) + " (" +
                       std::to_string(std::lround(place.x)) + " " + std::to_string(std::lround(place.y)) +
                       (detail::IsEnabled(*control.Component) ? ")" : ", disabled)"));
  }
  return "windows: " + Joined(windows) + "\ntexts: " + Joined(texts) + "\nin reach: " + Joined(controls);
}

// Pictures

std::string Player::PathOf(const std::string& name) const { return std::filesystem::path(_pictureFolder) / name; }

void Player::Write(const std::string& name, const detail::Picture& picture) const {
  try {
    // PathOf joins by the rules of std::filesystem, where an absolute name replaces the folder.
    detail::WriteOpaquePng(PathOf(name), picture);
  } catch (const std::runtime_error& error) {
    throw PlayerFault(std::string("a picture can't be written: ") + error.what());
  }
}

std::string Player::SavePicture(const std::string& name) {
  detail::Picture picture = PictureOfScreen();
  Write(name, picture);
  // Comes after the writing, so a picture that could not be written is not on the sheet either.
  _sheet.Add(picture, name);
  return PathOf(name);
}

void Player::Shot(const std::string& name, ScreenMotion motion) {
  if (motion == ScreenMotion::Rests) Rest();
  // SavePicture runs first as the argument, so the picture exists and its path is in the message
  // when the check throws.
  CheckScreen(motion, SavePicture(name));
}

void Player::Film(const std::string& name, float seconds) {
  constexpr int gaps = detail::ContactSheet::PicturesOfPage - 1;
  const int pause = std::max(1, static_cast<int>(std::lround(ScreenWatch::Pause / _frame)));
  detail::ContactSheet strip;
  ScreenWatch watch;
  std::string faults;
  for (int i = 0, passed = 0; i <= gaps; i++) {
    // Counted from the start each time, so rounding doesn't add up. With 12 pictures to a page, 1
    // s at 60 frames a second gives the frames 0, 5, 11, 16 and so on to 60.
    int frames = static_cast<int>(std::lround(seconds / _frame * i / gaps));
    auto time = [&] { return ToText(std::round(passed * _frame * 100) / 100); };
    while (passed < frames) {
      // Looks every `pause` frames, but cuts the last step short to land on the moment of the next
      // picture.
      int step = std::min(pause, frames - passed);
      Frames(step);
      passed += step;
      std::vector<std::string> found = watch.Look();
      if (found.empty()) continue;
      // "texts.png" after 14 frames at 60 a second becomes "texts_at_0.23s.png".
      std::string moment = name.substr(0, name.rfind('.')) + "_at_" + time() + "s.png";
      SavePicture(moment);
      for (const std::string& fault : found) faults += "\n  " + moment + ": " + fault;
    }
    strip.Add(PictureOfScreen(), time() + " s");
    // Throws at once, while the faults that the watch finds are gathered until the page is saved.
    CheckScreen(ScreenMotion::Moves, name);
  }
  detail::Picture page = strip.Page(0);
  Write(name, page);
  _sheet.Add(page, name);
  if (!faults.empty()) throw PlayerFault("the film " + name + " is faulty:" + faults);
}

void Player::SaveContactSheet(const std::string& name) const {
  for (size_t page = 0; page < _sheet.PageCount(); page++) {
    // Pages count from 0 and the first bears no number, so page 1 becomes "sheet2".
    Write(name + ".sheet" + (page > 0 ? std::to_string(page + 1) : "") + ".png", _sheet.Page(page));
  }
}

}  // namespace engine
