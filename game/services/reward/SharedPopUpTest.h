/*
 * Prepares tests of popups over the home window. SetUp chooses how to draw, starts the base test
 * and goes home; after that a test makes its records with Item and acts through player.
 */
#pragma once
#include "engine/files/TestFolder.h"
#include "engine/testing/Player.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/puppet/assets/PuppetTest.h"

// At home with the downloads and the popups that wait for them, drawn off-screen.
class SharedPopUpTest : public PuppetTest {
protected:
  void SetUp() override {
    // Set ahead of the base SetUp, so that the choice is already made when the base starts up.
    _graphics = engine::GraphicsMode::Offscreen;
    PuppetTest::SetUp();
    EnterHome();
  }

  // The icon's name is made from kind and id: item_101 and 1 give ui--mouko--item_101--1.
  static engine::Rec<CorvaneServer::CommonItemResponse> Item(const std::string& kind, int id, int amount,
                                                             const std::string& name) {
    auto item = engine::Rec<CorvaneServer::CommonItemResponse>::New();
    item.Edit() = {.MoukoKind = kind,
                   .MoukoId = std::to_string(id),
                   .Amount = amount,
                   .IconAssetName = "ui--mouko--" + kind + "--" + std::to_string(id),
                   .Name = name};
    return item;
  }

  engine::Player player{engine::ShotFolder()};
};
