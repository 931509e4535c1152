/*
 * Declares the source of the backlog's list: it owns the row data, while cells are only borrowed
 * to show it. Heights are worked out once, when a row is added, and the list asks for them by
 * index.
 */
#pragma once
#include "game/audio/ISoundPlayer.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/story/play/EpisodeLogCellView.h"

// The rows of the backlog, and the replay of a row's voices.
class EpisodeLogPopupScroller : public ComponentUiBase, public engine::ListSource {
public:
  // In the units of CellHeight, except LineSpace, which is a share of FontSize: 0.8 * 20 = 16
  // between two lines.
  static constexpr float NameHeight = 45, FontSize = 20, LineSpace = 0.8f;

  void OnInitialization() override;
  // At the newest row.
  void OnShow() override;
  void OnHide() override { Dispose(); }

  // Measures the row and appends it.
  void SetData(EpisodeLogCellData row);
  // Closes a block of narration at the row added last; does nothing without rows.
  void DirectionEnd();

  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_episodeLogCellDataList.size()); }
  float GetCellViewSize(engine::ListView&, int dataIndex) override {
    return _episodeLogCellDataList[dataIndex].CellHeight;
  }
  engine::Ref<engine::ListCell> GetCellView(engine::ListView& list, int dataIndex, int cellIndex) override;

private:
  int GetTextLineNum(const std::string& text, float maxWidth) const;
  void Replay(EpisodeLogCellView& view, int dataIndex);
  // Ends the replay.
  void Dispose();

  engine::Ref<CorvaneEnhancedScroller> _myScroller;
  // _activeCell is the cell whose row is being replayed, empty otherwise.
  engine::Ref<EpisodeLogCellView> _cellTemplate, _activeCell;
  engine::Ref<engine::Font> _font;
  std::vector<EpisodeLogCellData> _episodeLogCellDataList;
  // The pending delays and the frame check of one replay.
  engine::Subscriptions _voiceDisposables;
  std::vector<engine::Ref<Corvane::Framework::ISoundPlayer>> _voicePlayers;
  FIELDS_ON(ComponentUiBase, _myScroller, _cellTemplate, _font)
};
