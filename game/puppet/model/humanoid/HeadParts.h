#pragma once
#include "game/puppet/model/base/IPuppetGroup.h"
#include "game/puppet/model/material/MaterialSource.h"

namespace Corvane::Core3d {

// The face, the hair and the head piece that a puppet wears: its own copies, below its head bone.
class HeadPartsBase : public IPuppetGroup {
public:
  // Of the bundles; the hair's is a name within each hair style.
  std::string FaceName, HairName, ExHeadPartsName;
  Ref<ExHeadPartsSet> ExHeadParts;

  // Of whatever kind; none before the first build.
  virtual Ref<FaceSet> AnyFace() const = 0;
  virtual Ref<HairSet> AnyHair() const = 0;
  std::vector<Ref<AccessorySet>> Accessories() const;
  SourceList MaterialSources() const;
  MaterialList Materials() const { return BuiltMaterials(MaterialSources()); }

  // A copy takes the place of the present one. A template of another kind of puppet counts as none.
  virtual void SetFace(const Ref<FaceSet>& face, const Ref<engine::Transform>& parent) = 0;
  virtual void SetHair(const Ref<HairSet>& hair, const Ref<engine::Transform>& parent) = 0;
  void SetExHeadParts(const Ref<ExHeadPartsSet>& exHeadParts, const Ref<engine::Transform>& parent);
  // Those that are new.
  virtual void Build();
  void Show() override;
  void Hide() override;

protected:
  ~HeadPartsBase() = default;

private:
  std::vector<Ref<IPuppetGroup>> Pieces() const;
};

template <class TFace, class THair>
class HeadParts : public HeadPartsBase {
public:
  Ref<TFace> Face;
  Ref<THair> Hair;

  Ref<FaceSet> AnyFace() const override;
  Ref<HairSet> AnyHair() const override;
  void SetFace(const Ref<FaceSet>& face, const Ref<engine::Transform>& parent) override;
  void SetHair(const Ref<HairSet>& hair, const Ref<engine::Transform>& parent) override;
};

// Looks change only while there are both a face and hair.
class FacialHeadParts final : public HeadParts<FacialSet, FacialHairSet> {
public:
  // The tears come to lie before the eyes, on the hair's anchor.
  void Build() override;
  bool IsFight() const;
  void Fight(bool isFight);
};

class BurstHeadParts final : public HeadParts<BurstFaceSet, BurstHairSet> {
public:
  bool IsBurst() const;
  void Burst(bool isBurst);
};

class SimpleHeadParts final : public HeadParts<SimpleFaceSet, SimpleHairSet> {};

extern template class HeadParts<FacialSet, FacialHairSet>;
extern template class HeadParts<BurstFaceSet, BurstHairSet>;
extern template class HeadParts<SimpleFaceSet, SimpleHairSet>;

}  // namespace Corvane::Core3d
