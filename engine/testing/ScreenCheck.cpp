/*
 * Judges a screen by the list of graphics painted on it, in which later ones lie over earlier
 * ones. ScreenCheck starts at the topmost cover, looks at each graphic from there up, and compares
 * each text with those already placed below it. Its scope decides which checks count. ScreenFaults
 * returns the faults of one moment together with those of the registered rules, while ScreenWatch
 * keeps times between its looks and tells only what has lasted.
 */
#include "engine/testing/ScreenCheck.h"

#include <algorithm>
#include <limits>
#include <regex>
#include <set>
#include <span>

#include "engine/app/Time.h"
#include "engine/math/Numbers.h"
#include "engine/render/Texture.h"
#include "engine/testing/PaintedScreen.h"
#include "engine/testing/ScreenSearch.h"
#include "engine/text/TextGraphic.h"
#include "engine/text/TextShape.h"
#include "engine/text/Utf16.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Intended.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TextureImage.h"

namespace engine::detail {

namespace {

constexpr float Slack = 2;           // units or pixels that nobody notices
constexpr float MostStretch = 1.1f;  // of letters: a hover

// An Intended on any object above counts as well, so one on a panel excuses all that is in it. One
// without this flag doesn't end the climb.
bool IsIntended(const SceneObject& object, bool Intended::*what) {
  for (const SceneObject* at = &object; at; at = at->ParentObject()) {
    if (Ref<Intended> intended = at->Get<Intended>(); intended && (*intended).*what) return true;
  }
  return false;
}

// Where the letters of each line stand, in the text's own units.
std::vector<Rect> LinesOf(const TextGraphic& text) {
  std::vector<Rect> lines;
  const TextLayout& layout = text.Layout();
  for (const TextLayout::Line& line : layout.Lines) {
    // A line may be higher than its letters, which are taken to stand in its middle. With a Top of
    // 0, a Height of 30 and letters of 20 the result reaches from -25 to -5.
    float height = std::min(layout.FontLineHeight, line.Height);
    if (line.Width > 0) lines.emplace_back(line.Left, line.Top - (line.Height + height) / 2, line.Width, height);
  }
  return lines;
}

std::string Quoted(const TextGraphic& text) {
  constexpr int longest = 30;
  std::string shown = ShownText(text), start = Utf16Cut(shown, longest);
  // One character replaces another, so the sizes below still tell whether the text was cut.
  std::ranges::replace(start, '\n', ' ');
  return "\"" + start + (start.size() < shown.size() ? "…\"" : "\"");
}

// How many times as large as its letters are drawn a text is shown.
float StretchOf(const SceneObject& text) {
  // The climb ends below the root of the canvas, whose own scale fits the screen and is not
  // counted. The text must stand under a canvas.
  const SceneObject* root = text.GetAbove<Canvas>()->Root().SceneObject().Get();
  float stretch = 1;
  for (const SceneObject* at = &text; at != root; at = at->ParentObject()) {
    Vec3 scale = at->Transform()->LocalScale();
    stretch *= std::max(std::abs(scale.x), std::abs(scale.y));
    Ref<CanvasGroup> group = at->Get<CanvasGroup>();
    // A group that draws its letters larger makes up for its scale: 1.5 with a Magnification of
    // 1.5 leaves 1.
    if (group && group->Enabled()) stretch /= group->Magnification();
  }
  return stretch;
}

// "" when the fonts have them all.
std::string MissingLetter(const TextGraphic& text) {
  ShapedText shaped = ShapeText(ShownText(text), false, (text.Font() ? text.Font() : Font::Default())->Faces());
  for (const ShapedGlyph& glyph : shaped.Glyphs) {
    // Glyph 0 is what a font gives for a letter that it lacks. The replacement sign U+FFFD counts
    // as missing even if a font can draw it.
    if (glyph.Glyph != 0 && shaped.Text[glyph.Character] != u'\uFFFD') continue;
    size_t start = 0;
    char code[16];
    // Two units are taken, as a sign beyond U+FFFF is a pair of them in UTF-16.
    std::snprintf(code, sizeof(code), "U+%04X", NextSign(FromUtf16(shaped.Text.substr(glyph.Character, 2)), start));
    return code;
  }
  return "";
}

bool IsPicture(const Graphic& graphic) {
  return dynamic_cast<const Image*>(&graphic) || dynamic_cast<const TextureImage*>(&graphic);
}

// ScreenWatch knows a fault again by its Ids, as the numbers in What may change from look to look.
struct ScreenFault {
  std::pair<int, int> Ids;  // of the object, and of the one that it lies over or leaves; 0 = none
  std::string What;
};

// Serves for one Run, which gives its list of faults away. The places in _painted are used as
// heights: the higher index lies on top.
class ScreenCheck {
public:
  // All takes every check but those of panels and plates. Contents looks only at letters and
  // pictures. MovingTexts leaves these and the buttons out, and looks at boxes, panels and
  // overlaps.
  enum class Scope { All, Contents, MovingTexts };

