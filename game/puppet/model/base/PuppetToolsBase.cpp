/*
 * Fetches mesh and texture sets from their bundles and applies costume colours to materials. Both
 * loads share one helper that turns a missing component into an error, and the last colours given
 * are remembered so that later materials can be coloured alike.
 */
#include "game/puppet/model/base/PuppetToolsBase.h"

#include "game/puppet/assets/RackSupply.h"
#include "game/puppet/model/humanoid/CostumeMeshSet.h"
#include "game/puppet/model/material/MaterialHangar.h"

namespace Corvane::Core3d {

namespace {

template <class T>
void LoadWithoutCache(Dresser::Folder folder, const std::string& bundleName, const std::string& templateName,
                      LoadCallback<T> action) {
  auto take = [=](const std::string& error, const Ref<engine::SceneObject>& root) {
    Ref<T> set = root ? root->Get<T>() : nullptr;
    // An empty error with no set becomes NullError, so action never gets a null set without a
    // reason. An error that came with the answer is passed on unchanged.
    action(set || !error.empty() ? error : NullError(bundleName), set);
  };
  FetchForRack<engine::SceneObject>(folder, bundleName, templateName, take);
}

}  // namespace

void PuppetToolsBase::LoadMeshFromWebRequest(const std::string& fileName, const std::string& templateName,
                                             LoadCallback<CostumeMeshSet> action) {
  LoadWithoutCache<CostumeMeshSet>(Dresser::Folder::Mesh, fileName + MeshPrefix, templateName, std::move(action));
}

void PuppetToolsBase::LoadTextureFromWebRequest(const std::string& fileName, const std::string& templateName,
                                                LoadCallback<MaterialHangar> action) {
  LoadWithoutCache<MaterialHangar>(Dresser::Folder::Texture, fileName + TexturePrefix, templateName, std::move(action));
}

// Replicates every source in order, so an index into the copies matches the same index in the
// originals.
SourcePalette PuppetToolsBase::Replicate(const SourcePalette& sources) {
  SourcePalette copies;
  for (const MaterialSource& source : sources) copies.push_back(source.Replicate());
  return copies;
}

void PuppetToolsBase::ChangeColor(const SourceList& materials, const CostumeColorParameter& parameter) {
  for (MaterialSource* material : materials) ChangeColor(*material, parameter);
}

void PuppetToolsBase::ChangeColor(MaterialSource& material, const CostumeColorParameter& parameter) {
  const auto &skin = parameter.Skin, &costume = parameter.Costume, &option = parameter.Option;
  // The mask channels are fixed: red tints skin, green the costume, blue the option.
  material.ChangeRedMaskParameter(skin.Color, skin.Hue, skin.Brightness)
      .ChangeGreenMaskParameter(costume.Color, costume.Hue, costume.Brightness)
      .ChangeBlueMaskParameter(option.Color, option.Hue, option.Brightness)
      .ChangeOutlineColor(parameter.Outline);
}

void PuppetToolsBase::Recolor(const SourceList& materials, const engine::Rec<CostumeColorParameter>& parameter) {
  // An empty parameter keeps the remembered colours and applies them again, so ColorParameter must
  // have been set before such a call.
  if (parameter.Has()) ColorParameter = parameter;
  ChangeColor(materials, *ColorParameter);
}

}  // namespace Corvane::Core3d
