namespace Pallmere.Game.World;

/// <summary>Makes the game camera's shadows reach as far as the ground at the upper edge of the picture.</summary>
public sealed class ShadowDistanceAdjuster : ShadowDistanceSetter
{
    // An angle above this is nearly level, and a ray at that angle never meets the ground.
    private const float SteepestAngle = 89;

    public required GameCamera? GameCamera { get; init; }

    public float ShadowDistanceOffset { get; set; }

    public float ShadowDistanceFallback { get; set; } = 15;

    public override void AdjustShadowDistance() => Lighting.ShadowDistance = CalculateShadowDistance();

    public float CalculateShadowDistance()
    {
        if (!SceneObject.IsActive || !GameCamera.IsAlive() || GameCamera.CurrentCamera?.Follow is not { } target)
            return ShadowDistanceFallback;
        var camera = GameCamera.Camera;
        var edge = VectorMaths.Angle(camera.Transform.Forward, -VectorMaths.Up) + camera.FieldOfView / 2;
        if (edge > SteepestAngle)
            return ShadowDistanceFallback;
        var eye = camera.Transform.Position;
        var seen = target.Position;
        var distance = (eye.Y - seen.Y) / MathF.Cos(float.DegreesToRadians(edge)) + ShadowDistanceOffset;
        return Math.Min(distance, Vector3.Distance(eye, seen) * 2);
    }
}
