namespace Pallmere.Content.People;

/// <summary>The animations of the villagers while they work at their workshops.</summary>
internal static class Trades
{
    private static readonly Stance Busy = Stance.Standing with { Chest = new(10, 0, 0), Head = new(10, 0, 0), Tool = default };

    /// <summary>Kneading dough on a table with both hands in turn.</summary>
    public static AnimationClip Kneading { get; } = Repeat("Kneading", 1.1f,
        Busy with { RightHand = new(0.1f, -0.06f, 0.4f), LeftHand = new(-0.1f, 0.02f, 0.3f), Chest = new(16, -8, 0) },
        Busy with { RightHand = new(0.1f, 0.02f, 0.3f), LeftHand = new(-0.1f, -0.06f, 0.4f), Chest = new(16, 8, 0) });

    /// <summary>Pushing a log past a blade, to the left.</summary>
    public static AnimationClip Pushing { get; } = Repeat("Pushing", 3,
        Busy with
        {
            Shift = new(0.06f, 0, 0),
            RightHand = new(0.3f, 0.2f, 0.26f),
            LeftHand = new(0.04f, 0.2f, 0.32f),
            Chest = new(2, 14, 0),
            Head = new(-4, -20, 0),
        },
        Busy with
        {
            Shift = new(-0.08f, -0.02f, 0),
            RightHand = new(0, 0.2f, 0.32f),
            LeftHand = new(-0.28f, 0.2f, 0.26f),
            Chest = new(4, -16, 0),
            Head = new(0, -10, 0),
        });

    /// <summary>Moving a plunger up and down.</summary>
    public static AnimationClip Churning { get; } = Repeat("Churning", 0.7f,
        Busy with { RightHand = new(0.05f, 0.42f, 0.32f), LeftHand = new(-0.05f, 0.42f, 0.32f), Chest = default },
        Busy with { Shift = new(0, -0.05f, 0), RightHand = new(0.05f, 0.12f, 0.36f), LeftHand = new(-0.05f, 0.12f, 0.36f) });

    /// <summary>Spinning thread with one hand while the other turns the wheel.</summary>
    public static AnimationClip Spinning { get; } = Repeat("Spinning", 1.8f,
        Busy with { RightHand = new(0.08f, 0.1f, 0.32f), LeftHand = new(-0.1f, 0.14f, 0.3f) },
        Busy with { RightHand = new(0.14f, 0.16f, 0.34f), LeftHand = new(-0.42f, 0.3f, 0.16f), Head = new(4, -26, 0) });

    /// <summary>Rolling a glassblower's pipe between the palms.</summary>
    public static AnimationClip Rolling { get; } = Repeat("Rolling", 0.8f,
        Busy with { RightHand = new(0.12f, 0.06f, 0.3f), LeftHand = new(-0.12f, 0.06f, 0.38f) },
        Busy with { RightHand = new(0.12f, 0.06f, 0.38f), LeftHand = new(-0.12f, 0.06f, 0.3f) });

    private static AnimationClip Repeat(string name, float seconds, Stance there, Stance back) =>
        Beat.Loop(name, seconds, there, [new(seconds / 2, back)]);
}
