/*
 * Turns a shader's `Paint` body into GLSL for pictures, meshes or outlines, compiles it and feeds
 * it its values at drawing time. The constructor builds both texts, links them and looks up the
 * place of each uniform once. `Use` then makes the program current and sets its properties,
 * globals, clock, masks and main texture. `SetMesh` has to come after `Use`, because uniforms go
 * to the program that is current. Pictures go through `UseMaterial`, which chooses shader and
 * texture and sets the blending and depth state. Values of globals are shared by all programs in
 * one map, and a counter tells when one has changed.
 */
#include "engine/render/ShaderProgram.h"

#include <epoxy/gl.h>

#include <cmath>
#include <cstring>
#include <sstream>
#include <unordered_map>

#include "engine/app/Time.h"
#include "engine/files/Log.h"
#include "engine/render/DrawList.h"
#include "engine/render/Graphics.h"
#include "engine/render/PixelGrain.h"

namespace engine::detail {

namespace {

// Positions arrive in world space already, so `World` is the position as it came. `AlphaOf` needs
// it to find the place in a mask.
constexpr char VertexText[] = R"(#version 330 core
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 color;
layout(location = 3) in vec2 place;
uniform mat4 Projection;
out vec4 Color;
out vec2 Uv;
out vec2 Place;
out vec3 World;
void main() {
  Uv = uv;
  Color = color;
  Place = place;
  World = position;
  gl_Position = Projection * vec4(position, 1.0);
}
)";

// Normals are turned by the cofactors, which keeps them upright on a mesh that is stretched.
constexpr char MeshVertexText[] = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec3 outward;
layout(location = 3) in vec4 uvAndShine;
layout(location = 4) in vec2 lightAndLine;
uniform mat4 Projection, ToWorld;
uniform float LineWidth, PixelSize;
vec3 Turned(vec3 v) {
  vec3 x = ToWorld[0].xyz, y = ToWorld[1].xyz, z = ToWorld[2].xyz;
  v = mat3(cross(y, z), cross(z, x), cross(x, y)) * v * sign(dot(cross(x, y), z));
  return v * inversesqrt(max(dot(v, v), 1e-30));
}
void main() {
  Uv = uvAndShine.xy;
  Color = vec4(Turned(normal) * 0.5 + 0.5, (lightAndLine.x + 2.5) / 4.0);
  Place = uvAndShine.zw / 4.0 + 0.5;
  World = (ToWorld * vec4(position, 1.0)).xyz;
#ifdef LINES
  // What is thinner than a pixel would fall to pieces: it fades instead.
  float width = LineWidth * lightAndLine.y;
  LineStrength = min(width / PixelSize, 1.0);
  World += Turned(outward) * max(width, PixelSize * smoothstep(0.0, 0.4, LineStrength));
  Painted = Paint();
#endif
  gl_Position = Projection * vec4(World, 1.0);
}
)";

// Along one side of the rectangle the borders keep their size and the middle piece is stretched.
constexpr char MaskText[] = R"(
float Along(float p, float low, float high, float lowSource, float highSource) {
  if (p < low) return p / low * lowSource;
  if (p > high) return highSource + (p - high) / (1.0 - high) * (1.0 - highSource);
  return lowSource + (p - low) / max(high - low, 0.000001) * (highSource - lowSource);
}
float AlphaOf(sampler2D mask, vec4 x, vec4 y, vec4 uv, vec4 inner, vec4 source) {
  vec2 p = clamp(vec2(dot(x, vec4(World, 1.0)), dot(y, vec4(World, 1.0))), 0.0, 1.0);
  vec2 q = vec2(Along(p.x, inner.x, inner.z, source.x, source.z), Along(p.y, inner.y, inner.w, source.y, source.w));
  return texture(mask, uv.xy + vec2(q.x, 1.0 - q.y) * uv.zw).a;
}
)";

