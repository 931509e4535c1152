#include "engine/render/MeshPass.h"
#include "engine/render/PixelGrain.h"

// Materials of figures: one clean edge between light and shade, both in colour, and an outline.
namespace engine::detail {

namespace {

using Properties = std::vector<ShaderProperty>;

constexpr Vec4 White{1, 1, 1, 1};
constexpr float LineWidth = 0.0036f;

Properties operator+(Properties a, const Properties& b) {
  a.insert(a.end(), b.begin(), b.end());
  return a;
}

// "_AdditiveValue" 1 turns all into "_AdditiveColor". The offsets move it in depth only, below 0 towards the camera.
// "_Dissolve" takes that share of its pixels away, so that a figure fades with all its passes as they are.
// It shines by itself with "_GlowColor" times "_GlowPower", and where it has a "_GlowTexture" with that.
const Properties unlit{{"_MainTex", ShaderValue::Texture},
                       {"_Color", ShaderValue::Color, White},
                       {"_AdditiveColor", ShaderValue::Color, White},
                       {"_AdditiveValue", ShaderValue::Float},
                       {"_Dissolve", ShaderValue::Float},
                       {"_Offset1", ShaderValue::Float},
                       {"_Offset2", ShaderValue::Float},
                       {"_GlowColor", ShaderValue::Color, White},
                       {"_GlowPower", ShaderValue::Float},
                       {"_GlowTexture", ShaderValue::Texture},
                       {"_GlowTextureColor", ShaderValue::Color, White},
                       {"_GlowTextureStrength", ShaderValue::Float, {1, 0, 0, 0}}};

// "_BackLight" 1 is the cool light of the night.
const Properties lit = WithLight(unlit + Properties{{"_BackLight", ShaderValue::Float}});

// "_OutlineColor" covers the line as far as it is opaque; by itself the line has a dark tone of what it runs around.
const Properties outline{{"_Outline", ShaderValue::Float, {LineWidth, 0, 0, 0}},
                         {"_OutlineColor", ShaderValue::Color, {0, 0, 0, 0}}};

// The mask names areas: red skin, green costume, blue options. Where it is transparent the surface shines. A hue of 0
// and a brightness of 0 change nothing; the alpha of a colour is its strength.
const Properties cloth = lit + Properties{{"_RgbMask", ShaderValue::Texture},
                                          {"_RedMaskMultipleColor", ShaderValue::Color, White},
                                          {"_RedMaskHue", ShaderValue::Float},
                                          {"_RedMaskBrightness", ShaderValue::Float},
                                          {"_GreenMaskMultipleColor", ShaderValue::Color, White},
                                          {"_GreenMaskHue", ShaderValue::Float},
                                          {"_GreenMaskBrightness", ShaderValue::Float},
                                          {"_BlueMaskMultipleColor", ShaderValue::Color, White},
                                          {"_BlueMaskHue", ShaderValue::Float},
                                          {"_BlueMaskBrightness", ShaderValue::Float}};

const Properties costume = cloth + outline;

// "_Color" at the roots, "_HColor" at the tips, "_SColor" the shade of the roots.
const Properties hair = lit + outline +
                        Properties{{"_HColor", ShaderValue::Color, White},
                                   {"_SColor", ShaderValue::Color, {0.8f, 0.75f, 0.9f, 1}},
                                   {"_RimColor", ShaderValue::Color, White}};

const ShaderSwitch glowing{"GLOWING", {"_GlowTexture"}}, night{"NIGHT", {"_BackLight"}},
    textured{"TEXTURED", {"_MainTex"}};
const ShaderSwitch recolored{
    "RECOLORED",
    {"_RedMaskMultipleColor", "_RedMaskHue", "_RedMaskBrightness", "_GreenMaskMultipleColor", "_GreenMaskHue",
     "_GreenMaskBrightness", "_BlueMaskMultipleColor", "_BlueMaskHue", "_BlueMaskBrightness"}};

// Other colours for one area of the mask.
std::string Recolor(const std::string& area, const std::string& share) {
  std::string name = "_" + area + "Mask";
  return "  {\n    vec4 color = " + name +
         "MultipleColor;\n    vec3 other = base * mix(vec3(1.0), color.rgb, color.a) + " + name +
         "Brightness;\n    float turn = radians(" + name + "Hue), share = " + share + R"(;
    const vec3 grey = vec3(0.57735);
    other = other * cos(turn) + cross(grey, other) * sin(turn) + grey * dot(grey, other) * (1.0 - cos(turn));
    base = mix(base, clamp(other, 0.0, 1.0), share);
  }
)";
}

