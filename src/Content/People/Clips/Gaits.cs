namespace Pallmere.Content.People;

/// <summary>The animations for standing, walking, running and turning.</summary>
public static class Gaits
{
    /// <summary>The speed in units per second at which "Forward" is 1.</summary>
    public const float FullSpeed = 7.5f;

    private const float WalkSpeed = 1.5f;
    private const float RunSpeed = 4;

    public static AnimationClip Stand { get; } = new() { Name = "Stand", Length = 6, Loops = true, Movement = Breathe };

    public static AnimationClip Walk { get; } = new Gait(WalkSpeed, Seconds: 0.66f, Contact: 0.5f, Lift: 0.09f, Effort: 0).Clip("Walk");

    public static AnimationClip Run { get; } = new Gait(RunSpeed, Seconds: 0.56f, Contact: 0.25f, Lift: 0.24f, Effort: 1).Clip("Run");

    public static AnimationClip Sprint { get; } = new Gait(FullSpeed, Seconds: 0.46f, Contact: 0.18f, Lift: 0.3f, Effort: 1.35f)
        .Clip("Sprint");

    public static AnimationClip TurnLeft { get; } = Turn("Turn left", -1);

    public static AnimationClip TurnRight { get; } = Turn("Turn right", 1);

    public static ClipBlend[] NewBlends() =>
    [
        new("Forward", (0, Stand), (WalkSpeed / FullSpeed, Walk), (RunSpeed / FullSpeed, Run), (1, Sprint)) { IsPaced = true },
        new("Turn", (-0.8f, TurnLeft), (0, new AnimationClip()), (0.8f, TurnRight)),
    ];

    private static void Breathe(Pose pose, float time)
    {
        var breath = float.SinPi(time * 2 / 3);
        var sway = float.SinPi(time / 3);
        var stance = Stance.Standing with
        {
            Shift = new Vector3(0.015f * sway, -0.008f + 0.004f * breath, 0),
            Chest = new Vector3(-1.5f * breath, 0, 1.5f * sway),
            Head = new Vector3(breath, 4 * sway, -2 * sway),
        };
        stance.RightHand.X += 0.008f * breath;
        stance.LeftHand.X -= 0.008f * breath;
        stance.Show(pose);
    }

    /// <summary>
    /// Creates the animation of a turn, which is added to that of walking. The eyes turn first, the body leans inwards, and the feet take
    /// small steps.
    /// </summary>
    private static AnimationClip Turn(string name, float way) => new()
    {
        Name = name,
        Length = 0.4f,
        Loops = true,
        Movement = (pose, time) =>
        {
            var step = float.SinPi(time * 5);
            var leg = step > 0 ? Skeleton.Right : Skeleton.Left;
            pose.Turn(Skeleton.Head, 0, 26 * way).Turn(Skeleton.Chest, 0, 16 * way, -6 * way)
                .Turn(leg.Thigh, -24 * Math.Abs(step)).Turn(leg.Shin, 44 * Math.Abs(step)).Turn(leg.Foot, -14 * Math.Abs(step));
        },
    };

    /// <summary>
    /// Defines an animation of two steps. While a foot is on the ground, which is the contact's share of the time, it moves back as fast as
    /// the body moves forward.
    /// </summary>
    private sealed record Gait(float Speed, float Seconds, float Contact, float Lift, float Effort)
    {
        public AnimationClip Clip(string name) => new() { Name = name, Length = Seconds, Loops = true, Movement = Show };

        private void Show(Pose pose, float time)
        {
            var phase = time / Seconds;
            var (swing, side) = float.SinCosPi(2 * phase);
            var right = Foot(phase);
            var left = Foot(phase + 0.5f);
            // A walking person is highest above the leg on the ground, and a running person between two steps.
            var height = Effort == 0 ? -0.006f - 0.06f * swing * swing : -0.09f + 0.1f * MathF.Pow(swing, 4);
            var stance = Stance.Standing with
            {
                Shift = new Vector3(0.014f * side, height, 0.03f * Effort),
                Hips = new Vector3(2 + 7 * Effort, 7 * swing, 0),
                Chest = new Vector3(2 + 6 * Effort, -(14 + 6 * Effort) * swing, 2 * side),
                Head = new Vector3(-3 - 10 * Effort, (7 + 5 * Effort) * swing, -2 * side),
                RightHand = Hand(1, swing),
                LeftHand = Hand(-1, -swing),
                RightFoot = right.Place,
                LeftFoot = left.Place,
                Toes = new Vector2(right.Toes, left.Toes),
            };
            stance.Show(pose);
        }

        private Vector3 Hand(float sign, float ahead) =>
            new(sign * (0.3f - 0.03f * ahead * Effort), -0.08f + 0.04f * ahead * ahead + Effort * (0.11f + 0.06f * ahead),
                0.05f + (0.17f + 0.06f * Effort) * ahead);

        private (Vector3 Place, float Toes) Foot(float phase)
        {
            var share = (phase + Contact / 2) % 1;
            var travel = Speed * Seconds * Contact;
            if (share < Contact)
                return (new Vector3(0, 0, travel * (0.5f - share / Contact)), 0);
            var flight = (share - Contact) / (1 - Contact);
            var arc = float.SinPi(flight);
            var ahead = -float.CosPi(flight) * travel / 2 - 0.12f * Effort * float.SinPi(2 * flight);
            return (new Vector3(0, Lift * arc, ahead), (70 + 60 * Effort) * arc * (0.7f - flight));
        }
    }
}
