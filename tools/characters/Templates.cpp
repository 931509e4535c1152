/*
 * Writes the parts that figures share: bones as nested objects, materials, colour pictures, the
 * body with its shadow, and the list of motions. Files go through a Folder, whose Write gives back
 * the text by which a layout refers to the file, so a picture is written before the material that
 * names it. AddBody and AddBones hand back the objects by bone number, for callers to attach more
 * to them. WriteShared makes the files that belong to no single figure.
 */
#include "tools/characters/Templates.h"

#include "tools/characters/Painting.h"

namespace characters {

namespace {

// Names both a mesh and a material in AddBody; WriteShared has to write the two under this name.
const std::string Shadow = "character/shared/foot_shadow";

void LetSwing(Element bone, const Springiness& springiness, float stiffer) {
  bone.AddComponent("SwingDynamicBone")
      .Set("StiffnessForce", springiness.Stiffness * stiffer)
      .Set("DragForce", springiness.Drag)
      .Set("Mass", springiness.Mass)
      .Set("RadiusInt", std::round(springiness.Radius * MetresOfHead * 1000));
}

}  // namespace

// Bones must stand after their parents in the skeleton, because the object of the parent is looked
// up among those already made. Places become offsets by plain subtraction, as bones at rest have
// no turn: a bone at height 1.5 under one at 1.2 gets 0.3. A bone that swings needs a parent,
// whose own swinging decides whether it is the root of a strand.
std::map<int, Element> AddBones(Element parent, const Skeleton& skeleton, int first, const Springiness& springiness) {
  std::map<int, Element> objects;
  for (int i = first; i < static_cast<int>(skeleton.Bones().size()); i++) {
    const Skeleton::Bone& bone = skeleton.Bones()[i];
    Element above = bone.Parent < first ? parent : objects.at(bone.Parent);
    Element object = above.AddObject(bone.Name, bone.Place - (bone.Parent < 0 ? Vec3() : skeleton[bone.Parent]));
    objects.emplace(i, object);
    if (!bone.Swings) continue;
    LetSwing(object, springiness, skeleton.Bones()[bone.Parent].Swings ? 1 : 1.8f);  // roots carry the rest
    // A bone swings towards its child, so the last one needs one too.
    if (bone.End) LetSwing(object.AddObject(bone.Name + "_end", *bone.End - bone.Place), springiness, 1);
  }
  return objects;
}

// Materials keep the order in which they are given. The renderer is returned so that callers can
// go on setting values.
Element Dress(Element renderer, const std::string& mesh, const std::vector<std::string>& materials) {
  renderer.Set("Mesh", mesh);
  for (const std::string& material : materials) renderer.AddValue("SharedMaterials", material);
  return renderer;
}

// Takes the shader without its folder: "FootShadow" becomes "Character/FootShadow".
std::string WriteMaterial(const Folder& folder, const std::string& name, const std::string& shader,
                          const std::map<std::string, std::string>& values) {
  Layout material("Material");
  material.Root.Set("Shader", "Character/" + shader);
  for (auto& [property, value] : values) material.Root.Set(property.c_str(), value);
  return folder.Write("material/" + name, material);
}

std::map<std::string, std::string> WriteColors(const Folder& folder, const Colors& colors) {
  return {{"_MainTex", folder.Write("colors", PaintColors(colors))},
          {"_RgbMask", folder.Write("areas", PaintMask())},
          {"_BackLight", "1"}};  // they meet the player at night: at home and in battle
}

std::map<int, Element> AddBody(Layout& body, const Skeleton& skeleton, const std::string& mesh,
                               const std::string& material, const Springiness& springiness, float shadow) {
  // "#root" refers to the key given to Joint_root below; the two have to change together.
  Dress(body.Root.AddObject("body_mesh", {}, "SkinnedRenderer"), mesh, {material}).Set("RootBone", "#root");
  // Lifted a little so that it does not flicker against the floor. The shared square reaches from
  // -1 to 1, so the scale is the radius itself.
  Dress(body.Root.AddObject("foot_shadow", {0, 0.01f, 0}, "MeshRenderer"), Shadow, {Shadow})
      .Set("scale", Vec3(shadow, 1, shadow));
  body.Root.AddObject("TargetTransferObject");
  body.Root.AddObject("effect_attach");
  return AddBones(body.Root.AddObject("Joint_root").Set("key", "root"), skeleton, 0, springiness);
}

Element AddMotions(Layout& figure, const Folder& folder, const Skeleton& skeleton, const std::vector<Motion>& motions) {
  Element player = figure.Root.AddComponent("ClipPlayer");
  // This only names the clip; it exists if one of the motions is called "idle".
  player.Set("DefaultClip", folder.Path("motion/idle")).Set("PlayOnStart", "true");
  for (const Motion& motion : motions) {
    player.Add("Record")
        .Set("id", "Clips[]")
        .Set("Clip", folder.Write("motion/" + motion.Name, Sampled(motion, skeleton)));
  }
  return figure.Root.AddComponent("GalleryFigure");
}

Folder SharedFolder(const std::filesystem::path& content) { return {content, "shared"}; }

void WriteShared(const std::filesystem::path& content) {
  Folder folder = SharedFolder(content);
  for (int i = 0; i < ComicEyeCount; i++) folder.Write("comic_eyes_" + std::to_string(i), PaintComicEyes(i));
  folder.Write("tears", PaintTears());
  constexpr int size = 64;
  content::Picture blob(size, size);
  for (int y = 0; y < size; y++) {
    for (int x = 0; x < size; x++) {
      // Distance of the pixel's centre from the middle, with 1 at the edge. Opacity is full up to
      // 0.30 and gone at 0.98; the outermost centres lie at 0.984, so the border is fully
      // transparent and the square does not show.
      float away = Length(Vec2(x + 0.5f, y + 0.5f) * (2.0f / size) - Vec2(1, 1));
      std::fill_n(blob.At(x, y), 3, 255);
      blob.At(x, y)[3] = static_cast<uint8_t>(255 * Smooth(0.98f, 0.30f, away));
    }
  }
  engine::MeshData square{.Vertices = {InEngine(Vec3(1, 0, -1)), InEngine(Vec3(-1, 0, -1)), InEngine(Vec3(1, 0, 1)),
                                       InEngine(Vec3(-1, 0, 1))},
                          .Uv = {{0, 0}, {1, 0}, {0, 1}, {1, 1}},
                          .Triangles = {0, 2, 1, 1, 2, 3}};
  folder.Write("foot_shadow", square);
  Layout material("Material");
  material.Root.Set("Shader", "Character/FootShadow")
      .Set("_MainTex", folder.Write("blob", blob))
      .Set("_Multiple", "#5c4a94c8");
  folder.Write("foot_shadow", material);
}

}  // namespace characters
