namespace Modules.ZoneSimulation.Logic;

/// <summary>How the board displays a slot.</summary>
public enum OrderCategory
{
    Regular,
    Rare,
    Friendship,
    Locked,
    VideoAd,
}
