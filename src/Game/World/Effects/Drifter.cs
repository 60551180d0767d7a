namespace Pallmere.Game.World;

/// <summary>
/// Moves an object around the place where it began, on a wavering circle and facing forwards, like a duck on water or a butterfly over
/// flowers.
/// </summary>
public sealed class Drifter : Component, IUpdate
{
    private Vector3 _middle;
    private float _turn;

    public required float Radius { get; init; }

    /// <summary>The speed in units per second.</summary>
    public required float Speed { get; init; }

    /// <summary>How far the object rises and sinks.</summary>
    public float Bob { get; init; }

    /// <summary>Whether the object never turns, like a cloud, which has no front.</summary>
    public bool KeepsHeading { get; init; }

    /// <summary>Returns the movement of an object that floats on water without leaving its place.</summary>
    public static Drifter Moored() => new() { Radius = 0.12f, Speed = 0.04f, Bob = 0.05f, KeepsHeading = true };

    protected override void OnCreated()
    {
        _middle = Transform.LocalPosition;
        _turn = Noise.Hash(InstanceId, 3) % 628 / 100f;
    }

    public void Update()
    {
        var before = Transform.LocalPosition;
        _turn += Speed * Time.Delta / Radius;
        var (sin, cos) = MathF.SinCos(_turn);
        var reach = Radius * (0.75f + 0.25f * MathF.Sin(_turn * 2.3f));
        Transform.LocalPosition = _middle + new Vector3(sin * reach, MathF.Sin((float)Time.Now * 1.7f + _turn) * Bob, cos * reach);
        var way = (Transform.LocalPosition - before) with { Y = 0 };
        if (!KeepsHeading && !way.IsZero())
            Transform.LocalRotation = Rotation.Look(way);
    }
}
