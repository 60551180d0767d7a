/*
 * Setup takes the goods out of the overlay's data, and UpdateBubbleContent gives them to the icons
 * in the order of the list. It can be called again with a new list.
 */
namespace Pallmere.Game.Farm;

/// <summary>Shows the finished goods in a building.</summary>
public sealed class FinishedProductionOverlayItemView : GameWorldOverlayItemView
{
    [UiRef] public ZoneTypeImage[] Icons = [];
    [UiRef] public SceneObject MoreIcon = null!;

    public override void Setup(GameWorldOverlayView.OverlayId overlayId, IUiData? uiData) =>
        UpdateBubbleContent(((FinishedProductionViewData)uiData!).FinishedProductions);

    public void UpdateBubbleContent(List<Key> goods)
    {
        // With three icons, a fourth good turns this sign on.
        MoreIcon.ActiveSelf = goods.Count > Icons.Length;
        Icons.ShowEach(goods, (icon, good) => icon.ZoneType = good);
        // The first icon stays on even if the list is empty, so Icons needs at least one element.
        Icons[0].SceneObject.ActiveSelf = true;
    }

    public readonly record struct FinishedProductionViewData(List<Key> FinishedProductions) : IUiData;
}
