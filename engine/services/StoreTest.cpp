#include "engine/services/Store.h"

#include <gtest/gtest.h>

#include "engine/app/App.h"
#include "engine/files/Config.h"
#include "engine/files/Files.h"
#include "engine/files/KeptFile.h"
#include "engine/files/Signature.h"
#include "engine/files/TestFolder.h"
#include "engine/testing/ExpectedErrors.h"

namespace engine {
namespace {

class LocalStoreTest : public testing::Test, protected StoreListener {
protected:
  using Events = std::vector<std::string>;
  using Answer = Store::Switches::AnswerKind;

  void SetUp() override {
    WriteText(_folder.Path + "/Streaming/store/products.json", R"([{"Id": "gem", "Price": 120}, {"Id": "pack"}])");
    Start();
  }
  void TearDown() override { App::Shutdown(); }

  void Start() {
    App::Start({.ManualClock = true, .ContentPath = _folder.Path, .DataPath = _folder.Path});
    Config::Set(Store::PrivateKeySetting, _keys.Private);
    Store::SetPublicKey(_keys.Public);
    Store::SetSwitches({.Answer = Answer::Buy});
  }
  void Restart() {
    App::Shutdown();
    Start();
  }
  Events Heard() {
    EXPECT_EQ(_events, Events()) << "told inside the call";
    App::Step();
    App::Step();
    return std::exchange(_events, {});
  }
  Events Open(const std::vector<std::string>& products) {
    for (const std::string& id : products) Store::AddProduct(id);
    Store::Initialize(*this);
    return Heard();
  }
  Events Buy(const std::string& id) {
    Store::Buy(id, _account);
    return Heard();
  }

  void OnInitialized() override { _events.push_back("ready"); }
  void OnInitializeFailed(InitializationFailureReason reason) override { _events.push_back(NameOf(reason)); }
  void OnPurchaseFailed(const std::string&, PurchaseFailureReason reason) override {
    _events.push_back(NameOf(reason));
  }
  Processing ProcessPurchase(const StoreProduct& product) override {
    _events.push_back(product.Id);
    return _processing;
  }
  bool IsHere(const std::string& accountId) override { return accountId == _account; }

