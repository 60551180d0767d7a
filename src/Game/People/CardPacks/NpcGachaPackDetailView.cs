/*
 * Fills its texts, timer, drop table and pity counters from the pack in the view data. The drop
 * table lists the loot entries by descending rarity and turns their weights into percentages. The
 * pack's model loads separately, and a callback then adds the featured character if the model has
 * a place for it. Closing stops the timer and runs the optional action that the opener passed.
 */
namespace Pallmere.Game.People;

/// <summary>Shows the possible contents of a pack, their probabilities, and when a rare card is guaranteed.</summary>
public sealed class NpcGachaPackDetailView : CharacterScreen
{
    [UiRef] public LocalizedMeshText PackNameText = null!;
    [UiRef] public Label PackDescriptionText = null!;
    [UiRef] public ZoneType3dUI PackVisual = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Button BackgroundCloseButton = null!;
    [UiRef] public UiPooledItemsHandler NpcGachaPackDetailItemViewRoot = null!;
    [UiRef] public PityCounterView LegendaryPityCounter = null!;
    [UiRef] public PityCounterView EpicPityCounter = null!;
    [UiRef] public TimerWithColor FeaturedTimer = null!;

    private NpcGachaPackDetailViewUiData? _uiData;

    /// <param name="FeaturedPackEndTime">The end of the pack's offer, or the default value if there is none.</param>
    public sealed record NpcGachaPackDetailViewUiData(Key PackKey, Action? CloseAction = null, DateTime FeaturedPackEndTime = default)
        : IUiData;

    public override void SetInitialData(IUiData? data)
    {
        // Kept in the field as well, because OnClosingView needs the close action later.
        var (pack, _, end) = _uiData = (NpcGachaPackDetailViewUiData)data!;
        var design = InfoService.GameDesign;
        PackNameText.Key = UiLoca.LocaName(pack);
        // A pack without a roll configuration shows a count of 0.
        PackDescriptionText.Text =
            Translate("ui.cardPacks.contents", $"{design.RandomRewardRollCountConfigs.TryGet(pack)?.RewardRollCount ?? 0}");
        PackVisual.ZoneType = pack;

        // The default end time means that there is no offer, so the timer is hidden and never
        // started.
        FeaturedTimer.SceneObject.ActiveSelf = end != default;
        if (end != default)
            FeaturedTimer.StartTimerUpdate(() => end - Now);

        // A pack without a loot table gets an empty one, which leaves the list without rows.
        ShowDropTable(pack, InfoService.Stage.RandomLoot.GetLootTable(design.CollectableLoot.TryGet(pack)?.LootTableId ?? "")
            ?? new() { ItemsConfig = [] });
        var pityType = design.NpcGachaPackConfig.Get(pack).RarityPityType;
        LegendaryPityCounter.Show(pityType, Key.NpcGachaLegendary);
        EpicPityCounter.Show(pityType, Key.NpcGachaEpic);
    }

    protected override void OnLoaded()
    {
        CloseButton.Clicked.Add(CloseView);
        BackgroundCloseButton.Clicked.Add(CloseView);
        // The featured character sits inside the pack's model, so it can't be requested until that
        // model exists.
        PackVisual.ModelLoadedCallback += LoadFeaturedNpcVisual;
    }

    /// <summary>
    /// Scrolls back to the start, so the list doesn't keep an earlier position.
    /// </summary>
    protected override void OnOpenedView() => NpcGachaPackDetailItemViewRoot.SceneObject.GetInParents<ScrollView>()!.Offset = default;

    protected override void OnClosingView()
    {
        FeaturedTimer.StopTimerUpdate();
        _uiData?.CloseAction?.Invoke();
    }

    /// <summary>
    /// Does nothing for models that have no loader among their children.
    /// </summary>
    private void LoadFeaturedNpcVisual() =>
        PackVisual.ModelInstance?.GetInChildren<NpcGachaFeaturedPackLoadNpc>()?.LoadFeaturedPack(PackVisual.ZoneType);

    private void ShowDropTable(Key pack, ZoneWeightTableConfig table)
    {
        var total = InfoService.WeightTableDataProvider.CreateAvailableWeightRanges(table).TotalWeight;
        // A weight of 5 in a total of 200 gives 100 * 5 / 200 = 2.5 percent. A total of 0 gives 0
        // instead of a division by zero. The index is taken after sorting, so the background
        // alternates in the displayed order: rows 0, 2 and 4 have it.
        NpcGachaPackDetailItemViewRoot.Show(
            table.ItemsConfig.OrderByDescending(entry => Player.NpcGachaInfo.GetNormalizedShardOrGachaRarity(entry.Key)).Index(),
            (NpcGachaPackRarityDetailItemView row, (int Index, ZoneWeightTableItemConfig Entry) line) =>
                row.SetData(pack, line.Entry.Key, total > 0
                    ? 100f * line.Entry.Weight / total
                    : 0, isBackgroundImageActive: line.Index % 2 == 0));
    }
}
