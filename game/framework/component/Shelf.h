/*
 * Keeps children by name and makes a missing one by cloning its template. The synchronous and
 * asynchronous ways both end in File, which attaches, files and initialises the copy. Parent must
 * be set before that, because the copies go below its transform. The callbacks keep a pointer to
 * the shelf, so it must stay where it is while they can still run.
 */
#pragma once
#include <algorithm>

#include "engine/object/Clone.h"
#include "engine/object/OrderedMap.h"
#include "engine/stream/Subject.h"
#include "game/core/LogUtility.h"
#include "game/framework/component/TemplateUtility.h"
#include "game/framework/fwd.h"

// The children of one owner by name, each made from its template when it is first asked for.
template <class T, class TParent>
class Shelf {
public:
  // The key is the object's name for a source but the whole path for a string: a source named "B"
  // and the path "A/B" are two entries.
  engine::OrderedMap<std::string, engine::Ref<T>> Hanger;
  engine::Ref<TParent> Parent;

  engine::Ref<T> SetBook(const engine::Ref<T>& source) {
    engine::Ref<T> book = Find(source->SceneObject()->Name());
    return book ? book : CreateBook(source);
  }
  // The name is the path of a template.
  engine::Ref<T> SetBook(const std::string& instanceName) {
    engine::Ref<T> book = Find(instanceName);
    return book ? book : CreateBook(instanceName);
  }
  // Those without an owner say so in the log and make nothing.
  engine::Ref<T> CreateBook(const engine::Ref<T>& source) {
    return HasParent() ? File(source, source->SceneObject()->Name()) : engine::Ref<T>();
  }
  engine::Ref<T> CreateBook(const std::string& instanceName) {
    if (!HasParent()) return {};
    engine::Ref<T> source = engine::Resources::Load<T>(instanceName);
    if (!source) LogUtility::LogError("There is no template " + instanceName);
    return source ? File(source, instanceName) : engine::Ref<T>();
  }
  // The stream never ends.
  engine::Stream<engine::Ref<T>> SetBookAsync(const std::string& instanceName) {
    // Begins with the filed book or with none. The filter below drops the none, so a subscriber
    // hears nothing until there is a book.
    engine::BehaviourSubject<engine::Ref<T>> stream(Find(instanceName));
    if (!stream.Value()) CreateBookAsync(instanceName, stream);
    return stream.Where([](const engine::Ref<T>& book) { return book != nullptr; });
  }
  void CreateBookAsync(const std::string& path, engine::BehaviourSubject<engine::Ref<T>> stream) {
    if (!HasParent()) return;
    TemplateUtility::LoadAsyncAsset<T>(path).Subscribe(
        *Parent, [this, path, stream](const engine::Ref<T>& source) mutable { stream.Next(File(source, path)); },
        [stream](std::exception_ptr error) mutable { stream.Fail(error); });
  }

  // The key must be filed.
  void CloseBook(const std::string& key) {
    // The reference is copied out because closing can already drop the entry through the
    // subscription made in File. The Remove after it also clears an entry whose object is gone.
    if (engine::Ref<T> book = *Hanger.Find(key)) book->Close();
    Hanger.Remove(key);
  }
  void CloseAllBook(const std::vector<std::string>& ignoreNameList = {}) {
    // Closing changes Hanger, so the keys are gathered before the first book closes.
    std::vector<std::string> keys;
    for (auto& [key, book] : Hanger) keys.push_back(key);
    for (auto& key : keys) {
      bool isIgnored = std::find(ignoreNameList.begin(), ignoreNameList.end(), key) != ignoreNameList.end();
      // Closing one book may have closed another, and CloseBook needs a key that is still filed.
      if (!isIgnored && Hanger.Contains(key)) CloseBook(key);
    }
  }
  // "" for one that is not here.
  std::string GetBookKey(const engine::Ref<T>& book) const {
    for (auto& [key, filed] : Hanger) {
      if (filed == book) return key;
    }
    return "";
  }

private:
  engine::Ref<T> Find(const std::string& key) const {
    const engine::Ref<T>* book = Hanger.Find(key);
    return book ? *book : engine::Ref<T>();
  }
  bool HasParent() const {
    if (!Parent) LogUtility::LogError("Null", "Parent is null");
    return Parent != nullptr;
  }
  engine::Ref<T> File(const engine::Ref<T>& source, const std::string& name) {
    engine::Ref<T> book = engine::Clone(source, Parent->Transform());
    book->SetParentAndRoot(Parent, name);
    book->CloseObservable().Subscribe(*book, [this, name] { Hanger.Remove(name); });
    // Filed and subscribed before Initialization: a book that closes itself in there is taken off
    // again, and would otherwise be entered after its end.
    Hanger.Set(name, book);
    book->Initialization();
    return book;
  }
};
