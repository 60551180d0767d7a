namespace Pallmere.Game.Server;

/// <summary>The views' read access to the design data and the running simulation.</summary>
public interface IInfoService
{
    ITransitioningDesignAccess GameDesign { get; }

    IZonePlayerInfo Player { get; }
}
