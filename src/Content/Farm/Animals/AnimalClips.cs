namespace Pallmere.Content.Farm;

/// <summary>The values of an animal's "Activity".</summary>
public enum AnimalActivity
{
    /// <summary>Standing, or walking with the speed in "Forward".</summary>
    Idle,

    /// <summary>Walking at the animal's own pace, for code that moves it without setting a speed.</summary>
    Walk,
    Eat,
    Sleep,
    Happy,
}

/// <summary>The animations of a kind of animal with four or two legs.</summary>
/// <param name="LegLength">The length of the legs. It determines the length of a step, the height of a jump, and how far the animal sinks
/// when it lies down.</param>
/// <param name="Stoop">The angle in degrees by which the animal lowers its head to eat.</param>
/// <param name="Seconds">The duration of two steps. Small animals do everything faster.</param>
public sealed record AnimalClips(float LegLength, float Stoop, float Seconds)
{
    public static readonly AnimalClips Chicken = new(0.15f, 75, 0.4f);
    public static readonly AnimalClips Sheep = new(0.3f, 45, 0.7f);
    public static readonly AnimalClips Fox = new(0.26f, 40, 0.5f);
    public static readonly AnimalClips Pig = new(0.22f, 22, 0.55f);
    public static readonly AnimalClips Cow = new(0.6f, 48, 1.1f);

    private const float Swing = 28;

    /// <summary>The speed in units per second at which the feet don't slide over the ground.</summary>
    public float WalkSpeed => 4 * LegLength * float.SinPi(Swing / 180) / Seconds;

    public Animator NewAnimator()
    {
        var idle = Loop(AnimalActivity.Idle, 8, Idle);
        var walk = Loop(AnimalActivity.Walk, 1, Walk);
        return new Animator
        {
            States =
            [
                State(AnimalActivity.Walk, walk, 0.2f),
                State(AnimalActivity.Eat, Loop(AnimalActivity.Eat, 7, Eat), 0.4f),
                State(AnimalActivity.Sleep, Loop(AnimalActivity.Sleep, 5, Sleep), 0.9f),
                State(AnimalActivity.Happy, Loop(AnimalActivity.Happy, 2, Hop), 0.15f),
                new()
                {
                    Name = nameof(AnimalActivity.Idle),
                    Tag = "Ready",
                    Clip = new() { Length = idle.Length, Loops = true },
                    Blends = [new("Forward", (0, idle), (WalkSpeed / Gaits.FullSpeed, walk)) { IsPaced = true }],
                    Fade = 0.4f,
                },
            ],
        };
    }

    private static AnimatorState State(AnimalActivity activity, AnimationClip clip, float fade) =>
        new() { Name = clip.Name, Conditions = [new("Activity", (int)activity)], Clip = clip, Fade = fade };

    private static float Wave(float share, float count = 1) => float.SinPi(2 * share * count);

    private static void Legs(Pose pose, float front, float back) => pose
        .Turn("FrontLegR", front).Turn("FrontLegL", front).Turn("BackLegR", back).Turn("BackLegL", back).Turn("LegR", back)
        .Turn("LegL", back);

    /// <summary>Creates a repeated animation. The movement receives the share of its duration and not the seconds.</summary>
    private AnimationClip Loop(AnimalActivity activity, float beats, Movement movement) =>
        new()
        {
            Name = activity.ToString(), Length = beats * Seconds, Loops = true,
            Movement = (pose, time) => movement(pose, time / (beats * Seconds)),
        };

    private void Idle(Pose pose, float share) => pose.Move(Figure.Body, 0, 0.012f * LegLength * Wave(share, 3), 0)
        .Turn(Figure.Head, 4 * Wave(share, 2), 24 * Math.Clamp(2 * Wave(share), -1, 1), 4 * Wave(share))
        .Turn("Tail", 0, 0, 18 * Wave(share, 3));

    private void Walk(Pose pose, float share)
    {
        var step = Swing * Wave(share);
        pose.Turn("FrontLegR", step).Turn("BackLegL", step).Turn("FrontLegL", -step).Turn("BackLegR", -step).Turn("LegR", step)
            .Turn("LegL", -step)
            .Move(Figure.Body, 0, LegLength * (float.CosPi(step / 180) - 1), 0).Turn(Figure.Body, 0, 0, 2.5f * Wave(share))
            .Turn(Figure.Head, Stoop * 0.14f * Wave(share, 2)).Turn("Tail", 0, 0, 14 * Wave(share));
    }

    /// <summary>Lowers the head most of the time, and sometimes raises it to chew.</summary>
    private void Eat(Pose pose, float share)
    {
        var down = Eases.InOutSine(Math.Clamp(3.2f * float.SinPi(share) - 0.8f, 0, 1));
        var tip = down * (4 + Stoop / 9);
        pose.Turn(Figure.Body, tip).Move(Figure.Head, 0, -0.35f * LegLength * down, 0.1f * LegLength * down)
            .Turn(Figure.Head, Stoop * down * (1 + 0.14f * Wave(share, 8)), 0, 4 * (1 - down) * Wave(share, 10));
        Legs(pose, -2.6f * tip, -tip);
    }

    private void Sleep(Pose pose, float share)
    {
        pose.Move(Figure.Body, 0, LegLength * (0.025f * Wave(share) - 0.92f), 0).Turn(Figure.Body, 0, 0, 6)
            .Move(Figure.Head, 0, -0.2f * LegLength, 0).Turn(Figure.Head, 20 + 2 * Wave(share), 26, 10);
        Legs(pose, -84, -84);
    }

    private void Hop(Pose pose, float share)
    {
        var hop = Math.Max(Wave(share, 2), -0.15f);
        var wag = Wave(share);
        pose.Move(Figure.Body, 0, (0.1f + 0.3f * LegLength) * hop, 0).Turn(Figure.Body, -9 * hop, 0, 6 * wag)
            .Turn(Figure.Head, -16 * hop, 0, -14 * wag).Turn("Tail", 0, 0, 35 * Wave(share, 6));
        Legs(pose, -32 * hop, 30 * hop);
    }
}
