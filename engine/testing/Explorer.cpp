/*
 * Plays a game by dice that a seed makes repeatable, and reports what it has seen or where it
 * failed. Run plays the preparation, then steps with inspections in between. A step waits until
 * Look finds an enabled control, then acts on one of the choices that Look has gathered. Look also
 * hashes the screen for NoteLook, whose clock tells when the game is stuck. The steps go through
 * Do, which writes each into the road before it plays it.
 */
#include "engine/testing/Explorer.h"

#include <algorithm>
#include <cctype>
#include <deque>
#include <fstream>
#include <map>
#include <random>

#include "engine/math/Numbers.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "engine/testing/ScreenSearch.h"
#include "engine/ui/Graphic.h"

namespace engine::detail {

namespace {

constexpr double Patience = 60;  // seconds of game time
constexpr int StepsBetweenInspections = 40;
const std::string FrameRates[] = {"10", "30", "60", "144"};  // from a slow machine to a quick one

// Counters and clocks run by themselves; they make no screen and no button another one.
std::string WithoutDigits(std::string text) {
  // The parameter is unsigned because isdigit is undefined for negative values, which the bytes of
  // UTF-8 text can be where char is signed.
  std::erase_if(text, [](unsigned char c) { return std::isdigit(c) || c == '\n'; });
  return text;
}

std::string PlaceText(Vec2 place) {
  // Keeps touches at least one unit inside the layout: an x of -20 is written as 1.
  return std::to_string(std::lround(Clamp(place.x, 1, Player::LayoutSize.x - 1))) + " " +
         std::to_string(std::lround(Clamp(place.y, 1, Player::LayoutSize.y - 1)));
}

bool IsViewClass(std::string_view name) {
  return name.ends_with("Window") || name.ends_with("Screen") || name.ends_with("PopUp") || name.ends_with("Popup");
}

// The windows, screens and popups that show something, by class.
std::map<std::string, std::vector<SceneObject*>> VisibleViews(const std::vector<PaintedGraphic>& all) {
  std::map<std::string, std::vector<SceneObject*>> views;
  std::set<const SceneObject*> seen;
  for (const PaintedGraphic& painted : all) {
    if (!painted.IsVisible()) continue;
    // An object seen before has had its parents visited too, so the climb can stop there. No
    // object is entered twice, however many graphics it holds.
    for (SceneObject* at = painted.Graphic->ObjectPointer(); at && seen.insert(at).second; at = at->ParentObject()) {
      for (auto& component : at->Components()) {
        if (IsViewClass(component->Class().Name)) views[component->Class().Name].push_back(at);
      }
    }
  }
  return views;
}

class Explorer {
public:
  Explorer(Player& player, const Exploration& plan) : _player(player), _plan(plan), _dice(plan.Seed) {}

  std::set<std::string> Run() {
    for (const std::string& line : _player.Trail) Note(line);
    // Read before the dice change it, and put back by the last step of a run without a fault.
    const std::string frames = "frames " + ToText(_player.FrameRate());
    try {
      Do("frames " + FrameRates[Below(std::size(FrameRates))]);
      for (const std::string& text : _plan.MishapErrors) Do("error maybe " + text);
      DoAll(_plan.Preparation);
      for (int step = 0; step < _plan.Steps && GoesOn(); step++) {
        Step();
        if (step % StepsBetweenInspections == StepsBetweenInspections - 1) Inspect();
      }
      // Inspect returns early when there is nothing to inspect, so it can't be relied on to end an
      // open mishap.
      EndMishap();
      Inspect();
      Do(frames);
    } catch (const std::exception& fault) {
      // The fault's own text stays in front, and the report with the path of the road follows it.
      throw PlayerFault(fault.what() + Report());
    }
    return _reached;
  }

private:
  struct Choice {
    Control Touched;
    std::string Path;  // the same for all rows of a list
    // Path and name without digits, with a ' for each earlier choice that reads the same. Counts
    // of tries hang on it, so it has to stay the same from look to look.
    std::string Key;
    bool IsEnabled;
  };

  // The standard's distributions differ from library to library.
  size_t Below(size_t count) { return _dice() % count; }
  bool Chance(size_t percent) { return Below(100) < percent; }
  // Of the 1001 possible draws, 0 gives `low`, 500 the middle and 1000 gives `high`.
  float Between(float low, float high) { return Lerp(low, high, static_cast<float>(Below(1001)) / 1000); }
  // Braces evaluate from left to right, so a seed draws x before y with every compiler.
  Vec2 AnyPlace() { return {Between(0, Player::LayoutSize.x), Between(0, Player::LayoutSize.y)}; }

