#pragma once
#include <pugixml.hpp>
#include <string>

#include "tools/characters/shaping/Skeleton.h"

namespace characters {

// An element of a layout in the making.
class Element {
public:
  explicit Element(pugi::xml_node node) : _node(node) {}

  Element Add(const char* tag) { return Element(_node.append_child(tag)); }
  // Its name is also its key. The place is one of the workshop.
  Element AddObject(const std::string& name, Vec3 place = {}, const char* tag = "Object");
  // On the same object.
  Element AddComponent(const char* tag) { return Add(tag).Set("here", "1"); }
  // For a field, or with "[]" for a new entry of a list.
  Element AddRecord(const std::string& field) { return Add("Record").Set("id", field); }
  // Gives the root of the template.
  Element AddTemplate(const std::string& field, const std::string& name, const char* tag);

  // These give the element itself.
  Element AddValue(const char* list, const std::string& text);
  Element Set(const char* name, const std::string& text);
  Element Set(const char* name, float number);
  Element Set(const char* name, Vec2 numbers);
  Element Set(const char* name, Vec3 numbers);
  Element SetTurn(Quat turn);
  // To the object of that name.
  Element Point(const char* field, const std::string& object) { return Set(field, "#" + object); }

private:
  pugi::xml_node _node;
};

class Layout {
public:
  explicit Layout(const char* tag) : Root(_document.append_child(tag)) {}
  std::string Text() const;

private:
  pugi::xml_document _document;

public:
  Element Root;
};

// How the bones of a strand swing; see SwingDynamicBone.
struct Springiness {
  float Stiffness, Drag, Mass;
  float Radius = 0.06f;
};

struct BoneObjects {
  std::vector<Element> ByBone;
  std::vector<std::string> Swinging;

  // Fills that list of swing bones.
  void List(Element owner, const char* list) const;
};

// An object for each bone below `parent`, which stands at `origin`.
BoneObjects AddBones(Element parent, const Skeleton& skeleton, const Springiness& springiness, Vec3 origin = {});

}  // namespace characters
