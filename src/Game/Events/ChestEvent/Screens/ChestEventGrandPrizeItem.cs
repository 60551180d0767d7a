/*
 * Fills one grand prize entry and switches it between its won and its available look, depending on
 * whether a price text is passed.
 */
namespace Pallmere.Game.Events;

public sealed class ChestEventGrandPrizeItem : Component
{
    [UiRef] public SceneObject DoneGroup = null!;
    [UiRef] public SceneObject AvailableGroup = null!;
    [UiRef] public RewardImageWithTooltip GrandPrizeView = null!;
    [UiRef] public LocalizedMeshText AvailableNameText = null!;
    [UiRef] public Label CostText = null!;
    [UiRef] public ZoneTypeImage CostIcon = null!;

    /// <param name="costText">The price, or null for a prize that was won already.</param>
    public void Show(ZoneIntData reward, Key costType, string? costText)
    {
        GrandPrizeView.Set(reward);
        AvailableNameText.Key = UiLoca.LocaName(reward.ZoneType);
        CostText.Text = costText ?? "";
        CostIcon.ZoneType = costType;
        // Exactly one group is active. Only null means won; an empty text would still show the
        // prize as available.
        AvailableGroup.ActiveSelf = costText != null;
        DoneGroup.ActiveSelf = costText == null;
    }
}