  // Before the step, so that a crash leaves its road too.
  void Note(const std::string& line) {
    constexpr size_t mostShown = 40;
    // std::endl flushes the line; in the buffer it would be lost with a crash.
    _road << line << std::endl;
    _lastLines.push_back(line);
    if (_lastLines.size() > mostShown) _lastLines.pop_front();
  }

  // All that it does is a line of a road, so that the road does exactly the same.
  void Do(const std::string& line) {
    Note(line);
    PlayStep(_player, line);
  }
  void DoAll(const std::vector<std::string>& lines) {
    for (const std::string& line : lines) Do(line);
  }

  // After the game has quit, this plays the steps that may start it again, and the preparation
  // only if they did. The old looks are dropped, so that the first screen counts as movement
  // again. False ends the exploration.
  bool GoesOn() {
    if (!App::IsQuitting()) return true;
    EndMishap();
    DoAll(_plan.AfterQuitting);
    if (!App::IsQuitting()) DoAll(_plan.Preparation);
    _looks.clear();
    return !App::IsQuitting();
  }

  void Step() {
    if (!WaitForControls()) return;
    if (IsStuck()) return TryWayOut();
    if (!_mishap && !_plan.Mishaps.empty() && Chance(5)) {
      _mishap = &_plan.Mishaps[Below(_plan.Mishaps.size())];
      _mishapActs = 1 + Below(4);
      DoAll(_mishap->Begin);
      // The mishap may have changed the screen, so the choices from before it can't be used any
      // more.
      Look();
    }
    Act();
    if (IsImpatient() && Chance(40)) Hurry();
    Linger();
    if (_mishap && --_mishapActs == 0) EndMishap();
  }

  void EndMishap() {
    // The mishap is forgotten before its end is played, so the end can't be played twice.
    if (_mishap) DoAll(std::exchange(_mishap, nullptr)->End);
  }

  void Inspect() {
    if (_plan.Inspection.empty() || App::IsQuitting()) return;
    EndMishap();
    DoAll(_plan.Inspection);
  }

  // Looking

  void Look() {
    // Gathers the choices anew, and boils the visible views, texts and choices down to one number
    // that stands for this screen.
    _choices.clear();
    const std::vector<PaintedGraphic> painted = PaintedGraphics();
    for (const Control& control : ReachableControls(painted)) {
      const SceneObject& object = *control.Component->SceneObject();
      std::string path = WithoutDigits(PathFor(object));
      std::string key = path + " " + WithoutDigits(NameFor(object));
      // Rows that read the same are told apart by their order.
      while (std::ranges::count(_choices, key, &Choice::Key)) key += "'";
      _choices.push_back({control, path, key, IsEnabled(*control.Component)});
    }
    std::string look, newView;
    for (auto& [name, objects] : VisibleViews(painted)) {
      look += name;
      _reached.insert(name);
      if (!_takesPictures || _sightings[name] == 2) continue;
      bool isFree = std::ranges::any_of(objects, [](auto* object) { return FreePlace(*object).has_value(); });
      // The count stops at 2, so a view is pictured at its second free sighting or not at all.
      // When several get there in one look, the picture bears the name of the last.
      if (isFree && ++_sightings[name] == 2) newView = name;  // at the first it may still be coming in
    }
    const std::vector<VisibleText> texts = VisibleTexts(painted);
    // A long download moves on by nothing else.
    bool showsShare = std::ranges::any_of(texts, [](auto& text) { return text.Text.ends_with('%'); });
    for (const VisibleText& text : texts) look += showsShare ? text.Text : WithoutDigits(text.Text);
    for (const Choice& choice : _choices) look += choice.Key;
    size_t number = std::hash<std::string>()(look);
    if (!newView.empty() && _pictured.insert(number).second) _player.SavePicture("explored_" + newView + ".png");
    NoteLook(number);
  }

  // While controls are in reach any change is a way on. Without them only what is new, since indicators go in circles.
  void NoteLook(size_t look) {
    // With controls in reach, the looks A, B, A are three movements, as only the latest is
    // remembered. Without them the second A is known already and the clock runs on.
    bool hasMoved = _looks.insert(look).second;
    if (HasEnabledControl()) _looks = {look};
    if (!hasMoved) return;
    _movedAt = Time::UnscaledNow();
    _triedInVain.clear();
  }

