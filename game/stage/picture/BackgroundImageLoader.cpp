/*
 * Shows a menu's background by setting a texture on the image's material. LoadAsObservable
 * compares asset names: a new one releases the old asset and goes through Download, which calls
 * Put on arrival, while the present one is put back from memory at once. Clear only swaps in
 * another texture and leaves name and picture alone, so the next load of that name needs no
 * download.
 */
#include "game/stage/picture/BackgroundImageLoader.h"

#include "engine/render/Material.h"
#include "engine/ui/Image.h"
#include "game/stage/picture/Background2dDownloader.h"

REGISTER(BackgroundImageLoader);

void BackgroundImageLoader::OnCreate() {
  // A material of its own: two windows may show two pictures.
  engine::Ref<engine::Image> image = SceneObject()->Get<engine::Image>();
  _material = image->Material() ? engine::Material::Copy(image->Material())
                                : engine::Material::New(engine::FindShader("Ui/Background"));
  image->SetMaterial(_material);
  // A material that comes without a picture shows nothing until the first load.
  if (!_material->GetTexture(MainImage)) Clear();
}

void BackgroundImageLoader::OnRemove() {
  if (!engine::App::IsQuitting()) Unload();
  _assetName.clear();
}

engine::Stream<bool> BackgroundImageLoader::LoadAsObservable(Define::Window::WindowKind windowKind) {
  std::string assetName = Background2dDownloader::GetBackgroundAssetName(windowKind);
  if (assetName != _assetName) {
    Unload();
    return Download(assetName);
  }
  CancelDownload();  // of another picture, which would take its place
  _material->SetTexture(MainImage, _picture);
  return engine::BehaviourSubject<bool>(true);
}

void BackgroundImageLoader::Clear() {
  if (!_clearTexture) _clearTexture = engine::Texture::New(1, 1, {0, 0, 0, 0});
  _material->SetTexture(MainImage, _clearTexture);
}

void BackgroundImageLoader::Put(const std::string& assetName, const engine::Ref<engine::Sprite>& sprite) {
  // Set only on arrival, so a failed or overtaken download leaves name and picture a matching
  // pair.
  _assetName = assetName;
  _picture = sprite->Texture();
  _material->SetTexture(MainImage, _picture);
}

void BackgroundImageLoader::Unload() {
  if (!_assetName.empty()) Common::Delvo().UnloadAsset(_assetName);
}