// The length of an array comes from `Default.x`: 8 gives `[8]`. It is at least 1, since GLSL has
// no arrays of length zero.
std::string Declare(const ShaderProperty& property) {
  std::string name = property.Name;
  std::string count = "[" + std::to_string(std::max(1, static_cast<int>(property.Default.x))) + "]";
  switch (property.Kind) {
    case ShaderValue::Float:
      return "uniform float " + name + ";\n";
    case ShaderValue::Int:
      return "uniform int " + name + ";\n";
    case ShaderValue::Vector:
    case ShaderValue::Color:
      return "uniform vec4 " + name + ";\n";
    case ShaderValue::Matrix:
      return "uniform mat4 " + name + ";\n";
    case ShaderValue::Floats:
      return "uniform float " + name + count + ";\n";
    case ShaderValue::Vectors:
      return "uniform vec4 " + name + count + ";\n";
    case ShaderValue::Texture:
      // `PaintText` declares `_MainTex` for each program, and a second declaration would not
      // compile. Its offset is still declared here.
      return (name == "_MainTex" ? "" : "uniform sampler2D " + name + ";\n") + "uniform vec2 " + name + "Offset;\n";
  }
  return "";
}

// The function `Paint` with all that it reads, which comes "in", goes "out" or stays where it is made.
std::string PaintText(const ShaderSource& source, ProgramKind kind, const char* way) {
  // The version has to be the first line, so whoever adds text puts it behind what this returns.
  std::ostringstream text;
  text << "#version 330 core\n";
  // The colour stays the first input, here and above: on its fast way the software driver takes it from there.
  for (const char* value : {"vec4 Color", "vec2 Uv", "vec2 Place", "vec3 World"}) text << way << ' ' << value << ";\n";
  text << "uniform sampler2D _MainTex;\n";
  // Bit i belongs to the i-th switch: a value of 5 defines the names 0 and 2. The defines stand
  // before `Paint`, so that its `#ifdef`s see them.
  for (size_t i = 0; i < source.Switches.size(); i++) {
    if (kind.Switches >> i & 1) text << "#define " << source.Switches[i].Name << "\n";
  }
  for (auto& property : source.Properties) text << Declare(property);
  for (auto& global : source.Globals) text << "uniform float " << global << ";\n";
  if (source.FollowsClock) text << "uniform float Clock;\n";
  // A plain variable of the vertex shader: its `main` sets it before it calls `Paint`, which can
  // then read it.
  if (kind.Shape == DrawnShape::Lines) text << "float LineStrength;\n";
  text << "vec4 Paint() {" << source.Paint << "}\n";
  return text.str();
}

// Nearly all of an outline is hidden, yet the software driver would paint it. So it gets one colour for a triangle.
std::string VertexTextOf(const ShaderSource& source, ProgramKind kind) {
  if (kind.Shape == DrawnShape::Picture) return VertexText;
  // A mesh is painted in its fragment shader. Here a stub stands for `Paint`, so that the version
  // line and the four outputs come from the same place as the inputs that have to match them.
  if (kind.Shape == DrawnShape::Mesh) return PaintText({.Paint = " return Color; "}, {}, "out") + MeshVertexText;
  // With an empty way the four values become plain variables. `main` fills them and calls `Paint`
  // for each vertex, and `flat` passes on the colour of one vertex for the whole triangle.
  return PaintText(source, kind, "") + "#define LINES\nflat out vec4 Painted;" + MeshVertexText;
}

std::string FragmentText(const ShaderSource& source, ProgramKind kind) {
  if (kind.Shape == DrawnShape::Lines) {
    // Its alpha is the share of its pixels that are drawn.
    return std::string("#version 330 core\nflat in vec4 Painted;\nout vec4 Shown;\nvoid main() {\n  if (") +
           PixelGrain + " >= Painted.a) discard;\n  Shown = vec4(Painted.rgb, 1.0);\n}\n";
  }
  const int masks = kind.Masks;
  std::ostringstream text;
  text << PaintText(source, kind, "in") << "out vec4 Shown;\n";
  // Each mask needs its own numbered uniforms; the constructor looks them up under the same names.
  for (int i = 0; i < masks; i++) {
    text << "uniform sampler2D Mask" << i << ";\nuniform vec4 MaskX" << i << ", MaskY" << i << ", MaskUv" << i
         << ", MaskInner" << i << ", MaskSource" << i << ";\n";
  }
  if (masks > 0) text << MaskText;
  text << "void main() {\n  Shown = Paint()";
  // The colour is already multiplied by its alpha, so all four channels are scaled alike: opaque
  // red under a mask of 0.5 becomes (0.5, 0, 0, 0.5). Several masks multiply, so a pixel hidden by
  // one stays hidden.
  for (int i = 0; i < masks; i++) {
    text << " * AlphaOf(Mask" << i << ", MaskX" << i << ", MaskY" << i << ", MaskUv" << i << ", MaskInner" << i
         << ", MaskSource" << i << ")";
  }
  text << ";\n}\n";
  return text.str();
}

