/*
 * Spawns one pooled widget for each type in the combined loot preview, with its range as text.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows the possible contents of a gift box.</summary>
public sealed class GiftableTreasureTooltipView : GameTooltipView
{
    [UiRef] public LocalizedMeshText Text = null!;
    [UiRef] public UiPooledItemsHandler RewardContainer = null!;

    protected override void Fill()
    {
        Text.Key = UiLoca.LocaName(ZoneType);
        // Clears the widgets of the previous fill, which would otherwise stay beside the new ones.
        // Loot without a type gets no widget.
        RewardContainer.DespawnAll();
        foreach (var (type, range) in Stage.RandomLoot.GetCombinedLootPreview(ZoneType).Where(static loot => loot.Key != default))
        {
            var widget = RewardContainer.Spawn<RewardImageWithTooltip>();
            widget.SetZoneType(type);
            widget.SetCustomText(TextUtils.GetLootText(range));
        }
    }
}
