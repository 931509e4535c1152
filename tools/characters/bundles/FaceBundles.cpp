/*
 * Turns a person's modelled and painted face into bundles: everyone gets a battle face, and all
 * but imps a full face with movable eyes, mouth and brows as well. For a full face each step adds
 * two things to one shared layout: the records of the face set, and the objects and renderers that
 * they point to by name. Meshes and pictures go to the folder first, because the layout holds the
 * strings that these writes return, and the layout itself is written last. Face motions become
 * clips of their own, whose tracks address a shape by the name of its mesh and its index.
 */
#include "tools/characters/bundles/FaceBundles.h"

#include "tools/characters/bundles/Bundles.h"
#include "tools/characters/bundles/Recipes.h"
#include "tools/characters/export/Export.h"
#include "tools/characters/head/Head.h"
#include "tools/characters/paint/BattleFace.h"

namespace characters {

namespace {

// The palette of a full face, in the order of these slots.
enum FacePalette { HeadNumber, LinesNumber, WhiteNumber, IrisNumber, BrowNumber, RougeNumber, ComicNumber };
// Must keep the order of FacePalette: the holders store those numbers, and AddMakeUp writes the
// palette by walking through this array.
constexpr const char* FaceSlots[] = {slots::Head, slots::Lines, slots::EyeWhite, slots::Iris,
                                     slots::Brow, slots::Rouge, slots::ComicEye};

// Good for a single Write, since the steps append to the one layout. It keeps references to the
// folder and the person; WriteFaces passes the folder as a temporary, so the writer may not
// outlive that one statement.
class FacialSetWriter {
public:
  FacialSetWriter(const Folder& folder, const Person& person)
      : _folder(folder), _person(person), _face(MakeFace(person)) {}
  void Write(const std::string& name);

private:
  Element AddHolder(Element owner, const char* field, Element parent, const FaceMesh& mesh,
                    const std::vector<int>& palette, Vec3 origin = HeadJoint);
  void AddEyes();
  void AddMakeUp();