  TestFolder _folder;
  Signature::KeyPair _keys = Signature::NewKeyPair();
  Events _events;
  Processing _processing = Processing::Pending;
  std::string _account = "her";
};

TEST_F(LocalStoreTest, APurchaseComesBackUntilItIsConfirmed) {
  EXPECT_EQ(Open({"gem", "gem"}), Events{"ready"});
  EXPECT_EQ(Buy("gem"), Events{"gem"});
  std::string receipt = Store::Find("gem")->Receipt;
  EXPECT_EQ(Buy("gem"), Events{"DuplicateTransaction"});
  Store::SetSwitches({.StopsBeforeConfirming = true});
  Store::ConfirmPending("gem");

  Restart();
  EXPECT_EQ(Open({}), Events{"ready"});
  EXPECT_EQ(Open({"gem"}), (Events{"ready", "gem"}));
  EXPECT_EQ(Store::Find("gem")->Receipt, receipt);
  Store::ConfirmPending("gem");

  Restart();
  EXPECT_EQ(Open({"gem"}), Events{"ready"});
  EXPECT_EQ(Buy("gem"), Events{"gem"});
  EXPECT_NE(Store::Find("gem")->Receipt, receipt);
  _processing = Processing::Complete;
  EXPECT_EQ(Open({}), (Events{"ready", "gem"}));
  EXPECT_EQ(Open({}), Events{"ready"});
}

TEST_F(LocalStoreTest, APurchaseOfElsewhereWaitsAndIsInNobodysWay) {
  Open({"gem"});
  Buy("gem");
  std::string hers = Store::Find("gem")->Receipt;
  for (const char* account : {"him", "them"}) {
    _account = account;
    EXPECT_EQ(Open({}), Events{"ready"});
    EXPECT_EQ(Store::Find("gem")->Receipt, "");
    EXPECT_TRUE(Store::Find("gem")->WaitsElsewhere);
    EXPECT_EQ(Buy("gem"), Events{"gem"});
  }
  Store::ConfirmPending("gem");
  Restart();
  _account = "her";
  EXPECT_EQ(Open({"gem"}), (Events{"ready", "gem"}));
  EXPECT_EQ(Store::Find("gem")->Receipt, hers);
  Store::ConfirmPending("gem");
  _account = "him";
  EXPECT_EQ(Open({}), (Events{"ready", "gem"}));
  Store::ConfirmPending("gem");
  EXPECT_EQ(Open({}), Events{"ready"});
  EXPECT_FALSE(Store::Find("gem")->WaitsElsewhere);
}

TEST_F(LocalStoreTest, WhatFailsLeavesNoPurchase) {
  EXPECT_EQ(Open({"unlisted"}), Events{"NoProductsAvailable"});
  EXPECT_EQ(Buy("gem"), Events{"PurchasingUnavailable"});
  EXPECT_EQ(Open({"gem"}), Events{"ready"});
  EXPECT_EQ(Buy("pack"), Events{"ProductUnavailable"});
  for (auto [answer, reason] : {std::pair{Answer::Cancel, "UserCancelled"}, {Answer::Fail, "PaymentDeclined"}}) {
    Store::SetSwitches({.Answer = answer});
    EXPECT_EQ(Buy("gem"), Events{reason});
  }
  EXPECT_EQ(Open({}), Events{"ready"});
  Store::SetPublicKey(Signature::NewKeyPair().Public);
  EXPECT_EQ(Open({}), Events{"AppNotKnown"});
}

TEST_F(LocalStoreTest, ADamagedFileIsPutAsideAndTheStoreOpens) {
  std::string path = _folder.Path + "/store_purchases.json";
  const std::string text = "\uFEFF{\"gem\": \"half";
  WriteText(path, text);
  ExpectError("is damaged");
  EXPECT_EQ(Open({"gem"}), Events{"ready"});
  EXPECT_EQ(Buy("gem"), Events{"gem"});
  EXPECT_EQ(ReadBytes(path + ".damaged"), text) << "to the byte";
}

TEST_F(LocalStoreTest, AnotherDamagedFileLeavesTheFirstWhereItIs) {
  std::string path = _folder.Path + "/store_purchases.json";
  for (const char* damaged : {"first", "second"}) {
    WriteText(path, damaged);
    ExpectError("is damaged");
    Open({"gem"});
  }
  EXPECT_EQ(ReadText(path + ".damaged"), "first");
  EXPECT_EQ(ReadText(path + ".damaged2"), "second");
}

TEST_F(LocalStoreTest, WithAFileThatCannotBeReadItNeitherOpensNorBegins) {
  Open({"gem"});
  Buy("gem");
  std::string path = _folder.Path + "/store_purchases.json";
  std::filesystem::rename(path, path + "_");
  std::filesystem::create_directory(path);
  ExpectError("store_purchases.json cannot be read");
  EXPECT_EQ(Open({}), Events{"PurchasingUnavailable"});
  Store::ConfirmPending("gem");
  App::Shutdown();
  EXPECT_THROW(Start(), KeptFileError);
  std::filesystem::remove(path);
  std::filesystem::rename(path + "_", path);
  Start();
  EXPECT_EQ(Open({"gem"}), (Events{"ready", "gem"}));
}

TEST_F(LocalStoreTest, AReceiptThatCannotBeReadIsPutAsideAndItsProductCanBeBought) {
  std::string path = _folder.Path + "/store_purchases.json";
  Open({"gem", "pack"});
  Buy("pack");
  std::string text = ReadText(path).value();
  text.replace(0, 1, R"({"gem":"{",)");
  WriteText(path, text);
  ExpectError("is damaged");
  EXPECT_EQ(Open({"gem", "pack"}), (Events{"ready", "pack"}));
  EXPECT_EQ(ReadText(path + ".damaged"), text);
  EXPECT_EQ(Buy("gem"), Events{"gem"});
}

}  // namespace
}  // namespace engine
