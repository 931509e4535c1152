#include "engine/render/MeshPass.h"

// Materials of figures: one clean edge between light and shade, both in colour, and an outline.
namespace engine::detail {

namespace {

using enum ShaderValue;
using Properties = std::vector<ShaderProperty>;

constexpr Vec4 White{1, 1, 1, 1};
constexpr float LineWidth = 0.0036f;

Properties operator+(Properties a, const Properties& b) {
  a.insert(a.end(), b.begin(), b.end());
  return a;
}

// "_OutlineColor" covers the line as far as it is opaque; by itself the line has a dark tone of what it runs around.
// "_BackLight" 1 is the cool light of the night. "_Light", "_Eye" and "_Up" come from the camera.
const Properties common{{"_MainTex", Texture},
                        {"_Color", ShaderValue::Color, White},
                        {"_Outline", Float, {LineWidth, 0, 0, 0}},
                        {"_OutlineColor", ShaderValue::Color, {0, 0, 0, 0}},
                        {"_AdditiveColor", ShaderValue::Color, White},
                        {"_AdditiveValue", Float},
                        {"_BackLight", Float},
                        {"_Light", Vector},
                        {"_Eye", Vector},
                        {"_Up", Vector}};

// The mask names areas: red skin, green costume, blue options. Where it is transparent the surface shines. A hue of 0
// and a brightness of 0 change nothing.
const Properties costume = common + Properties{{"_RgbMask", Texture},
                                               {"_RedMaskMultipleColor", ShaderValue::Color, White},
                                               {"_RedMaskHue", Float},
                                               {"_RedMaskBrightness", Float},
                                               {"_GreenMaskMultipleColor", ShaderValue::Color, White},
                                               {"_GreenMaskHue", Float},
                                               {"_GreenMaskBrightness", Float},
                                               {"_BlueMaskMultipleColor", ShaderValue::Color, White},
                                               {"_BlueMaskHue", Float},
                                               {"_BlueMaskBrightness", Float}};

// "_Color" at the roots, "_HColor" at the tips, "_SColor" the shade of the roots.
const Properties hair = common + Properties{{"_HColor", ShaderValue::Color, White},
                                            {"_SColor", ShaderValue::Color, {0.8f, 0.75f, 0.9f, 1}},
                                            {"_RimColor", ShaderValue::Color, White}};

// Other colours for one area of the mask.
std::string Recolor(const std::string& area, const std::string& channel) {
  std::string name = "_" + area + "Mask";
  return "  if (" + name + "Hue != 0.0 || " + name + "Brightness != 0.0 || " + name +
         "MultipleColor.rgb != vec3(1.0)) {\n" + "    vec3 other = base * " + name + "MultipleColor.rgb + " + name +
         "Brightness;\n" + "    float turn = radians(" + name + "Hue);\n    const vec3 grey = vec3(0.57735);\n" +
         "    other = other * cos(turn) + cross(grey, other) * sin(turn) + grey * dot(grey, other) * (1.0 - "
         "cos(turn));\n" +
         "    base = mix(base, clamp(other, 0.0, 1.0), areas." + channel + ");\n  }\n";
}

const std::string costumeColor = R"(
  vec4 areas = texture(_RgbMask, Uv);
  areas.rgb /= max(areas.a, 0.01);
  vec3 base = texture(_MainTex, Uv).rgb * _Color.rgb;
)" + Recolor("Red", "r") + Recolor("Green", "g") +
                                 Recolor("Blue", "b") +
                                 R"(
  float skin = areas.r * (1.0 - areas.g), gloss = 1.0 - areas.a;
  float warmth = base.r - base.b;
  vec3 cool = mix(vec3(0.80, 0.775, 0.94), vec3(0.66, 0.69, 0.90), smoothstep(0.0, 0.35, -warmth));
  vec3 tone = mix(cool, vec3(0.925, 0.73, 0.70), smoothstep(0.02, 0.40, warmth));
  vec3 shade = base * mix(tone, vec3(0.965, 0.79, 0.78), skin);
  vec3 rimColor = vec3(1.0, 0.97, 0.95);
)";