// Returns the shader even when it failed. Linking then fails too, the places stay -1 and
// `IsUsable` is false.
unsigned Compile(unsigned kind, const std::string& text, const std::string& name) {
  unsigned shader = glCreateShader(kind);
  const char* start = text.c_str();
  glShaderSource(shader, 1, &start, nullptr);
  glCompileShader(shader);
  int isCompiled = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &isCompiled);
  if (!isCompiled) {
    char reason[1024] = "";
    glGetShaderInfoLog(shader, sizeof(reason), nullptr, reason);
    Log::Error("shader " + name + ": " + reason);
  }
  return shader;
}

// Made at the first call, so it can be used while other static objects are still being set up. A
// global that was not set reads as 0.
std::unordered_map<int, float>& Globals() {
  static std::unordered_map<int, float> values;
  return values;
}

// The unit stays active afterwards, so a later plain `glBindTexture` would go to it.
void BindTexture(int unit, unsigned texture) {
  glActiveTexture(GL_TEXTURE0 + unit);
  glBindTexture(GL_TEXTURE_2D, texture);
}

}  // namespace

// Keeps the number of the session, as the program's id means something only in the session that
// made it.
ShaderProgram::ShaderProgram(const ShaderSource& source, ProgramKind kind) : _session(Graphics::Session()) {
  unsigned vertex = Compile(GL_VERTEX_SHADER, VertexTextOf(source, kind), source.Name);
  unsigned fragment = Compile(GL_FRAGMENT_SHADER, FragmentText(source, kind), source.Name);
  _id = glCreateProgram();
  glAttachShader(_id, vertex);
  glAttachShader(_id, fragment);
  glLinkProgram(_id);
  for (unsigned shader : {vertex, fragment}) {
    glDetachShader(_id, shader);  // else the driver keeps all that it has read
    glDeleteShader(shader);
  }
  int isLinked = 0;
  glGetProgramiv(_id, GL_LINK_STATUS, &isLinked);
  // All places are still -1 here, which is how `IsUsable` knows.
  if (!isLinked) return;

  // Needed before the samplers get their units below. A name that the linked program doesn't use
  // gets the place -1, and OpenGL ignores what is set there.
  glUseProgram(_id);
  auto place = [&](const std::string& name) { return glGetUniformLocation(_id, name.c_str()); };
  _projection = place("Projection");
  _clock = place("Clock");
  _toWorld = place("ToWorld");
  _lineWidth = place("LineWidth");
  _pixelSize = place("PixelSize");
  _light = place("_Light");
  _lightColor = place("_LightColor");
  _eye = place("_Eye");
  _up = place("_Up");
  glUniform1i(place("_MainTex"), 0);
  // Unit 0 is the main texture, then come the other textures, then the masks. With `_MainTex`, one
  // more texture and two masks, that texture gets 1 and the masks 2 and 3.
  int unit = 1;
  // The five lists grow together, so one index serves them all, and it is also the index into the
  // material's values.
  for (auto& property : source.Properties) {
    bool isTexture = property.Kind == ShaderValue::Texture && std::strcmp(property.Name, "_MainTex") != 0;
    _kinds.push_back(property.Kind);
    _ids.push_back(PropertyId(property.Name));
    _places.push_back(place(property.Name));
    _offsets.push_back(property.Kind == ShaderValue::Texture ? place(std::string(property.Name) + "Offset") : -1);
    _units.push_back(isTexture ? unit++ : -1);
    if (isTexture) glUniform1i(_places.back(), _units.back());
  }
  for (auto& global : source.Globals) _globals.emplace_back(place(global), PropertyId(global));
  for (int i = 0; i < kind.Masks; i++) {
    std::string number = std::to_string(i);
    glUniform1i(place("Mask" + number), unit);
    _masks.push_back({unit++, place("MaskX" + number), place("MaskY" + number), place("MaskUv" + number),
                      place("MaskInner" + number), place("MaskSource" + number)});
  }
}

