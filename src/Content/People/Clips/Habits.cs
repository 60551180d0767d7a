namespace Pallmere.Content.People;

/// <summary>The animations of the villagers while they stand around.</summary>
internal static class Habits
{
    private static readonly Stance Standing = Stance.Standing;

    /// <summary>Counting with the fingers of one hand, and then starting to doubt the result.</summary>
    public static AnimationClip Counting { get; } = Tap("Counting", hand: new(-0.1f, 0.2f, 0.28f), above: new(0.06f, 0.33f, 0.29f),
        on: new(-0.02f, 0.25f, 0.31f), after: new(-8, 18, 6));

    /// <summary>Hitting the palm of one hand with the other fist.</summary>
    public static AnimationClip Tapping { get; } = Tap("Tapping", hand: new(-0.08f, 0.08f, 0.3f), above: new(0.16f, 0.26f, 0.26f),
        on: new(0, 0.12f, 0.32f), after: new(6, -14, 0));

    /// <summary>Brushing flour off the hands.</summary>
    public static AnimationClip DustingHands { get; } = Rub(
        "Dusting hands", new(0.05f, 0.26f, 0.3f), new(-0.05f, 0.12f, 0.3f), after: new(-6, 0, 8));

    public static AnimationClip Knitting { get; } = Rub(
        "Knitting", new(0.1f, 0.17f, 0.29f), new(-0.1f, 0.12f, 0.26f), after: new(12, 0, 0));

    public static AnimationClip Stretching { get; } = Hold("Stretching", Standing with
    {
        Chest = new(-14, 0, 0),
        Head = new(-16, 0, 0),
        RightHand = new(0.36f, 0.66f, -0.02f),
        LeftHand = new(-0.36f, 0.66f, -0.02f),
    }, sway: 5);

    public static AnimationClip ShowingStrength { get; } = Hold("Showing strength", Standing with
    {
        Chest = new(-6, 0, 0),
        RightHand = new(0.4f, 0.54f, 0.06f),
        LeftHand = new(-0.28f, 0, 0.05f),
        Head = new(0, 30, 4),
    }, sway: 6);

    public static AnimationClip LookingOut { get; } = Hold("Looking out", Standing with
    {
        Chest = new(4, 0, 0),
        RightHand = new(0.3f, 0.68f, 0.15f),
        LeftHand = new(-0.25f, 0, 0.04f),
    }, sway: 32);

    public static AnimationClip Pondering { get; } = Hold("Pondering", Standing with
    {
        RightHand = new(0.08f, 0.38f, 0.27f),
        LeftHand = new(0.02f, 0.12f, 0.24f),
        Head = new(9, -8, 8),
        Chest = new(3, 0, 0),
    }, sway: 10);

    private static AnimationClip Tap(string name, Vector3 hand, Vector3 above, Vector3 on, Vector3 after)
    {
        var raised = Standing with { LeftHand = hand, RightHand = above, Head = new(16, -6, 0) };
        var touching = raised with { RightHand = on, Head = new(20, -6, 0) };
        var unsure = raised with { Head = after };
        return Beat.Loop(name, 3.4f, Standing,
            [new(0.4f, raised), new(0.6f, touching), new(0.85f, raised), new(1.05f, touching), new(1.3f, raised), new(1.5f, touching),
                new(1.8f, raised), new(2.1f, unsure), new(2.8f, unsure)]);
    }

    private static AnimationClip Rub(string name, Vector3 upper, Vector3 lower, Vector3 after)
    {
        var first = Standing with { RightHand = upper, LeftHand = lower, Head = new(14, 0, 0) };
        var second = first with { RightHand = upper with { Y = lower.Y }, LeftHand = lower with { Y = upper.Y } };
        return Beat.Loop(name, 3.2f, Standing,
            [new(0.4f, first), new(0.6f, second), new(0.8f, first), new(1, second), new(1.2f, first), new(1.4f, second), new(1.6f, first),
                new(2, first with { Head = after }), new(2.6f, first with { Head = after })]);
    }

    /// <param name="sway">The angle in degrees by which the head turns to each side during the animation.</param>
    private static AnimationClip Hold(string name, Stance pose, float sway)
    {
        var left = pose with { Head = pose.Head - new Vector3(0, sway, 0) };
        var right = pose with { Head = pose.Head + new Vector3(0, sway, 0) };
        return Beat.Loop(name, 3.6f, Standing, [new(0.6f, pose), new(1.2f, left), new(1.6f, left), new(2.4f, right), new(2.9f, right)]);
    }
}