  explicit ScreenCheck(Scope scope) : _painted(PaintedGraphics()), _scope(scope) {}

  std::vector<ScreenFault> Run() {
    for (size_t i = FirstUncovered(); i < _painted.size(); i++) {
      const PaintedGraphic& painted = _painted[i];
      // Comes before the test for visibility, since the graphic that takes a button's touches may
      // itself be transparent.
      if (_scope == Scope::All && painted.TakesTouches) CheckButton(painted);
      if (!painted.IsVisible()) continue;
      if (auto* text = dynamic_cast<const TextGraphic*>(painted.Graphic)) {
        CheckText(i, *text);
      } else if (_scope != Scope::MovingTexts) {
        CheckPicture(painted);
      }
    }
    return std::move(_faults);
  }

private:
  struct PlacedText {
    // Index and Plate are places in _painted. 0 can stand for no plate, because nothing lies below
    // the first graphic that a plate there could cover.
    size_t Index;
    const TextGraphic* Text;
    std::vector<PixelArea> Lines;  // as far as masks leave them
    size_t Plate = 0;              // the small picture that it is written on; 0 = none
    PixelArea PlateArea{};
  };

  static bool FillsScreen(const PaintedGraphic& painted) {
    return !painted.Offstage && painted.Shown().Grown(Slack).Holds(WholeScreen());
  }

  // Behind a cover a screen may still be in the making. Under a dark veil nobody reads what moves.
  size_t FirstUncovered() const {
    // Goes from the top down, so the highest cover wins, and the cover itself is still checked. A
    // picture with a material of its own doesn't count, as its color doesn't tell how much it
    // hides.
    for (size_t i = _painted.size(); i-- > 0;) {
      const PaintedGraphic& painted = _painted[i];
      if (!IsPicture(*painted.Graphic) || painted.Graphic->Material()) continue;
      bool isCover = painted.TakesTouches && painted.Alpha() > 0.99f;
      bool isVeil = _scope == Scope::MovingTexts && painted.Alpha() >= 0.5f && IsPlain(*painted.Graphic);
      if ((isCover || isVeil) && FillsScreen(painted)) return i;
    }
    return 0;
  }

  // Asks whether a sprite is named, not whether it is loaded: a picture whose sprite is missing is
  // not plain.
  static bool IsPlain(const Graphic& graphic) {
    auto* image = dynamic_cast<const Image*>(&graphic);
    return image && !image->Sprite().Raw().Link;
  }

  void Report(const SceneObject& object, bool Intended::*unless, const std::string& what,
              const SceneObject* other = nullptr) {
    // Things slide over the edge of the screen, and pop up larger than they stay.
    bool isJudged = _scope != Scope::MovingTexts || unless == &Intended::Overflow || unless == &Intended::Overlap;
    // The flag also names the kind of fault, so in MovingTexts what is Outside or Blurred is
    // dropped here. Only the object itself is asked for an excuse; CheckOverlap asks the other
    // one.
    if (!isJudged || IsIntended(object, unless)) return;
    _faults.push_back({{object.Id(), other ? other->Id() : 0}, PathFor(object) + ": " + what});
  }