  const Folder& _folder;
  const Person& _person;
  const Face _face;
  Layout _layout{"FacialSet"};
};

// The record goes to `owner`, the renderer below `parent`.
Element FacialSetWriter::AddHolder(Element owner, const char* field, Element parent, const FaceMesh& mesh,
                                   const std::vector<int>& palette, Vec3 origin) {
  AddDrawn(parent, _folder, mesh, origin);
  // The field depends on whether the mesh has shapes, the same test by which AddDrawn chooses the
  // renderer, so both must change together. The record finds the renderer by the mesh's name,
  // which AddDrawn also gives to the object.
  return AddPaletteNumbers(
      owner.AddRecord(field).Point(mesh.Mesh.Shapes.empty() ? "MeshRenderer" : "SkinnedMeshRenderer", mesh.Name),
      palette);
}

// The look-at solver turns the group of an eye, the face itself its controller.
void FacialSetWriter::AddEyes() {
  constexpr const char* trim = "-45 -12; 0 0; 45 12";
  // Irises and highlights tremble by less than half a degree, which shows only around a point far behind them.
  const Vec3 trembleLever{0, 0, -2};
  Element root = _layout.Root;
  // Anchors and pivots are places in the whole model, while the root of a face stands in the
  // head's joint; hence the subtraction here and below.
  root.AddObject("mono_eye", PlaceOf(Anchor::GrassC).Place - HeadJoint);
  Element eyes = AddHolder(root, "RealisticEye", root, _face.Eyes, {WhiteNumber, LinesNumber});
  eyes.Point("MonoEye", "mono_eye").Set("VerticalTrim", trim).Set("CrossEyed", 8);
  for (int side : {0, 1}) {
    const std::string letter = side == 0 ? "L" : "R", name = "eye_" + letter + "_controller";
    // The group stands in the pivot of the eye and the controller has no offset within it, so
    // turning either one turns the iris about that pivot.
    Element controller = root.AddObject("look_eye_" + letter + "_grp", PivotOfEye(side) - HeadJoint).AddObject(name);
    Element eyeball =
        eyes.AddRecord(side == 0 ? "Left" : "Right").Point("Controller", name).Set("HorizontalTrim", trim);
    Element lever = controller.AddObject("eye_" + letter + "_lever", trembleLever);
    // The mesh is taken relative to the same shifted point at which the lever stands, so at rest
    // the iris stays where it was modelled. Half a degree around a point 2 behind it moves it by
    // about 2 * 0.0087 = 0.017.
    AddHolder(eyeball, "Iris", lever, _face.Irises[side], {IrisNumber}, PivotOfEye(side) + trembleLever);
    AddHolder(eyeball, "HighLight", lever, _face.Lights[side], {IrisNumber}, PivotOfEye(side) + trembleLever);
  }
}

// The record points to the tears by name before their object is added further down, so the two
// names must agree.
void FacialSetWriter::AddMakeUp() {
  Element makeUp = _layout.Root.AddRecord("MakeUp").Point("Tears", "tears");
  for (int i = 0; i < ComicEyeCount; i++) makeUp.AddValue("ComicEyeTextures", ComicEyesPath(i));
  for (const char* slot : FaceSlots) {
    // Both sides are elements of FaceSlots, so comparing the pointers is enough. The comic eyes
    // get their first picture here, while the face, eyes and rouge get theirs from the settings
    // below.
    AddRecipe(makeUp, "MaterialPalette[]", slot, {slot == FaceSlots[ComicNumber] ? ComicEyesPath(0) : ""});
  }
  // Both looks share this picture for the face and the rouge; the fight look has a picture of its
  // own for the eyes alone. So it is written once and its name used again.
  const std::string normal = _folder.Write("normal", PaintFace(_person, Look::Normal)),
                    mask = _folder.Write("areas", PaintFaceMask());
  for (auto [look, eyes] :
       {std::pair("Normal", normal), {"Fight", _folder.Write("fight", PaintFace(_person, Look::Fight))}}) {
    Element setting = makeUp.AddRecord(look);
    AddSetting(setting, "Face", {normal, mask});
    AddSetting(setting, "Eye", {eyes});
    AddSetting(setting, "Rouge", {normal});
  }

  // The game hangs them between the eyes.
  const Vec3 between = PlaceOf(Anchor::GrassC).Place;
  Element tears = _layout.Root.AddObject("tears", between - HeadJoint, "TearsElement").Set("active", "false");
  AddDrawn(tears, _folder, MakeTears(), between);
  // Must be the name that MakeTears gives its mesh, because AddDrawn names the object after the
  // mesh.
  tears.AddRecord("Meshes").Point("Renderer", "tears_mesh");
  AddRecipe(tears, "MaterialPalette[]", slots::Tears, {TearsPath});
}

void FacialSetWriter::Write(const std::string& name) {
  // WriteHeadMesh already measures from the head's joint, so the object needs no offset.
  Element root = _layout.Root;
  // A face has no other holder for the head than that of the ears.
  root.AddObject("head_mesh", {}, "MeshRenderer").Set("Mesh", WriteHeadMesh(_folder));
  AddPaletteNumbers(root.AddRecord("Ear").Point("MeshRenderer", "head_mesh"), {HeadNumber});
  AddHolder(root, "Rouge", root, _face.Rouge, {RougeNumber});
  AddEyes();
  AddHolder(root, "Mouth", root, _face.Mouth, {LinesNumber});
  AddHolder(root, "Eyebrow", root, _face.Brows, {BrowNumber});
  // AddHolder returns the record and not the renderer, but this renderer must start disabled, so
  // the comic eyes are added by hand. The record below names a MeshRenderer, which holds as long
  // as their mesh has no shapes.
  AddDrawn(root, _folder, MakeComicEyes(), HeadJoint).Set("enabled", "false");
  AddPaletteNumbers(root.AddRecord("ComicEye").Point("MeshRenderer", MakeComicEyes().Name), {ComicNumber});
  AddMakeUp();
  _folder.Write(name, _layout);
}

// The whole face is one head mesh with one material, so brows, eyes and mouth exist only in the
// picture. An imp has a single picture, set in the recipe; the others have one for each of three
// looks, set in the settings, and their recipe names no main picture.
void WriteBattleFace(const Folder& folder, const Person& person, const std::string& name) {
  // The head depends on no person, so it is sculpted at the first call and then reused. C++ makes
  // the initialisation of such a static wait for other threads, which matters when bundles are
  // written side by side.
  static const engine::MeshData mesh = [] {
    const Sculpture head = MakeHead();
    return MeshOf({&head}, {.Origin = HeadJoint, .Mapping = PlaceInBattleFace});
  }();
  Layout layout(person.IsImp() ? "SimpleFaceSet" : "BurstFaceSet");
  Element renderer = layout.Root.AddComponent("MeshRenderer").Set("Mesh", folder.Write("head", mesh));
  Element makeUp = layout.Root.AddRecord("MakeUp");
  content::Picture noAreas(1, 1);  // no colour set changes a face
  Set(noAreas, 0, 0, {});
  Textures textures{.Mask = folder.Write("areas", noAreas)};
  if (person.IsImp()) {
    textures.Main = folder.Write("normal", PaintBattleFace(person, Look::Normal));
  } else {
    renderer.Set("id", "MeshRenderer");
    // The field also names the picture within the folder, so the three looks don't overwrite each
    // other.
    for (auto [field, look] : {std::pair("Fight", Look::Fight), {"Burst", Look::Burst}, {"ExMode", Look::Ex}}) {
      AddSetting(makeUp, field, {folder.Write(field, PaintBattleFace(person, look))});
    }
  }
  AddRecipe(makeUp, "Face", slots::Head, textures);
  folder.Write(name, layout);
}

}  // namespace

// Burst and Simple give the same name. WriteFaces relies on it: it asks for Burst even for an imp,
// whereas the head preset asks for Simple.
std::string FaceName(const Person& person, PuppetKind kind) {
  return (kind == PuppetKind::Facial ? "face_" : "battle_face_") + person.Name;
}

// Takes the mesh as a copy, because it moves the vertices from the model's space to that of the
// engine, relative to `origin`.
Element AddDrawn(Element parent, const Folder& folder, FaceMesh drawn, Vec3 origin) {
  for (Vec3& vertex : drawn.Mesh.Vertices) vertex = InEngine(vertex - origin);
  for (engine::BlendShape& shape : drawn.Mesh.Shapes) {
    // A move is a difference between two places, so the origin must not be subtracted from it as
    // it is from a vertex.
    for (auto& move : shape.Moves) move.Way = InEngine(move.Way);
  }
  const bool isRigid = drawn.Mesh.Shapes.empty();
  // A mesh with shapes gets a single bone named after its own object, so that it follows that
  // object like a rigid one.
  if (!isRigid) drawn.Mesh.Bones = {{drawn.Name, {}}};
  return parent.AddObject(drawn.Name, {}, isRigid ? "MeshRenderer" : "SkinnedRenderer")
      .Set("Mesh", folder.Write(drawn.Name, drawn.Mesh));
}

std::string WriteHeadMesh(const Folder& folder) {
  static const engine::MeshData mesh = [] {
    const Sculpture head = MakeHead();
    // Points tinted as hair all read the middle of the skull's area. The others read the middle
    // column of the skin's area by height alone: y = 0.1 reads at 0.5 - 0.1 = 0.4.
    auto mapping = [](const Point& point) {
      if (point.Tint == Tint::Hair) return FacePicture::At(FacePicture::Skull, 0.5f, 0.5f);
      return FacePicture::At(FacePicture::Skin, 0.5f, 0.5f - point.Place.y);
    };
    return MeshOf({&head}, {.Origin = HeadJoint, .Mapping = mapping});
  }();
  return folder.Write("head_mesh", mesh);
}

// The full faces name these pictures without writing them, so both sides must take the paths from
// the same functions.
void WriteSharedFacePictures(const std::filesystem::path& content) {
  const Folder folder = Folder::OfResources(content, "");
  for (int i = 0; i < ComicEyeCount; i++) folder.Write(ComicEyesPath(i), PaintComicEyes(i));
  folder.Write(TearsPath, PaintTears());
}

void WriteFaces(const Content& content, const Person& person) {
  const std::string battle = FaceName(person, PuppetKind::Burst), full = FaceName(person, PuppetKind::Facial);
  WriteBattleFace(Folder::OfBundle(content, battle + ".abf"), person, battle);
  if (!person.IsImp()) FacialSetWriter(Folder::OfBundle(content, full + ".abf"), person).Write(full);
}

void WriteFaceMotions(const Content& content) {
  const Face face = MakeFace(Cast().front());  // all have the same shapes
  for (const FaceMotion& motion : FaceMotions()) {
    Layout clip("Clip");
    // The length is the time of the last key, so a motion needs at least one key and its keys must
    // be in order of time.
    clip.Root.Set("Length", motion.Keys.back().Time).Set("Wrap", motion.Name.ends_with("_l") ? "Loop" : "Once");
    for (const FaceMesh* mesh : {&face.Eyes, &face.Mouth, &face.Brows}) {
      for (size_t i = 0; i < mesh->Mesh.Shapes.size(); i++) {
        std::string keys;
        float most = 0;
        for (auto& key : motion.Keys) {
          // The index in the mesh becomes the index in the track, so the clips fit a face only
          // while its shapes keep their order.
          const float weight = WeightOf(WeightsOf(key.Expression), mesh->Mesh.Shapes[i].Name);
          keys += std::to_string(key.Time) + " " + std::to_string(weight) + " 0 0; ";
          most = std::max(most, weight);
        }
        // A shape that has no weight at any key gets no track, and so the clip leaves it alone.
        // Once one key uses it, the keys with weight 0 are written too, since they bring it back
        // to rest.
        if (most > 0)
          clip.Root.Add("Track")
              .Set("path", mesh->Name)
              .Set("field", "Shapes[" + std::to_string(i) + "]")
              .Set("keys", keys);
      }
    }
    Folder::OfBundle(content, motion.Name).Write(motion.Name, clip);
  }
}

}  // namespace characters
