/*
 * Fills an icon and a label from a cost, while the base class handles the animation and the
 * removal.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows what the player has paid, floating upwards.</summary>
public sealed class DeductionOverlayView : FeedbackOverlayView
{
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public Label Amount = null!;

    protected override void Show(IUiData? uiData)
    {
        // Null or data of another type makes this cast throw.
        var cost = ((CostViewData)uiData!).ZoneIntData;
        Icon.ZoneType = cost.ZoneType;
        Amount.Text = $"-{cost.Value}";
    }

    public readonly record struct CostViewData(ZoneIntData ZoneIntData) : IUiData;
}