  bool HasEnabledControl() const { return std::ranges::any_of(_choices, &Choice::IsEnabled); }
  double StillTime() const { return Time::UnscaledNow() - _movedAt; }
  // Several answers may come one after the other.
  bool IsStuck() const { return StillTime() >= (IsImpatient() ? 3 * Patience : Patience); }

  // Some screens take raw touches, and players tap during transitions too. False when the game has quit meanwhile.
  bool WaitForControls() {
    for (Look(); !HasEnabledControl(); Look()) {
      if (IsStuck()) Fail("for a minute nothing could be touched and nothing moved on");
      // The mishap itself may be what holds the game up, so it ends after five still seconds. From
      // then on half of the turns poke, instead of 15 in 100.
      if (StillTime() > 5) EndMishap();
      if (Chance(IsImpatient() || StillTime() > 5 ? 50 : 15)) Poke();
      Do("pass 0.5");
      if (App::IsQuitting()) return false;
    }
    return true;
  }

  // The screen has not answered for a long time: one calm try of everything.
  void TryWayOut() {
    EndMishap();
    // One try for each call, and the next step looks again. First come the choices, then back,
    // then a swipe, and after these it fails. NoteLook empties the set when something moves.
    // "back" and "swipe" can't be mistaken for a choice, since each key has a space in it.
    auto untried = std::ranges::find_if(_choices, [&](auto& choice) { return !_triedInVain.contains(choice.Key); });
    if (untried != _choices.end()) {
      _triedInVain.insert(untried->Key);
      Do("tap " + PlaceText(Player::PlaceOf(untried->Touched.Place)));
    } else if (_triedInVain.insert("back").second) {
      Do("key back");
    } else if (_triedInVain.insert("swipe").second) {
      Do("drag 300 320 840 320");
    } else {
      Fail("for a minute nothing moved on, whatever was touched");
    }
    Do("pass 1");
  }

  // Acting

  void Act() {
    // Of 100 rolls 6 press back, 3 tap anywhere, 1 drags anywhere and 1 takes the focus away for a
    // while. The other 89 use a choice.
    size_t roll = Below(100);
    if (roll < 6 || _choices.empty()) return Do("key back");
    if (roll < 9) return Do("tap " + PlaceText(AnyPlace()));
    if (roll < 10) return Do("drag " + PlaceText(AnyPlace()) + " " + PlaceText(AnyPlace()));
    if (roll < 11) return DoAll({"focus off", "pass 0.5", "focus on"});
    const Choice& choice = Choose();
    _tries[choice.Key]++;
    _tries[choice.Path]++;
    Note("# " + choice.Key);
    _lastPlace = Player::PlaceOf(choice.Touched.Place);
    switch (choice.Touched.Kind) {
      case Control::Use::Tap:
        return Tap();
      case Control::Use::Drag:
        return Drag();
      case Control::Use::Type:
        return Type();
    }
  }

  // By how seldom each has been tried, compared with the others in reach.
  const Choice& Choose() {
    std::vector<int> tries;
    for (const Choice& choice : _choices) tries.push_back(_tries[choice.Key] + _tries[choice.Path] / 4);
    // Four tries anywhere in a list count as one more for each of its rows, so a long list doesn't
    // take up the whole exploration.
    int fewest = std::ranges::min(tries);
    std::vector<size_t> bounds;
    for (size_t i = 0; i < _choices.size(); i++) {
      size_t more = 1 + tries[i] - fewest;
      // An enabled choice that is new and among the least tried weighs 1 + 4000. One that was
      // tried once more than those weighs 1 + 4000 / 4 / 4 = 251. The leading 1 leaves every
      // choice a chance.
      size_t weight = 1 + 4000 / (more * more) / (_choices[i].IsEnabled ? 1 : 4) / (_tries[_choices[i].Key] ? 4 : 1);
      bounds.push_back(weight + (i > 0 ? bounds.back() : 0));
    }
    // The bounds are running sums. Weights of 5 and 3 give 5 and 8, so draws of 0 to 4 take the
    // first and 5 to 7 the second. Act makes sure that there is a choice at all.
    return _choices[std::ranges::upper_bound(bounds, Below(bounds.back())) - bounds.begin()];
  }

