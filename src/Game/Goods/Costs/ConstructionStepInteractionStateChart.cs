/*
 * Asks for the price of a building's next construction step, with the flow of the base class and a
 * bubble of a configurable type.
 */
namespace Pallmere.Game.Goods;

using static GameWorldOverlayService;

[Spare]
public sealed class ConstructionStepInteractionStateChart : BaseCostInteractionStateChart
{
    public GameWorldOverlayType OverlayType { get; init; } = GameWorldOverlayType.ConstructionStep;

    /// <summary>
    /// Once the building is no longer under construction, the interaction starts without a price.
    /// </summary>
    protected override bool RequiresCosts() => InfoService.Stage.Construction.IsUnderConstruction(EntityId);

    protected override void ShowCostOverlay() => ShowOverlay(OverlayType);

    protected override void HideCostOverlay() => HideOverlay(OverlayType);

    protected override bool CanPayCosts() => InfoService.Stage.Construction.CanCompleteBuildingStep(EntityId);
}