std::string ClothColor(const std::string& green, const std::string& skin) {
  return R"(
  vec2 uv = Uv + _MainTexOffset;
  vec4 areas = texture(_RgbMask, uv), painted = texture(_MainTex, uv);
  areas.rgb /= max(areas.a, 0.01);
  vec3 base = painted.rgb / max(painted.a, 0.004) * _Color.rgb;
#ifdef RECOLORED
)" + Recolor("Red", "areas.r") +
         Recolor("Green", green) + Recolor("Blue", "areas.b") + "#endif\n  float skin = " + skin +
         R"(, gloss = 1.0 - areas.a;
  float warmth = base.r - base.b;
  vec3 cool = mix(vec3(0.80, 0.775, 0.94), vec3(0.66, 0.69, 0.90), smoothstep(0.0, 0.35, -warmth));
  vec3 tone = mix(cool, vec3(0.925, 0.73, 0.70), smoothstep(0.02, 0.40, warmth));
  vec3 shade = base * mix(tone, vec3(0.965, 0.79, 0.78), skin);
  vec3 rimColor = vec3(1.0, 0.97, 0.95);
)";
}

const std::string costumeColor = ClothColor("areas.g", "areas.r * (1.0 - areas.g)");
// A face wears no costume: the green colour is its paleness, strongest where the mask has green.
const std::string skinColor = ClothColor("max(areas.g, areas.r * 0.6)", "1.0");

const std::string hairColor = R"(
  vec2 uv = Uv + _MainTexOffset;
  vec3 base = mix(_Color.rgb, _HColor.rgb, Uv.y);
#ifdef TEXTURED
  base *= texture(_MainTex, uv).rgb;
#endif
  vec3 shade = base * min(_SColor.rgb / max(_Color.rgb, vec3(0.02)), vec3(1.0));
  vec3 rimColor = _RimColor.rgb;
  const float skin = 0.0, gloss = 0.0;
)";

// Edges are soft by a pixel at least: seams that are thinner would fall into dots. Insides have no rim.
const std::string lighting = R"(
  vec3 normal = normalize(Color.rgb * 2.0 - 1.0), eye = normalize(_Eye.xyz - World);
  float light = dot(normal, _Light.xyz) + Color.a * 4.0 - 2.5;
  float middle = mix(0.16, 0.02, skin), soft = max(mix(0.035, 0.05, skin), 0.6 * fwidth(light));
  float lit = smoothstep(middle - soft, middle + soft, light);
  vec3 shown = mix(shade, base, lit);
  shown *= mix(vec3(0.88, 0.84, 0.94), vec3(1.0), max(smoothstep(-0.62, -0.50, light), skin));
  shown *= mix(vec3(1.0), vec3(1.03, 0.90, 0.86), skin * lit * (1.0 - lit) * 2.8);
  float facing = dot(normal, eye), away = facing < -0.3 ? 0.0 : 1.0 - max(facing, 0.0);
  float thin = 0.6 * fwidth(away), rim = smoothstep(0.62 - thin, 0.74 + thin, away) * mix(0.28, 0.10, skin);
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

const std::string edges = R"(
  shown = mix(shown, min(shown * 1.25 + 0.12, vec3(1.0)) * mix(rimColor, vec3(0.80, 0.84, 1.0), _BackLight), rim);
