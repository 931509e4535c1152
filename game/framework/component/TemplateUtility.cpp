/*
 * Loads by path and name joined as they stand, so the path must bring its own separator at the
 * end. Templates are cloned, while textures are handed out as the asset itself.
 */
#include "game/framework/component/TemplateUtility.h"

#include "engine/object/Clone.h"
#include "engine/render/Texture.h"

namespace TemplateUtility {

engine::Ref<engine::SceneObject> LoadTemplate(const std::string& path, const std::string& name) {
  return LoadTemplate(path, name, {}, {});
}

engine::Ref<engine::SceneObject> LoadTemplate(const std::string& path, const std::string& name, engine::Vec3 position,
                                              engine::Quat rotation) {
  auto source = engine::Resources::Load<engine::SceneObject>(path + name);
  // Checked before cloning, so the error can name the full path that was tried.
  if (!source) throw engine::NullReference("there is no template " + path + name);
  engine::Ref<engine::SceneObject> copy = engine::Clone(source, position, rotation);
  copy->SetName(name);
  return copy;
}

std::string FileNameOf(std::string_view name) {
  std::string fileName;
  for (char letter : name) {
    bool isCapital = letter >= 'A' && letter <= 'Z';
    // A capital at the start gets no underscore, but each later one does, even in a row: "HPBar"
    // becomes "h_p_bar". Digits pass unchanged, so "Stage2" becomes "stage2".
    if (isCapital && !fileName.empty()) fileName += '_';
    fileName += isCapital ? static_cast<char>(letter - 'A' + 'a') : letter;
  }
  return fileName;
}

engine::Ref<engine::Texture> LoadTexture2D(const std::string& path, const std::string& name) {
  return LoadDataAsset<engine::Texture>(path, name);
}

engine::Ref<engine::Texture> LoadTexture(const std::string& path, const std::string& name) {
  return LoadDataAsset<engine::Texture>(path, name);
}

}  // namespace TemplateUtility