ShaderProgram::~ShaderProgram() {
  // In a later session the same number could belong to another program, so only one of the present
  // session is deleted.
  if (_session == Graphics::Session()) glDeleteProgram(_id);
}

bool ShaderProgram::IsOfThisSession() const { return _session == Graphics::Session(); }

void ShaderProgram::Use(const Mat4& projection, const Material* material, const PropertyBlock* block,
                        unsigned mainTexture, const std::vector<ShapedMask>& masks) {
  glUseProgram(_id);
  glUniformMatrix4fv(_projection, 1, GL_FALSE, projection.M);
  // Without a material the properties keep what the program was last given.
  if (material) SetProperties(*material, block);
  for (auto& [place, property] : _globals) glUniform1f(place, Globals()[property]);
  constexpr double longestTime = 10000;  // single precision would make later times jerky
  // The clock starts again at 0 after that time: 12345.5 seconds become 2345.5.
  if (_clock >= 0) glUniform1f(_clock, static_cast<float>(std::fmod(Time::Now(), longestTime)));
  auto set = [](int place, Vec4 v) { glUniform4f(place, v.x, v.y, v.z, v.w); };
  for (size_t i = 0; i < _masks.size() && i < masks.size(); i++) {
    const ShapedMask& mask = masks[i];
    BindTexture(_masks[i].Unit, mask.Texture ? mask.Texture->GraphicsId() : 0);
    set(_masks[i].X, mask.X);
    set(_masks[i].Y, mask.Y);
    set(_masks[i].Uv, mask.Uv);
    set(_masks[i].Inner, mask.Inner);
    set(_masks[i].Source, mask.Source);
  }
  // Comes last, which also leaves unit 0 active.
  BindTexture(0, mainTexture);
}

void ShaderProgram::SetMesh(const View& view, const Mat4& toWorld, float lineWidth, float pixelSize) {
  glUniformMatrix4fv(_toWorld, 1, GL_FALSE, toWorld.M);
  glUniform1f(_lineWidth, lineWidth);
  glUniform1f(_pixelSize, pixelSize);
  // The fourth number is 0 for directions and 1 for the position and the colour.
  auto set = [](int place, Vec3 v, float w) { glUniform4f(place, v.x, v.y, v.z, w); };
  set(_light, view.ToLight, 0);
  set(_lightColor, view.LightColor, 1);
  set(_eye, view.Position, 1);
  set(_up, view.Up, 0);
}

// Relies on the material's values standing in the order of the shader's properties. A value in the
// block goes before the material's own.
void ShaderProgram::SetProperties(const Material& material, const PropertyBlock* block) {
  for (size_t i = 0; i < _places.size() && i < material.Values().size(); i++) {
    if (_places[i] < 0) continue;
    const Material::Value* own = block ? block->Find(_ids[i]) : nullptr;
    const Material::Value& value = own ? *own : material.Values()[i];
    const float* floats = value.Array.data();
    auto count = static_cast<int>(value.Array.size());
    switch (_kinds[i]) {
      case ShaderValue::Float:
        glUniform1f(_places[i], value.Vector.x);
        break;
      case ShaderValue::Int:
        // Whole numbers are kept as floats, so they are rounded: 2.9999 gives 3, where a cast
        // alone would give 2.
        glUniform1i(_places[i], static_cast<int>(std::lround(value.Vector.x)));
        break;
      case ShaderValue::Vector:
      case ShaderValue::Color:
        glUniform4f(_places[i], value.Vector.x, value.Vector.y, value.Vector.z, value.Vector.w);
        break;
      case ShaderValue::Matrix:
        // An array of another length is passed over, and the uniform keeps its last matrix.
        if (count == 16) glUniformMatrix4fv(_places[i], 1, GL_FALSE, floats);
        break;
      case ShaderValue::Floats:
        if (count > 0) glUniform1fv(_places[i], count, floats);
        break;
      case ShaderValue::Vectors:
        // Four floats make a vector and a remainder is dropped: 10 floats set 2 vectors.
        if (count > 3) glUniform4fv(_places[i], count / 4, floats);
        break;
      case ShaderValue::Texture:
        // `_MainTex` has the unit -1 because `Use` binds it, so here it gets just its offset.
        // Others that are missing become white, which changes nothing where a shader multiplies by
        // them.
        if (_units[i] >= 0) BindTexture(_units[i], value.Texture ? value.Texture->GraphicsId() : WhiteTexture());
        glUniform2f(_offsets[i], value.Offset.x, value.Offset.y);
        break;
    }
  }
}

