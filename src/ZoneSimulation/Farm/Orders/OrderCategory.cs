namespace Modules.ZoneSimulation.Logic;

/// <summary>How the board shows a slot.</summary>
public enum OrderCategory
{
    Regular,
    Rare,
    Friendship,
    Locked,
    VideoAd,
}