const std::string hairColor = R"(
  vec3 base = mix(_Color.rgb, _HColor.rgb, Uv.y) * texture(_MainTex, Uv).rgb;
  vec3 shade = base * min(_SColor.rgb / max(_Color.rgb, vec3(0.02)), vec3(1.0));
  vec3 rimColor = _RimColor.rgb;
  const float skin = 0.0, gloss = 0.0;
)";

const std::string lighting = R"(
  vec3 normal = normalize(Color.rgb * 2.0 - 1.0), eye = normalize(_Eye.xyz - World);
  float light = dot(normal, _Light.xyz) + Color.a * 4.0 - 2.5;
  float middle = mix(0.16, 0.02, skin), soft = mix(0.035, 0.05, skin);
  float lit = smoothstep(middle - soft, middle + soft, light);
  vec3 shown = mix(shade, base, lit);
  shown *= mix(vec3(0.88, 0.84, 0.94), vec3(1.0), max(smoothstep(-0.62, -0.50, light), skin));
  shown *= mix(vec3(1.0), vec3(1.03, 0.90, 0.86), skin * lit * (1.0 - lit) * 2.8);
  float away = 1.0 - max(dot(normal, eye), 0.0);
  float rim = smoothstep(0.62, 0.74, away) * mix(0.28, 0.10, skin);
  rim *= smoothstep(-0.1, 0.5, dot(normal, normalize(_Up.xyz * 0.6 + _Light.xyz * 0.3)));
)";

const std::string glossOfCloth = R"(
  float mirrored = dot(normal, normalize(_Light.xyz + eye));
  shown = mix(shown, vec3(1.0, 0.985, 0.96), gloss * smoothstep(0.955, 0.978, mirrored));
)";

// A band around the head with uneven spikes.
const std::string bandOfHair = R"(
  vec2 at = Place * 4.0 - 2.0;
  float height = at.y - 0.59 + 0.07 * at.x * at.x;
  vec3 wave = abs(fract(at.x * vec3(3.1, 7.7, 12.3) + vec3(0.32, 0.61, 0.15)) * 2.0 - 1.0);
  float top = 0.022 + 0.030 * wave.y * wave.y;
  float low = 0.012 + 0.085 * wave.x * wave.x + 0.050 * wave.y * wave.y * wave.y + 0.020 * wave.z;
  float band = smoothstep(top, top - 0.014, height) * smoothstep(-low, -low + 0.022, height);
  band *= smoothstep(0.95, 0.60, abs(at.x)) * (smoothstep(-0.15, -0.01, height) * 0.75 + 0.25);
  shown = mix(shown, mix(base, vec3(1.0, 0.985, 0.97), 0.56), band * mix(0.30, 0.85, lit));
  rim *= smoothstep(0.97, 0.80, at.y);
)";

const std::string finish = R"(
  shown = mix(shown, min(shown * 1.25 + 0.12, vec3(1.0)) * mix(rimColor, vec3(0.80, 0.84, 1.0), _BackLight), rim);
  if (_BackLight > 0.0) {
    vec3 night = shown * mix(vec3(0.84, 0.82, 1.0), vec3(1.03, 1.0, 1.0), lit);
    float behind = dot(normal, normalize(_Up.xyz * 1.2 - _Light.xyz));
    float edge = smoothstep(0.52, 0.66, away) * smoothstep(0.05, 0.30, behind);
    shown = mix(shown, mix(night, night * 0.45 + vec3(0.62, 0.66, 0.92), edge * 0.62), _BackLight);
  }
  return vec4(mix(shown, _AdditiveColor.rgb, _AdditiveValue), 1.0);
)";

const std::string line = R"(
  vec3 shown = mix(shade * shade * 0.55, vec3(0.30, 0.16, 0.30), 0.38);
  shown = mix(mix(shown, vec3(0.62, 0.34, 0.33), skin), _OutlineColor.rgb, _OutlineColor.a);
  return vec4(mix(shown, _AdditiveColor.rgb, _AdditiveValue), 1.0);
)";