namespace {
int globalsVersion = 0;
}

void SetGlobal(int property, float value) {
  // Setting the same value again doesn't count as a change, nor does a first 0, since a new entry
  // starts as 0.
  if (std::exchange(Globals()[property], value) != value) globalsVersion++;
}
int GlobalsVersion() { return globalsVersion; }

namespace {

// `UseMaterial` falls back to this one. With the white texture it shows the bare colour of the
// vertices.
const ShaderEntry plain(ShaderSource{"Sprite", {}, " return texture(_MainTex, Uv) * Color; "});

}  // namespace

void SetBlend(Blend blend) {
  if (blend == Blend::None) return glDisable(GL_BLEND);
  glEnable(GL_BLEND);
  // Colours come multiplied by their alpha, hence `GL_ONE` for the source. Half transparent red
  // (0.5, 0, 0, 0.5) over white gives (1, 0.5, 0.5). With Multiply a source of all zeros leaves
  // the picture as it was.
  glBlendFunc(blend == Blend::Multiply ? GL_DST_COLOR : GL_ONE, blend == Blend::Add ? GL_ONE : GL_ONE_MINUS_SRC_ALPHA);
}

bool UseMaterial(const View& view, const Ref<Material>& material, unsigned texture,
                 const std::vector<ShapedMask>& masks, const PropertyBlock* block) {
  static const Ref<Shader> sprite = FindShader("Sprite");
  // A link to nothing living means that there was a material once. Then nothing is drawn, whereas
  // one that was never set falls through to the plain shader.
  if (material.Raw().Link && !material) return false;  // destroyed
  Ref<Shader> shader = material && material->Shader() ? material->Shader() : sprite;
  ShaderProgram* program = shader->Program(masks.size());
  if (!program) return false;
  // The caller's texture goes first, then that of the material, then white.
  if (!texture && material && material->MainTexture()) texture = material->MainTexture()->GraphicsId();
  program->Use(view.Projection, material.Get(), block, texture ? texture : WhiteTexture(), masks);
  SetBlend(shader->Source().Blend);
  // Drawing meshes may have left these on, and they would cut pieces out of pictures.
  for (unsigned ofMeshes : {GL_STENCIL_TEST, GL_CULL_FACE, GL_POLYGON_OFFSET_FILL}) glDisable(ofMeshes);
  view.TestsDepth ? glEnable(GL_DEPTH_TEST) : glDisable(GL_DEPTH_TEST);
  // Pictures can be hidden by what is nearer, but leave no depth themselves, so they don't hide
  // what is drawn after them.
  glDepthMask(GL_FALSE);
  return true;
}

unsigned WhiteTexture() {
  static Ref<Texture> white;
  static int madeIn = -1;
  // A texture of an earlier session is of no use, so a new one is made at the first call in each
  // session. The start value -1 makes the very first call do it too.
  if (std::exchange(madeIn, Graphics::Session()) != Graphics::Session()) {
    white = Texture::New(1, 1, std::vector<uint8_t>(4, 255));
  }
  return white->GraphicsId();
}

}  // namespace engine::detail