#ifdef NIGHT
  vec3 night = shown * mix(vec3(0.84, 0.82, 1.0), vec3(1.03, 1.0, 1.0), lit);
  float behind = dot(normal, normalize(_Up.xyz * 1.2 - _Light.xyz));
  float edge = smoothstep(0.52, 0.66, away) * smoothstep(0.05, 0.30, behind);
  shown = mix(shown, mix(night, night * 0.45 + vec3(0.62, 0.66, 0.92), edge * 0.62), _BackLight);
#endif
  shown *= _LightColor.rgb;
)";

const std::string dissolve = std::string("  if (") + PixelGrain + " < _Dissolve) discard;\n";

std::string Finish(const std::string& alpha) {
  return dissolve + R"(
  shown = shown * max(1.0 - 0.6 * _GlowPower, 0.0) + _GlowColor.rgb * _GlowPower;
#ifdef GLOWING
  shown += texture(_GlowTexture, uv).rgb * _GlowTextureColor.rgb * _GlowTextureStrength;
#endif
  return vec4(mix(min(shown, vec3(1.0)), _AdditiveColor.rgb, _AdditiveValue), 1.0) * ()" +
         alpha + ");\n";
}

// A colour that marks a figure is seen in the dark too.
const std::string toonLine = R"(
  vec3 shown = mix(shade * shade * 0.55, vec3(0.30, 0.16, 0.30), 0.38);
  shown = mix(shown, base * vec3(0.62, 0.372, 0.383), skin);
  shown = mix(mix(shade, base, 0.5), shown, LineStrength) * _LightColor.rgb + _GlowColor.rgb * _GlowPower;
  shown = mix(shown, _OutlineColor.rgb, _OutlineColor.a);
  return vec4(mix(shown, _AdditiveColor.rgb, _AdditiveValue), 1.0 - _Dissolve);
)";

// All colours are in the texture.
const std::string flat = R"(
  vec2 uv = Uv + _MainTexOffset;
  vec4 painted = texture(_MainTex, uv);
  vec3 shown = painted.rgb / max(painted.a, 0.004) * _Color.rgb;
)";

const std::string ownAlpha = "painted.a * _Color.a";
const std::string clothLight = lighting + glossOfCloth + edges;
const std::string hairPaint = hairColor + lighting + bandOfHair + edges + Finish("1.0");
const std::string drawnColor = flat + "  shown *= _LightColor.rgb;\n";

const std::string fringeShadow = dissolve + R"(
  return vec4(mix(vec3(0.955, 0.80, 0.80), vec3(1.0), min(max(_AdditiveValue, _GlowPower), 1.0)), 1.0);
)";

// Round and soft within its rectangle; a texture may cut more away.
const std::string footShadow = R"(
  float inside = smoothstep(1.0, 0.25, length(Uv * 2.0 - 1.0)) * texture(_MainTex, Uv).a;
  return vec4(_Multiple.rgb, 1.0) * (_Multiple.a * inside);
)";

// What is drawn on a face.
ShaderEntry Drawn(const char* name, const std::string& alpha = ownAlpha) {
  return ShaderEntry({name, WithLight(unlit), drawnColor + Finish(alpha), Blend::Alpha, {}, {glowing}});
}

const ShaderEntry shaders[]{
    ShaderEntry({"Character/Costume",
                 costume,
                 costumeColor + clothLight + Finish("1.0"),
                 Blend::None,
                 {},
                 {recolored, glowing, night}}),
    ShaderEntry({"Character/Costume/Line", costume, costumeColor + toonLine, Blend::None, {}, {recolored}}),
    ShaderEntry({"Character/Alpha",
                 cloth,
                 costumeColor + clothLight + Finish(ownAlpha),
                 Blend::Alpha,
                 {},
                 {recolored, glowing, night}}),
    ShaderEntry({"Character/Skin",
                 costume,
                 skinColor + lighting + edges + Finish("1.0"),
                 Blend::None,
                 {},
                 {recolored, glowing, night}}),
    ShaderEntry({"Character/Skin/Line", costume, skinColor + toonLine, Blend::None}),
    ShaderEntry({"Character/Hair", hair, hairPaint, Blend::None, {}, {textured, glowing, night}}),
    ShaderEntry({"Character/Hair/Line", hair, hairColor + toonLine, Blend::None, {}, {textured}}),
    ShaderEntry({"Character/Hair/Shadow", hair, fringeShadow, Blend::Multiply}),
    Drawn("Character/Face"),
    Drawn("Character/Face/Ground"),
    Drawn("Character/Face/White"),
    Drawn("Character/Face/Iris"),
    Drawn("Character/Face/Brow"),
    Drawn("Character/Face/Veiled", ownAlpha + " * 0.8"),
    Drawn("Character/ComicEye"),
    ShaderEntry({"Character/Unlit", unlit, flat + Finish("1.0"), Blend::None, {}, {glowing}}),
    ShaderEntry({"Character/UnlitAlpha", unlit, flat + Finish(ownAlpha), Blend::Alpha, {}, {glowing}}),
    ShaderEntry({"Character/FootShadow",
                 {{"_MainTex", ShaderValue::Texture}, {"_Multiple", ShaderValue::Color, {0.46f, 0.40f, 0.70f, 1}}},
                 footShadow,
                 Blend::Multiply}),
};

