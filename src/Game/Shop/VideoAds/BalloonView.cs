namespace Pallmere.Game.Shop;

/// <summary>Lets the balloon come down from the sky and then pull at its rope.</summary>
public sealed class BalloonView : Component, IUpdate
{
    private const float LandingSeconds = 2.5f;
    private const float StartHeight = 7;

    private float _age;

    public required Transform Balloon { get; init; }

    public void Update()
    {
        _age += Time.Delta;
        var wayLeft = Math.Max(0, 1 - _age / LandingSeconds);
        Balloon.LocalPosition = new Vector3(0, StartHeight * wayLeft * wayLeft * wayLeft + 0.08f * (1 + MathF.Sin(_age * 1.3f)), 0);
        Balloon.LocalRotation = Rotation.Euler(0, 0, 2 * MathF.Sin(_age * 0.9f));
    }
}
