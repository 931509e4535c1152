#pragma once
#include "game/puppet/model/base/IPuppetGroup.h"
#include "game/puppet/model/material/MaterialSource.h"

namespace Corvane::Core3d {

// What attachments, accessories, props and head pieces have in common: one mesh that may swing or play a clip, and
// that can be kept hidden while its puppet is shown.
class PuppetPart : public engine::Component, public IPuppetGroup {
public:
  // Suspend is a rigid mesh that goes with its whole object; the others are skinned.
  enum class PartKind { Suspend, Skinned, Swing, Animation, SwingAndAnimation };

  PartKind Kind = PartKind::Suspend;
  Ref<engine::Renderer> MeshObject;
  std::vector<Ref<SwingDynamicBone>> SwingBones;
  Ref<engine::Clip> Clip;

  bool IsSuspend() const { return Kind == PartKind::Suspend; }
  bool IsSkinned() const { return Kind == PartKind::Skinned; }
  bool IsSwing() const { return Kind == PartKind::Swing || Kind == PartKind::SwingAndAnimation; }
  bool IsAnimation() const { return Kind == PartKind::Animation || Kind == PartKind::SwingAndAnimation; }

  void Show() override;
  void Hide() override { SetShown(false); }
  void EnableDisplay();
  // Show does nothing from now on.
  void DisableDisplay();

  Ref<engine::Mesh> GetMesh() const;
  void SetMaterials(MaterialList materials);

  // These do nothing for other kinds. Each part is a swing group of its own.
  PuppetPart& InitializationForSwingBone();
  PuppetPart& PlayAnimation();
  PuppetPart& StopAnimation();

protected:
  virtual void SetShown(bool isShown);
  engine::ClipPlayer& Animation();

private:
  bool _disableDisplay = false;
  FIELDS(Kind, MeshObject, SwingBones, Clip)
};
ENUM_NAMES(PuppetPart::PartKind, Suspend, Skinned, Swing, Animation, SwingAndAnimation)

// A part with recipes of its own, one for each slot.
class PalettePart : public PuppetPart {
public:
  SourcePalette MaterialPalette;
  engine::Color OutlineColor{0.2f, 0.2f, 0.2f, 1};

  SourceList MaterialSources() { return SourcesOf(MaterialPalette); }
  MaterialList Materials() { return BuiltMaterials(MaterialSources()); }
  void OnRemove() override { ClearAll(MaterialPalette); }

  FIELDS_ON(PuppetPart, MaterialPalette, OutlineColor)
};

// Which of a list of parts is meant: the one at an index, those of a name, or all.
class PartChoice {
public:
  PartChoice() = default;
  PartChoice(int index) : _index(index) {}
  PartChoice(const std::string& name) : _name(name) {}

  template <class T>
  void SetDisplay(const std::vector<Ref<T>>& parts, bool isDisplayed) const {
    for (int i = 0; i < std::ssize(parts); i++) {
      if (!parts[i] || (_index && *_index != i) || (_name && *_name != parts[i]->SceneObject()->Name())) continue;
      isDisplayed ? parts[i]->EnableDisplay() : parts[i]->DisableDisplay();
    }
  }

private:
  std::optional<int> _index;
  std::optional<std::string> _name;
};

}  // namespace Corvane::Core3d