  void CheckPicture(const PaintedGraphic& painted) {
    const Graphic& graphic = *painted.Graphic;
    bool isNamed = false, isThere = false;
    if (auto* image = dynamic_cast<const Image*>(&graphic)) {
      isNamed = image->Sprite().Raw().Link;
      isThere = image->Sprite() && image->Sprite()->Texture();
    } else if (auto* whole = dynamic_cast<const TextureImage*>(&graphic)) {
      isNamed = true;
      isThere = whole->Texture() != nullptr;
    } else {
      return;
    }
    Vec2 size = painted.Area.Size();
    // A white area may be meant when it is a thin line, such as 300 by 2, or a flash over the
    // whole screen.
    bool isLineOrFlash = std::min(size.x, size.y) <= 2 * Slack || FillsScreen(painted);
    bool isBlank = graphic.Color() == Color::White() && !isLineOrFlash;
    bool isShaded = graphic.Material() != nullptr;
    // A sprite or texture that is named but not there is a fault in any color and size. Without a
    // name only plain white is one, since a colored area is a common ground.
    if (!isThere && !isShaded && (isNamed || isBlank)) Report(painted.Object(), &Intended::Blank, "has no picture");
  }

  void CheckButton(const PaintedGraphic& painted) {
    Ref<Component> button = ButtonOf(painted.Object());
    // Several graphics may belong to one button, which is judged once. The insert stands last, so
    // that a button is not marked as done by a graphic that was passed over for its alpha.
    if (!button || painted.GroupAlpha <= 0.01f || !IsEnabled(*button) || !_buttons.insert(button.Get()).second) return;
    const SceneObject& object = *button->SceneObject();
    std::optional<PixelArea> area = AreaOf(object);
    if (!area || object.GetAbove<ScrollView>() || IsInWorld(object) || !painted.Area.Meets(painted.Opening)) return;
    // A backdrop may be larger than the screen, and the rim of a button's picture may be cut.
    constexpr float leastShare = 0.75f;
    Vec2 whole = area->Size(), screen = WholeScreen().Size(), seen = area->Cut(WholeScreen()).Size();
    // Measured against the smaller of button and screen, or a backdrop of 3000 units could never
    // show its three quarters. A button 40 high of which 10 are on the screen shows a quarter and
    // is told.
    if (seen.x < leastShare * std::min(whole.x, screen.x) || seen.y < leastShare * std::min(whole.y, screen.y)) {
      Report(object, &Intended::Outside, "the button lies outside of the screen");
    }
  }

  static bool IsInWorld(const SceneObject& object) {
    // On a canvas in the world the size and place on the screen depend on the view, so the checks
    // of stretch, place and overlap pass it over.
    return object.GetAbove<Canvas>()->Root().Mode() == CanvasMode::World;
  }

  void CheckText(size_t index, const TextGraphic& text) {
    Ref<InputField> field = text.SceneObject()->GetAbove<InputField>();
    // The hint in an empty field is still judged.
    if (text.Text().empty() || (field && !field->Text().empty())) return;  // a field scrolls, and holds anything
    if (_scope != Scope::MovingTexts) CheckLetters(text);
    if (_scope == Scope::Contents) return;
    CheckBox(text);
    const PaintedGraphic& painted = _painted[index];
    // The box is compared in the text's own units and could be checked before this. What follows
    // needs a place on the screen.
    if (painted.Offstage || IsInWorld(painted.Object())) return;
    if (float stretch = StretchOf(painted.Object()); stretch > MostStretch) {
      std::string percent = std::to_string(std::lround(stretch * 100));
      Report(painted.Object(), &Intended::Blurred, Quoted(text) + " is stretched to " + percent + "% and blurred");
    }
    PlacedText placed{index, &text};
    for (const Rect& line : LinesOf(text)) {
      // A text that masks hide wholly is left without lines, and so can neither reach beyond the
      // screen nor overlap.
      PixelArea area = AreaOf(painted.Object(), line)->Cut(painted.Opening);
      if (!area.IsNothing()) placed.Lines.push_back(area);
    }
    // At rest no plate is looked for, so there only letters over letters count.
    if (_scope == Scope::MovingTexts) {
      CheckPanel(placed);
      FindPlate(placed);
    }
    if (!std::ranges::all_of(placed.Lines, [](auto& line) { return WholeScreen().Grown(1).Holds(line); })) {
      Report(painted.Object(), &Intended::Outside, Quoted(text) + " reaches beyond the screen");
    }
    // The texts come in the order of painting, so each earlier one is the lower of the pair.
    for (const PlacedText& earlier : _texts) CheckOverlap(earlier, placed);
    _texts.push_back(std::move(placed));
  }

