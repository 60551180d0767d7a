/*
 * Shows the stock of one accepted good, or the number in the player's hand while it is held.
 * ShowDragAmount and HideDragAmount switch between the two labels by activating one object and
 * deactivating the other. Init and each call of SetSelected return the tile to the stock label.
 */
namespace Pallmere.Game.Farm;

/// <summary>A good that a conversion building accepts. While the player holds it, it shows the number that was counted so far.</summary>
public sealed class ConversionResourceSlotView : GoodsTileView
{
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public SceneObject DragAmountContainer = null!;
    [UiRef] public Label DragAmountText = null!;
    [UiRef] public Animator AmountIncreaseAnimation = null!;

    public Color MissingItemsColor = Color.White;
    public Color ItemsAvailableColor = Color.White;

    public void Init(Key source)
    {
        Show(source);
        HideDragAmount();
        UpdateAmountText();
    }

    public override void SetSelected(bool isSelected)
    {
        base.SetSelected(isSelected);
        HideDragAmount();
    }

    public void UpdateAmountText() => UpdateAmountText(InfoService.Player.Items.GetAmount(Resource, TimeService.GetDateTimeNow()));

    public void UpdateAmountText(int amount)
    {
        // The text is written even while the label is hidden by ShowDragAmount, so HideDragAmount
        // brings back a current number.
        AmountText.Text = StringViewFormatter.IntToStringSeparator(amount);
        // An amount of 0 takes the missing colour, and 1 is already enough for the other.
        AmountText.Color = amount < 1 ? MissingItemsColor : ItemsAvailableColor;
    }

    public void ShowDragAmount(int amount)
    {
        DragAmountContainer.ActiveSelf = true;
        AmountText.SceneObject.ActiveSelf = false;
        DragAmountText.Text = $"{amount}";
        AmountIncreaseAnimation.SetTrigger("Count");
    }

    public void HideDragAmount()
    {
        DragAmountContainer.ActiveSelf = false;
        AmountText.SceneObject.ActiveSelf = true;
    }
}
