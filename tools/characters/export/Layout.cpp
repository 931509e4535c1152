/*
 * Builds XML layouts for the engine out of places and turns of the workshop. Elements are light
 * handles on nodes that the Layout's document owns, so they must not outlive it. Values pass
 * through Set, which writes them as text. AddBones walks a skeleton, nests an object for each bone
 * in that of its parent and notes which ones swing.
 */
#include "tools/characters/export/Layout.h"

#include <sstream>

#include "tools/characters/export/Export.h"

namespace characters {

namespace {

std::string TextOf(std::initializer_list<float> numbers) {
  std::ostringstream text;
  // Tiny numbers become 0, which spares the text things like 1e-08: {1, 1e-8, -0.5} gives "1 0
  // -0.5".
  for (float number : numbers) text << (text.tellp() > 0 ? " " : "") << (std::abs(number) < 1e-6f ? 0 : number);
  return text.str();
}

void LetSwing(Element bone, const Springiness& springiness, float stiffer) {
  bone.AddComponent("SwingDynamicBone")
      .Set("StiffnessForce", springiness.Stiffness * stiffer)
      .Set("DragForce", springiness.Drag)
      .Set("Mass", springiness.Mass)
      .Set("RadiusInt", std::round(springiness.Radius * MetresOfHead * 1000));
}

}  // namespace

Element Element::AddObject(const std::string& name, Vec3 place, const char* tag) {
  Element object = Add(tag).Set("name", name).Set("key", name);
  // A place at the parent's own origin is left out.
  return Length(place) < 1e-6f ? object : object.Set("pos", InEngine(place));
}

Element Element::AddTemplate(const std::string& field, const std::string& name, const char* tag) {
  return Add("Template").Set("id", field).AddObject(name, {}, tag);
}

Element Element::AddValue(const char* list, const std::string& text) {
  Add("Value").Set("id", std::string(list) + "[]")._node.text().set(text.c_str());
  return *this;
}

Element Element::Set(const char* name, const std::string& text) {
  // Appends without looking for an attribute of that name, so set each one once per element.
  _node.append_attribute(name).set_value(text.c_str());
  return *this;
}

Element Element::Set(const char* name, float number) { return Set(name, TextOf({number})); }
Element Element::Set(const char* name, Vec2 numbers) { return Set(name, TextOf({numbers.x, numbers.y})); }
Element Element::Set(const char* name, Vec3 numbers) { return Set(name, TextOf({numbers.x, numbers.y, numbers.z})); }

Element Element::SetTurn(Quat turn) { return Angle(turn, Quat()) < 0.1f ? *this : Set("rot", InEngine(turn).Euler()); }

std::string Layout::Text() const {
  std::ostringstream text;
  _document.save(text, " ", pugi::format_default | pugi::format_no_declaration);
  return text.str();
}

void BoneObjects::List(Element owner, const char* list) const {
  for (const std::string& bone : Swinging) owner.AddValue(list, "#" + bone);
}

BoneObjects AddBones(Element parent, const Skeleton& skeleton, const Springiness& springiness, Vec3 origin) {
  BoneObjects objects;
  for (const Skeleton::Bone& bone : skeleton.Bones()) {
    const Skeleton::Bone* above = bone.Parent < 0 ? nullptr : &skeleton.Bones()[bone.Parent];
    const Joint own = Relative({bone.Place, bone.Turn}, above ? Joint{above->Place, above->Turn} : Joint{origin});
    // Reads the parent's object by index, so parents must stand before their children in the
    // skeleton.
    Element object = (above ? objects.ByBone[bone.Parent] : parent).AddObject(bone.Name, own.Place).SetTurn(own.Turn);
    objects.ByBone.push_back(object);
    if (!bone.Swings) continue;
    // A swinging bone needs a parent, which is read here without a check.
    LetSwing(object, springiness, above->Swings ? 1 : 1.8f);  // roots carry the rest
    objects.Swinging.push_back(bone.Name);
    // The extra end object goes into Swinging but not into ByBone, whose indices must stay those
    // of the skeleton's bones.
    if (!bone.End) continue;
    // A bone swings towards its child, so the last one needs one too.
    LetSwing(object.AddObject(objects.Swinging.emplace_back(bone.Name + "_end"), *bone.End - bone.Place), springiness,
             1);
  }
  return objects;
}

}  // namespace characters