  void CheckLetters(const TextGraphic& text) {
    // Finds places such as {0} or {1:00}, tags such as <color=red>, and a backslash followed by n.
    // In "1 < 2" no letter follows the sign, so it passes.
    static const std::regex raw(R"(\{[0-9]+([:,][^{}]*)?\}|</?[a-z]+(=[^<>]*)?>|\\n)");
    std::string shown = ShownText(text);
    if (std::smatch found; std::regex_search(shown, found, raw)) {
      Report(*text.SceneObject(), &Intended::Raw, Quoted(text) + " shows a raw " + found.str());
    }
    if (std::string letter = MissingLetter(text); !letter.empty()) {
      Report(*text.SceneObject(), &Intended::Raw, Quoted(text) + " lacks the letter " + letter);
    }
  }

  // A box without width or height is only a point to stand at. A text may be scaled down to fit.
  void CheckBox(const TextGraphic& text) {
    Rect box = text.RectTransform()->Rect();
    float beside = 0, beyond = 0;
    Vec3 scale = text.Transform()->LocalScale();
    // Letters that are scaled down are compared with the box at its full size: 100 units at 0.8
    // fit into 80. A scale above 1 is left to the check for stretch.
    float x = Clamp(scale.x, 0, 1), y = Clamp(scale.y, 0, 1);
    for (const Rect& whole : LinesOf(text)) {
      Rect line(whole.X * x, whole.Y * y, whole.Width * x, whole.Height * y);
      // Both sides are added up, as the box would have to grow by that much: letters from -50 to
      // 50 in a box from -40 to 40 are 20 too wide.
      if (box.Width > 0)
        beside = std::max(beside, std::max(box.X - line.X, 0.0f) + std::max(line.Right() - box.Right(), 0.0f));
      // Above and below are not added up; the larger one counts.
      if (box.Height > 0) beyond = std::max({beyond, box.Y - line.Y, line.Top() - box.Top()});
    }
    if (std::max(beside, beyond) <= Slack) return;
    std::string excess = std::to_string(std::lround(std::max(beside, beyond)));
    Report(*text.SceneObject(), &Intended::Overflow,
           Quoted(text) + " is " + excess + " units too " + (beside > beyond ? "wide" : "high") + " for its box");
  }

  // What slides in or out does so within its panel, or leaves it whole.
  void CheckPanel(const PlacedText& text) {
    const SceneObject& object = *text.Text->SceneObject();
    if (_painted[text.Index].Alpha() < 0.5f) return;
    for (const SceneObject* at = &object; at; at = at->ParentObject()) {
      Ref<Image> panel = at->Get<Image>();
      // Only the nearest live and fairly opaque picture is judged, be it on the text's own object
      // or above. Those further out are not looked at.
      if (!panel || !panel->IsLive() || panel->Color().A < 0.5f) continue;
      PixelArea area = AreaOf(*at)->Grown(2 * Slack);
      // A line wholly inside or wholly outside is fine; only one that the edge cuts is a fault.
      auto leaves = [&](const PixelArea& line) { return area.Meets(line) && !area.Holds(line); };
      if (std::ranges::any_of(text.Lines, leaves)) {
        Report(object, &Intended::Overflow, Quoted(*text.Text) + " lies across the edge of " + PathFor(*at), at);
      }
      return;
    }
  }

  // Its nearest ground, if that is about as small as the text.
  void FindPlate(PlacedText& text) const {
    constexpr float most = 3;
    if (text.Lines.empty()) return;
    for (size_t i = text.Index; i-- > 0;) {
      const PaintedGraphic& ground = _painted[i];
      if (!IsPicture(*ground.Graphic) || ground.Alpha() < 0.5f) continue;
      PixelArea area = ground.Shown().Grown(Slack);
      // A picture that doesn't hold all lines is passed over, and the search goes on below it.
      if (!std::ranges::all_of(text.Lines, [&](const PixelArea& line) { return area.Holds(line); })) continue;
      Vec2 plate = ground.Area.Size(), line = text.Lines[0].Size();
      // The first ground that holds the text settles it. For letters of 60 by 20 one of 140 by 30
      // is a plate; one of 600 by 200 is a panel, and nothing below it is tried.
      if (plate.x > most * line.x || plate.y > most * line.y) return;
      text.Plate = i;
      text.PlateArea = ground.Shown();
      return;
    }
  }

