namespace Pallmere.Game.World;

/// <summary>
/// Bends the world down towards the horizon, but only beyond the stage's grid, since ray casts and screen positions ignore the bend.
/// </summary>
public sealed class HorizonBend : Component, IAfterCameraUpdate
{
    public required GameCamera GameCamera { get; init; }

    public required float Strength { get; init; }

    public void AfterCameraUpdate()
    {
        var eye = GameCamera.Camera.Transform.Position;
        var farthest = 0f;
        foreach (var corner in GameCamera.CameraBounds.Bounds)
            farthest = Math.Max(farthest, PolygonBounds.GetFlattenedDistanceSqr(corner, eye));
        Horizon.Start = MathF.Sqrt(farthest);
        Horizon.Strength = Strength;
    }
}