  void Tap() {
    std::string place = PlaceText(_lastPlace);
    size_t roll = Below(100);
    if (roll < 10) return TapTwice(place);
    if (roll < 14) return Do("hold " + place);
    if (roll < 17) return DoAll({"hover " + place, "pass 1", "tap " + place, "hover off"});
    // Without such a word, or during a mishap, these rolls end in the plain tap below.
    if (roll < 22 && !_plan.RoughTap.empty() && !_mishap) return Do(_plan.RoughTap + " " + place);
    Do("tap " + place);
  }

  void TapTwice(const std::string& place) {
    Do("tap twice " + place);
    Do("pass 0.5");
    if (!App::IsQuitting()) DoAll(_plan.AfterDoubleTap);
  }

  void Drag() {
    std::string place = PlaceText(_lastPlace);
    size_t roll = Below(100);
    if (roll < 20) return Do("tap " + place);
    if (roll < 40) return Do("wheel " + std::string(Chance(70) ? "-" : "") + "5 on " + place);
    Do("drag " + place + " " + PlaceText(_lastPlace + Vec2{Between(-250, 250), Between(-300, 200)}));
  }

  void Type() {
    static const std::string texts[] = {
        "いろは", "star", "12345678", "-1", "　", "<color=red>{0}</color>", "🌟é\"'\\%s", std::string(300, 'W')};
    Do("tap " + PlaceText(_lastPlace));
    if (Chance(60)) DoAll({"key Ctrl+A", "key Backspace"});
    if (Chance(90)) Do("type " + texts[Below(std::size(texts))]);
    if (Chance(50)) Do("key Enter");
  }

  void Poke() {
    // One time in three each: back, the place of the last choice once more, or anywhere.
    size_t roll = Below(3);
    Do(roll == 0 ? "key back" : "tap " + PlaceText(roll == 1 ? _lastPlace : AnyPlace()));
  }

  bool IsImpatient() const { return !_plan.Impatience.empty(); }

  // Before the act has had its answer.
  void Hurry() {
    if (Chance(50)) return DoAll(_plan.Impatience);
    for (size_t left = 1 + Below(3); left > 0; left--) {
      Do(Chance(50) ? "pass 0.1" : "pass 0.4");
      if (App::IsQuitting()) return;
      Poke();
    }
  }

  void Linger() {
    size_t roll = Below(100);
    // One roll in ten lets no time pass here, so the next act can follow at once. Otherwise it is
    // 0.1 seconds for 15 rolls, 0.5 for 50, 1 for 22 and 5 for 3.
    if (roll >= 10) Do(roll < 25 ? "pass 0.1" : roll < 75 ? "pass 0.5" : roll < 97 ? "pass 1" : "pass 5");
  }

  // Failing

  [[noreturn]] static void Fail(const std::string& what) { throw PlayerFault(what + "\n" + Player::DescribeScreen()); }

  std::string Report() const {
    std::string report = "\nreached:";
    for (const std::string& name : _reached) report += " " + name;
    report += "\nthe last steps:";
    for (const std::string& line : _lastLines) report += "\n  " + line;
    return _road ? report + "\nto replay: " + _roadPath : report;
  }

  Player& _player;
  const Exploration& _plan;
  std::mt19937_64 _dice;
  // Members are initialised in the order of their declaration: the path needs the player and the
  // plan above it, and the stream below needs the path.
  const std::string _roadPath = _player.PathOf("explored_" + std::to_string(_plan.Seed) + ".road");
  std::ofstream _road{_roadPath};
  std::deque<std::string> _lastLines;

  std::vector<Choice> _choices;
  std::map<std::string, int> _tries;  // by key and by path
  Vec2 _lastPlace;
  const Exploration::Mishap* _mishap = nullptr;
  size_t _mishapActs = 0;

  std::set<size_t> _looks;  // since a control was last in reach
  // Game time of the last movement. The first look sets it, since no look is known by then.
  double _movedAt = 0;
  std::set<std::string> _triedInVain;

  std::set<std::string> _reached;
  const bool _takesPictures = _plan.TakesPictures && App::Options().Graphics != GraphicsMode::None;
  std::map<std::string, int> _sightings;
  std::set<size_t> _pictured;
};

}  // namespace

}  // namespace engine::detail

// The explorer keeps references to both arguments, which outlive it because it ends with this
// statement.
std::set<std::string> engine::Explore(Player& player, const Exploration& exploration) {
  return detail::Explorer(player, exploration).Run();
}
