/*
 * Holds four tooltips for treasures and gifts, each of which fills itself from the type it is
 * shown for. The buildable treasure reads construction and reward data, the gift box a loot
 * preview, and the friendship gift its configuration. They don't call each other and share no
 * state.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows what a treasure needs to be built, and what it gives.</summary>
public sealed class BuildableTreasureTooltipView : HeadedTooltipView
{
    [UiRef] public ZoneTypeImage Building = null!;
    [UiRef] public ZoneTypeImage Cost = null!;
    [UiRef] public Label CostText = null!;
    [UiRef] public RewardRowView RewardItemsPool = null!;

    protected override void Fill()
    {
        base.Fill();
        // Turns the number of steps into the index of the last one, for example 3 into 2.
        var lastStep = Stage.Construction.GetConstructionStepAmount(ZoneType) - 1;
        // The player's level is part of the query. An empty result gives a default entry, and then
        // the text below is empty.
        var material = Stage.Construction.GetRequiredMaterials(ZoneType, lastStep, Player.LevelXp.Level).FirstOrDefault();
        Building.ZoneType = ZoneType;
        Cost.ZoneType = material.ZoneType;
        CostText.Text = material.ZoneType == default
            ? ""
            : Loca.GetText("ui.tooltip.builtWith", UiLoca.NameOf(material.ZoneType, material.Value));
        RewardItemsPool.Show(Stage.OneTimeRewards.GetRewards(ZoneType));
    }
}

/// <summary>Shows the possible contents of a gift box.</summary>
public sealed class GiftableTreasureTooltipView : GameTooltipView
{
    [UiRef] public LocalizedMeshText Text = null!;
    [UiRef] public UiPooledItemsHandler RewardContainer = null!;

    protected override void Fill()
    {
        Text.Key = UiLoca.LocaName(ZoneType);
        // The container is pooled and keeps its widgets between fills, so they are removed before
        // new ones are spawned.
        RewardContainer.DespawnAll();
        // Entries with a default key name no type to show and are skipped.
        foreach (var (type, range) in Stage.RandomLoot.GetCombinedLootPreview(ZoneType).Where(static loot => loot.Key != default))
        {
            var widget = RewardContainer.Spawn<RewardImageWithTooltip>();
            widget.SetZoneType(type);
            widget.SetCustomText(TextUtils.GetLootText(range));
        }
    }
}

/// <summary>
/// Shows the friendship points that a gift brings, below its usual header.
/// </summary>
public sealed class FriendshipGiftTooltipView : HeadedTooltipView
{
    [UiRef] public Label FriendshipPointAmount = null!;

    protected override void Fill()
    {
        base.Fill();
        FriendshipPointAmount.Text = $"+{InfoService.GameDesign.GiftConfig.Get(ZoneType).FriendshipPoint}";
    }
}

/// <summary>
/// Replaces the base Fill completely: the name depends on the gift, the description doesn't.
/// </summary>
[Spare]
public sealed class LockedGiftTooltipView : HeadedTooltipView
{
    protected override void Fill() => ShowHeader(UiLoca.LocaName(ZoneType), "ui.tooltip.lockedGiftTooltip");
}
