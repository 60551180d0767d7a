namespace Pallmere.Content.People;

/// <summary>The animations of people who aren't working.</summary>
internal static class GestureClips
{
    private static readonly Stance Standing = Stance.Standing;

    private static readonly Stance Laden = Standing with
    {
        Shift = new(0, -0.03f, 0.02f),
        Chest = new(-7, 0, 0),
        Head = new(7, 0, 0),
        RightHand = new(0.22f, 0.05f, 0.3f),
        LeftHand = new(-0.22f, 0.05f, 0.3f),
        Tool = default,
    };

    public static AnimationClip Carry { get; } = Beat.Loop("Carry", 2, Laden,
        [new(1, Laden with { Shift = new(0, -0.045f, 0.02f), Chest = new(-5, 0, 2) })]);

    public static AnimationClip CarryingArms { get; } = new()
    {
        Name = "Carrying arms", Movement = static (pose, _) => Laden.ShowArms(pose),
    };

    public static AnimationClip Idle { get; } = LookAround();

    public static AnimationClip Talk { get; } = Explain();

    public static AnimationClip Wave { get; } = Greet();

    public static AnimationClip Cheer { get; } = Jump();

    private static AnimationClip LookAround()
    {
        var akimbo = Standing with { RightHand = new(0.25f, 0, 0.04f), LeftHand = new(-0.25f, 0, 0.04f), Chest = new(-4, 0, 0) };
        var left = akimbo with { Shift = new(-0.04f, -0.012f, 0), Chest = new(-4, -14, -3), Head = new(-4, -36, 0) };
        var right = akimbo with { Shift = new(0.04f, -0.012f, 0), Chest = new(-4, 14, 3), Head = new(-8, 34, 0) };
        return Beat.Loop("Idle", 3.6f, Standing, [new(0.5f, akimbo), new(1, left), new(1.6f, left), new(2.2f, right), new(2.9f, right)]);
    }

    private static AnimationClip Explain()
    {
        var ready = Standing with { RightHand = new(0.27f, 0.02f, 0.2f) };
        var point = ready with { Chest = new(4, -8, 0), Head = new(7, 6, 4), RightHand = new(0.32f, 0.2f, 0.32f) };
        var shrug = Standing with
        {
            Chest = new(-5, 0, 0),
            Head = new(-5, 0, -9),
            RightHand = new(0.45f, 0.17f, 0.22f),
            LeftHand = new(-0.45f, 0.17f, 0.22f),
        };
        return Beat.Loop("Talk", 2.8f, ready,
        [
            new(0.3f, point), new(0.55f, Stance.Lerp(ready, point, 0.4f)), new(0.8f, point),
            new(1.25f, ready with { Head = new(-4, -6, 0) }),
            new(1.65f, shrug), new(2.1f, shrug with { Head = new(3, 0, -6) }),
        ]);
    }

    private static AnimationClip Greet()
    {
        var near = Standing with
        {
            Shift = new(-0.025f, -0.008f, 0),
            Chest = new(-2, 0, 8),
            Head = new(-4, 0, 7),
            RightHand = new(0.39f, 0.67f, 0.14f),
            Tool = default,
        };
        var far = near with { Chest = new(-2, 0, 4), RightHand = new(0.57f, 0.54f, 0.12f) };
        return Beat.Loop("Wave", 2.6f, Standing,
            [new(0.3f, far), new(0.5f, near), new(0.7f, far), new(0.9f, near), new(1.1f, far), new(1.3f, near), new(1.5f, far),
                new(1.95f, Standing)]);
    }

    private static AnimationClip Jump()
    {
        var crouch = Standing with
        {
            Shift = new(0, -0.17f, -0.04f),
            Hips = new(14, 0, 0),
            Chest = new(12, 0, 0),
            RightHand = new(0.3f, 0.05f, 0.15f),
            LeftHand = new(-0.3f, 0.05f, 0.15f),
        };
        var air = Standing with
        {
            Shift = new(0, 0.3f, 0),
            Chest = new(-10, 0, 0),
            Head = new(-14, 0, 0),
            Tool = new(0, 0, -30),
            Toes = new(35, 35),
            RightHand = new(0.5f, 0.64f, 0.08f),
            LeftHand = new(-0.5f, 0.64f, 0.08f),
            RightFoot = new(0.07f, 0.42f, -0.14f),
            LeftFoot = new(-0.07f, 0.36f, -0.06f),
        };
        var landed = air with
        {
            Shift = new(0, -0.12f, 0),
            Chest = new(6, 0, 0),
            Head = new(4, 0, 0),
            RightFoot = default,
            LeftFoot = default,
            Toes = default,
        };
        var proud = landed with { Shift = Standing.Shift, Chest = new(-8, 0, 0), Head = new(-10, 0, 6) };
        var leaving = Stance.Lerp(crouch, proud, 0.7f) with { Shift = default };
        return Beat.Loop("Cheer", 1.6f, Standing,
        [
            new(0.26f, crouch), new(0.35f, leaving, static share => share * share), new(0.55f, air, static share => share * (2 - share)),
            new(0.75f, proud, static share => share * share), new(0.85f, landed, static share => share * (2 - share)), new(1.1f, proud),
            new(1.25f, proud),
        ]);
    }
}
