namespace Pallmere.Game.World;

/// <summary>Follows a wavering ring around the place where it began, looking ahead: ducks on water, butterflies over flowers.</summary>
public sealed class Drifter : Component, IUpdate
{
    private Vector3 _middle;
    private float _turn;

    public required float Radius { get; init; }

    /// <summary>Units per second.</summary>
    public required float Speed { get; init; }

    /// <summary>How far it rises and sinks.</summary>
    public float Bob { get; init; }

    /// <summary>For what has no front: clouds.</summary>
    public bool KeepsHeading { get; init; }

    /// <summary>For what lies on the water and keeps its place.</summary>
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
