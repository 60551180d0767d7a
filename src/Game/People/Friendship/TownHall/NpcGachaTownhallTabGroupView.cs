namespace Pallmere.Game.People;

public sealed class NpcGachaTownhallTabGroupView : Component
{
    [UiRef(Own = true)] public Toggle Toggle = null!;
    [UiRef] public BadgeView NotificationBadge = null!;

    public ZoneArchetype BuildingArchetype;
}
