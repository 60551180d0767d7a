namespace Pallmere.Game.World;

/// <summary>Lets the world sink only behind the stage's grid: casts and screen positions know nothing of the bend.</summary>
public sealed class HorizonBend : Component, IAfterCameraUpdate
{
    public required GameCamera GameCamera { get; init; }

    public required float Strength { get; init; }

    public void AfterCameraUpdate()
    {
        var (eye, farthest) = (GameCamera.Camera.Transform.Position, 0f);
        foreach (var corner in GameCamera.CameraBounds.Bounds)
            farthest = Math.Max(farthest, PolygonBounds.GetFlattenedDistanceSqr(corner, eye));
        Horizon.Start = MathF.Sqrt(farthest);
        Horizon.Strength = Strength;
    }
}
