/*
 * Fills the tag of a pack with either a price or an amount. Each setter shows its own container
 * and hides the other, so the last call decides which is seen.
 */
namespace Pallmere.Game.People;

/// <summary>Shows the name of a pack, its price or the number that the player has, and a button for its probabilities.</summary>
public sealed class NpcGachaPackTagView : Component
{
    [UiRef(Own = true)] public UiDynamicReferenceComponent UiReference = null!;
    [UiRef] public Button InfoButton = null!;
    [UiRef] public SceneObject CostContainer = null!;
    [UiRef] public Label CostText = null!;
    [UiRef] public ZoneTypeImage CostImage = null!;
    [UiRef] public SceneObject AmountContainer = null!;
    [UiRef] public Label AmountText = null!;

    public Color CostColor;
    public Color InsufficientCostColor;

    public void SetCost(ZoneIntData price, bool hasEnough)
    {
        CostText.Text = $"{price.Value}";
        CostText.Color = hasEnough ? CostColor : InsufficientCostColor;
        // A price of 0 hides only the number and keeps the icon, as for the daily free pack.
        CostText.SceneObject.ActiveSelf = price.Value > 0;
        CostImage.ZoneType = price.ZoneType;
        CostContainer.ActiveSelf = true;
        AmountContainer.ActiveSelf = false;
    }

    public void SetAvailableAmount(int amount)
    {
        AmountText.Text = $"{amount}";
        CostContainer.ActiveSelf = false;
        // A single pack shows no number, but 3 packs show "3".
        AmountContainer.ActiveSelf = amount > 1;
    }
}
