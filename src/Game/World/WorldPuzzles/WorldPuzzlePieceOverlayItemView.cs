/*
 * Fills the bubble above a piece with its price and publishes a click on it, which
 * WorldPuzzlePieceInteractionCostStateChart takes as acceptance.
 */
namespace Pallmere.Game.World;

/// <summary>Shows the price of using a piece of a puzzle.</summary>
public sealed class WorldPuzzlePieceOverlayItemView : GameWorldOverlayItemView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Button Button = null!;
    [UiRef] public ZoneTypeImage CostImage = null!;
    [UiRef] public Label AmountText = null!;

    public override void Setup(GameWorldOverlayView.OverlayId overlayId, IUiData? uiData)
    {
        // The price depends on the type of the piece, so the entity is first translated into its
        // type.
        var cost = InfoService.Stage.WorldPuzzle.GetInteractionCosts(InfoService.Stage.ZoneType.Get(EntityId));
        CostImage.ZoneType = cost.ZoneType;
        AmountText.Text = StringViewFormatter.IntToStringSeparator(cost.Value);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Button.Clicked.Add(PublishInteractionConfirmed);
    }

    private void PublishInteractionConfirmed() => MessageHub.Publish(new OverlayClickedEvent(EntityId));

    /// <summary>
    /// Carries the entity, so that a chart can ignore clicks on the bubbles of other pieces.
    /// </summary>
    public readonly record struct OverlayClickedEvent(EntityId EntityId) : IMessage;
}
