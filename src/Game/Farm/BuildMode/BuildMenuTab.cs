/*
 * Refresh lists the buildings of ZoneGroup, counts the new placeable ones for the badge and sets
 * the tab's visibility, so Type and ZoneGroup must be set first.
 */
namespace Pallmere.Game.Farm;

/// <summary>A category of the build menu with its button.</summary>
public sealed class BuildMenuTab : Component
{
    [Install] public IInfoService InfoService = null!;

    [UiRef(Own = true)] public Button GroupButton = null!;
    [UiRef] public BadgeView NewBadge = null!;

    public MarketScreenView.TabType Type;
    public ZoneTypeNames.Group ZoneGroup;
    public string TabLocaKey = "";

    public List<Key> Items { get; private set; } = [];

    public void Refresh()
    {
        Items = InfoService.Stage.Building.GetBuildingList(ZoneGroup);
        NewBadge.SetCount(new BuildMenuOrder(InfoService).FindNews(Items).Count);
        // Only the fragment tab disappears when its list is empty.
        SceneObject.ActiveSelf = Type != MarketScreenView.TabType.FragmentBuildings || Items.Count > 0;
    }
}
