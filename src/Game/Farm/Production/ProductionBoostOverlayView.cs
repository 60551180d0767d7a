/*
 * Looks up two boosts of the player for one production process and shows a mark for each, over a
 * background that they share.
 */
namespace Pallmere.Game.Farm;

/// <summary>Marks a good that a character has doubled or whose ingredients are returned.</summary>
public sealed class ProductionBoostOverlayView : Component
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public SceneObject BoostedProductionBackground = null!;
    [UiRef] public SceneObject ProductionAmountBoost = null!;
    [UiRef] public SceneObject RefundBoost = null!;

    public void SetupProductionBoosts(ProcessId process)
    {
        var boosts = InfoService.Player.NpcGachaBoost;
        ProductionAmountBoost.ActiveSelf = boosts.IsBoostActive(process, ZoneArchetype.ProductionAmountBoost);
        RefundBoost.ActiveSelf = boosts.IsBoostActive(process, ZoneArchetype.ProductionAdditionalResourceBoosts);
        // Set last, because it reads the two marks: with just the refund active the background is
        // shown, with neither it is hidden.
        BoostedProductionBackground.ActiveSelf = ProductionAmountBoost.ActiveSelf || RefundBoost.ActiveSelf;
    }

    public void HideBoosts() => BoostedProductionBackground.ActiveSelf = ProductionAmountBoost.ActiveSelf = RefundBoost.ActiveSelf = false;
}