  void CheckOverlap(const PlacedText& lower, const PlacedText& upper) {
    // One of them fades, or is the other's shadow.
    if (std::min(_painted[lower.Index].Alpha(), _painted[upper.Index].Alpha()) < 0.5f) return;
    bool isSamePlace = Distance(_painted[lower.Index].Area.Min, _painted[upper.Index].Area.Min) <= 3 * Slack;
    if (isSamePlace && lower.Text->Text() == upper.Text->Text()) return;
    // A plate above the lower text hides it as a whole, so its area stands for the letters. The
    // search for a veil then ends below the plate, or the plate itself would pass for the paper
    // that keeps the two texts apart.
    bool hasPlate = upper.Plate > lower.Index;
    size_t top = hasPlate ? upper.Plate : upper.Index;
    for (const PixelArea& below : lower.Lines) {
      for (const PixelArea& above : hasPlate ? std::span(&upper.PlateArea, 1) : std::span(upper.Lines)) {
        PixelArea both = below.Cut(above);
        // The shared area must be more than 4 both wide and high, so that lines which just touch
        // pass.
        if (std::min(both.Size().x, both.Size().y) <= 2 * Slack || IsVeiled(lower.Index, top, both)) continue;
        const SceneObject& other = *lower.Text->SceneObject();
        if (IsIntended(other, &Intended::Overlap)) return;
        // One fault for a pair of texts is enough, however many of their lines meet.
        return Report(*upper.Text->SceneObject(), &Intended::Overlap,
                      Quoted(*upper.Text) + " lies over " + Quoted(*lower.Text) + " of " + PathFor(other), &other);
      }
    }
  }

  // A picture between the two texts, such as the paper of a popup, keeps them apart.
  bool IsVeiled(size_t lower, size_t upper, const PixelArea& area) const {
    // Both ends are left out, so neither text nor plate counts as a veil. The middle of the shared
    // area stands for all of it.
    return std::any_of(_painted.begin() + lower + 1, _painted.begin() + upper, [&](const PaintedGraphic& between) {
      return IsPicture(*between.Graphic) && between.Alpha() >= 0.3f && between.Shown().Holds(area.Middle());
    });
  }

  // Taken once when the check is made. It must stay as it is, since plates and placed texts point
  // into it by index.
  const std::vector<PaintedGraphic> _painted;
  const Scope _scope;
  std::vector<PlacedText> _texts;
  std::set<const Component*> _buttons;
  std::vector<ScreenFault> _faults;
};

}  // namespace

}  // namespace engine::detail

namespace engine {

// Made on first use, so that a static ScreenRule of another file can register before or after the
// statics of this one.
static std::vector<std::function<std::vector<std::string>()>>& KnownRules() {
  static std::vector<std::function<std::vector<std::string>()>> rules;
  return rules;
}

ScreenRule::ScreenRule(std::function<std::vector<std::string>()> faults) { KnownRules().push_back(std::move(faults)); }

std::vector<std::string> ScreenFaults(ScreenMotion motion) {
  using detail::ScreenCheck;
  std::vector<std::string> faults;
  auto scope = motion == ScreenMotion::Rests ? ScreenCheck::Scope::All : ScreenCheck::Scope::Contents;
  for (detail::ScreenFault& fault : ScreenCheck(scope).Run()) faults.push_back(std::move(fault.What));
  // These rules are asked in both kinds of motion, so each has to bear with a screen that still
  // moves.
  for (const auto& rule : KnownRules()) std::ranges::copy(rule(), std::back_inserter(faults));
  return faults;
}

std::vector<std::string> ScreenWatch::Look() {
  constexpr double almost = Moment - 0.001;  // frames add up with tiny errors
  // Subtracted from now, infinity is below any limit, so a fault that was told stays silent as
  // long as it lasts.
  constexpr double told = std::numeric_limits<double>::infinity();
  const double now = Time::UnscaledNow();
  std::vector<std::string> faults;
  // Only what this look finds again is put back. A fault that is gone for a single look starts
  // anew, even if it was told.
  auto before = std::exchange(_seen, {});
  for (detail::ScreenFault& fault : detail::ScreenCheck(detail::ScreenCheck::Scope::MovingTexts).Run()) {
    // Keeps the time of the first look that found it, or takes now for a new one. The reference
    // lets the line below mark it as told.
    double& since = _seen[fault.Ids] = before.try_emplace(fault.Ids, now).first->second;
    if (now - since < almost) continue;
    since = told;
    faults.push_back(std::move(fault.What));
  }
  return faults;
}

}  // namespace engine