using enum Turn;

constexpr float OnFace = 0.01f;        // above the skin
constexpr float BehindLine = -0.006f;  // keeps the line from eating into the surface

MeshPass LineOf(const char* shader) { return {.Turn = Line, .Shader = shader, .IsLine = true, .Pull = BehindLine}; }
const MeshPass lines{.Turn = FaceLines, .IsTwoSided = true, .Pull = OnFace};

const MeshPassEntry passes[]{
    {"Character/Costume", {{.Turn = Surface}, LineOf("Character/Costume/Line")}},
    {"Character/Skin", {{.Turn = Skin, .Mark = Mark::Set, .Marked = Marked::Face}, LineOf("Character/Skin/Line")}},
    // The last that is solid, so that its mark lies only where nothing is before it. The first part of a mesh is the
    // fringe: its shadow falls on the face, a little lower, and darkens no pixel twice.
    {"Character/Hair",
     {{.Turn = Fringe, .Mark = Mark::Set, .Marked = Marked::Fringe},
      {.Turn = FaceShadow,
       .Shader = "Character/Hair/Shadow",
       .Mark = Mark::NeedOnce,
       .Marked = Marked::Face,
       .Pull = 0.05f,
       .Shift = {0.006f, -0.018f},
       .IsOfFirstPart = true},
      // Around all of the hair: the lines of locks that lie on each other would look out in dashes.
      {.Turn = FringeLine,
       .Shader = "Character/Hair/Line",
       .IsLine = true,
       .Mark = Mark::Avoid,
       .Marked = Marked::Fringe,
       .Pull = BehindLine}}},
    {"Character/Face", {lines}},
    {"Character/ComicEye", {lines}},
    {"Character/Face/Ground", {{.Turn = FaceGround, .IsTwoSided = true, .Pull = OnFace}}},
    {"Character/Face/White",
     {{.Turn = EyeWhite, .IsTwoSided = true, .Mark = Mark::Set, .Marked = Marked::Eye, .Pull = OnFace}}},
    // Never leaves the white of the eye.
    {"Character/Face/Iris",
     {{.Turn = Iris, .IsTwoSided = true, .Mark = Mark::Need, .Marked = Marked::Eye, .Pull = OnFace}}},
    // Shows through the fringe, and through nothing else.
    {"Character/Face/Brow",
     {lines,
      {.Turn = BrowAgain,
       .Shader = "Character/Face/Veiled",
       .IsTwoSided = true,
       .Mark = Mark::Need,
       .Marked = Marked::Fringe,
       .Pull = 0.085f}}},
    {"Character/Unlit", {{.Turn = Surface}}},
    // Tears lie on a face.
    {"Character/UnlitAlpha", {{.Turn = SeeThrough, .IsTwoSided = true, .Pull = OnFace}}},
    // Lies on the floor, beneath what sparkles around the feet.
    {"Character/FootShadow", {{.Turn = SeeThrough, .IsTwoSided = true, .Pull = 0.005f, .Behind = 1}}},
};

}  // namespace
}  // namespace engine::detail