const std::string costumePaint = costumeColor + lighting + glossOfCloth + finish;
const std::string hairPaint = hairColor + lighting + bandOfHair + finish;

const ShaderEntry shaders[]{
    ShaderEntry({"Character/Costume", costume, costumePaint, Blend::None}),
    ShaderEntry({"Character/Skin", costume, costumePaint, Blend::None}),
    ShaderEntry({"Character/Costume/Line", costume, costumeColor + line, Blend::None}),
    ShaderEntry({"Character/Hair", hair, hairPaint, Blend::None}),
    ShaderEntry({"Character/Fringe", hair, hairPaint, Blend::None}),
    ShaderEntry({"Character/Hair/Line", hair, hairColor + line, Blend::None}),
    ShaderEntry({"Character/Fringe/Shadow", hair, " return vec4(0.955, 0.80, 0.80, 1.0); ", Blend::Multiply}),
};

// What is drawn on a face. All colours are in the texture.
const Properties drawn{{"_MainTex", Texture}, {"_AdditiveColor", ShaderValue::Color, White}, {"_AdditiveValue", Float}};

std::string Drawn(const std::string& strength) {
  return R"(
  vec4 shown = texture(_MainTex, Uv);
  shown.rgb = mix(shown.rgb, _AdditiveColor.rgb * shown.a, _AdditiveValue);
  return shown * )" +
         strength + ";\n";
}

const ShaderEntry drawnShaders[]{
    ShaderEntry({"Character/Face", drawn, Drawn("1.0")}),
    ShaderEntry({"Character/Face/Ground", drawn, Drawn("1.0")}),
    ShaderEntry({"Character/Face/White", drawn, Drawn("1.0")}),
    ShaderEntry({"Character/Face/Iris", drawn, Drawn("1.0")}),
    ShaderEntry({"Character/Face/Brow", drawn, Drawn("1.0")}),
    ShaderEntry({"Character/Face/Veiled", drawn, Drawn("0.8")}),
};

using enum Turn;

constexpr float OnFace = 0.01f;        // above the skin
constexpr float BehindLine = -0.006f;  // keeps the line from eating into the surface

const MeshPass costumeLine{.Turn = Line, .Shader = "Character/Costume/Line", .IsLine = true, .Pull = BehindLine};
const MeshPass hairLine{.Turn = Line, .Shader = "Character/Hair/Line", .IsLine = true, .Pull = BehindLine};
const MeshPass lines{.Turn = FaceLines, .IsTwoSided = true, .Pull = OnFace};

const MeshPassEntry passes[]{
    {"Character/Costume", {{.Turn = Surface}, costumeLine}},
    {"Character/Skin", {{.Turn = Skin, .Mark = Mark::Set, .Marked = Marked::Face}, costumeLine}},
    {"Character/Hair", {{.Turn = Surface}, hairLine}},
    // Its shadow falls on the face, a little lower, and darkens no pixel twice.
    {"Character/Fringe",
     {{.Turn = FaceShadow,
       .Shader = "Character/Fringe/Shadow",
       .IsTwoSided = true,
       .Mark = Mark::NeedOnce,
       .Marked = Marked::Face,
       .Pull = 0.05f,
       .Shift = {0.006f, -0.018f}},
      {.Turn = Surface},
      hairLine}},
    {"Character/Face", {lines}},
    {"Character/Face/Ground", {{.Turn = FaceGround, .IsTwoSided = true, .Pull = OnFace}}},
    {"Character/Face/White",
     {{.Turn = EyeWhite, .IsTwoSided = true, .Mark = Mark::Set, .Marked = Marked::Eye, .Pull = OnFace}}},
    // Never leaves the white of the eye.
    {"Character/Face/Iris",
     {{.Turn = Iris, .IsTwoSided = true, .Mark = Mark::Need, .Marked = Marked::Eye, .Pull = OnFace}}},
    // Shows through the fringe.
    {"Character/Face/Brow",
     {lines, {.Turn = BrowAgain, .Shader = "Character/Face/Veiled", .IsTwoSided = true, .Pull = 0.085f}}},
};

}  // namespace
}  // namespace engine::detail
