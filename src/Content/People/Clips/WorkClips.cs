/*
 * Builds a looping clip for each kind of work out of a few body poses. Each work method takes a
 * shared starting pose, derives the others from it so that a value left out carries over, and
 * hands them with their times in seconds to Beat.Loop. Chop, Mine and Build go through Blow, which
 * times a stroke that stops at its target; the others place their keys themselves. All of them get
 * their events from Hit, so the effect, the sound and the tool hit share one moment. Without sound
 * effects the clips only lack the sound event.
 */
namespace Pallmere.Content.People;

/// <summary>
/// The animations of work with tools. Each consists of one hit: a slow movement back, a short pause, a fast strike, and a moment in which
/// the tool is stuck.
/// </summary>
internal sealed class WorkClips(SoundEffects? sounds)
{
    /// <summary>
    /// Squares the share, so a movement starts slowly and is fastest at its end: half the time
    /// gives a quarter of the way.
    /// </summary>
    private static readonly Ease Strike = static share => share * share;
    /// <summary>
    /// The reverse of Strike, fast at first and slowing to a stop: half the time gives three
    /// quarters of the way.
    /// </summary>
    private static readonly Ease Settle = static share => share * (2 - share);

    /// <summary>
    /// One foot stands forward and one back, with the body lowered by 0.04. This must stay above
    /// Ready, because static fields are set in the order in which they are written and Ready copies
    /// it.
    /// </summary>
    private static readonly Stance Braced = Stance.Standing with
    {
        Shift = new(0, -0.04f, 0),
        RightFoot = new(0.05f, 0, -0.11f),
        LeftFoot = new(-0.04f, 0, 0.12f),
    };

    /// <summary>
    /// Chop, Mine, Cut and Dig derive from this pose, so a change here moves all four. The other
    /// clips start from Braced.
    /// </summary>
    private static readonly Stance Ready = Braced with
    {
        Chest = new(6, 8, 0),
        Head = new(0, -8, 0),
        RightHand = new(0.06f, 0.1f, 0.28f),
        Tool = new(45, 10, 0),
        Grip = -0.1f,
    };

    /// <summary>
    /// The chest turns from 38 to -8 during the blow, while the head turns the other way, from -52
    /// to 14.
    /// </summary>
    public AnimationClip Chop()
    {
        var back = Ready with
        {
            Shift = new(0.04f, -0.03f, -0.06f),
            Hips = new(-3, 24, 0),
            Chest = new(-8, 38, -6),
            Head = new(6, -52, 0),
            RightHand = new(0.15f, 0.33f, 0.28f),
            Tool = new(48, 105, 0),
            Roll = -80,
        };
        var hit = Ready with
        {
            Shift = new(-0.02f, -0.09f, 0.07f),
            Hips = new(8, -8, 0),
            Chest = new(14, -8, 4),
            Head = new(-10, 14, 0),
            RightHand = new(0.03f, 0.16f, 0.35f),
            Tool = new(68, 24, 0),
            Roll = -70,
        };
        // With the hit at 0.52, Blow sets keys at 0.32, 0.41, 0.52, 0.58 and 0.68, which leaves
        // 0.32 seconds before the loop starts again.
        return Blow("Chop", 1, Ready, back, hit, 0.52f, Key.Axe, VisualEffects.Chips, sounds?.Chop);
    }

    /// <summary>
    /// The blow comes from above: the hand falls from 0.47 to 0.2 and the body sinks from 0.015 to
    /// 0.13 below its normal height.
    /// </summary>
    public AnimationClip Mine()
    {
        var back = Ready with
        {
            Shift = new(0, -0.015f, -0.06f),
            Hips = new(-6, 10, 0),
            Chest = new(-16, 16, 0),
            Head = new(14, -20, 6),
            RightHand = new(0.13f, 0.47f, 0.31f),
            Tool = new(-8, 0, -42),
        };
        var hit = Ready with
        {
            Shift = new(0, -0.13f, 0),
            Hips = new(16, 0, 0),
            Chest = new(22, -4, 0),
            Head = new(-20, 4, 0),
            RightHand = new(0.02f, 0.2f, 0.35f),
            Tool = new(56, 0, 0),
        };
        return Blow("Mine", 1.1f, Ready, back, hit, 0.58f, Key.Pickaxe, VisualEffects.Pebbles, sounds?.Mine);
    }

    /// <summary>
    /// Does not use Blow, because the blade sweeps on through the grass instead of stopping in it.
    /// </summary>
    public AnimationClip Cut()
    {
        // Both other poses copy the place of the hand and the roll of -90 from here, so the body
        // and the direction of the tool alone make the swing.
        var low = Ready with
        {
            Shift = new(0, -0.1f, -0.03f),
            Hips = new(12, 0, 0),
            Chest = new(14, 0, 0),
            Head = new(-12, 0, 0),
            Tool = new(88, 10, 0),
            Roll = -90,
        };
        var back = low with
        {
            Shift = new(0.06f, -0.09f, -0.04f),
            Hips = new(10, 24, 0),
            Chest = new(12, 34, 0),
            Head = new(-8, -44, 0),
            Tool = new(82, 40, 0),
        };
        var through = low with
        {
            Shift = new(-0.06f, -0.12f, 0),
            Hips = new(12, -20, 0),
            Chest = new(14, -30, 0),
            Head = new(-10, 34, 0),
            Tool = new(88, -18, 0),
        };
        // The starting pose returns as the middle of the swing. Strike speeds up into it and
        // Settle slows down after it, so the blade is fastest at the hit. The 0.45 of the key and
        // of the hit must change together.
        return Beat.Loop("Cut", 0.9f, low, [new(0.32f, back), new(0.45f, low, Strike), new(0.62f, through, Settle)],
            Hit(0.45f, HandTools.TipOf(Key.Scythe), VisualEffects.Leaves, sounds?.CutGrass));
    }

    public AnimationClip Dig()
    {
        // Differs from the field Ready in its first letter only. The later poses must copy this
        // one, or they lose the grip of 0.17 and the tool's sideways angle of -38.
        var ready = Ready with
        {
            Chest = new(8, 22, 0),
            Head = new(6, -20, 0),
            RightHand = new(0.14f, 0.14f, 0.2f),
            Tool = new(125, -38, 0),
            Grip = 0.17f,
        };
        var up = ready with
        {
            Shift = new(0, -0.01f, -0.03f),
            Chest = new(-2, 22, 0),
            RightHand = new(0.1f, 0.32f, 0.26f),
            Tool = new(150, -38, 0),
        };
        var down = ready with
        {
            Shift = new(0, -0.12f, 0.05f),
            Hips = new(12, 0, 0),
            Chest = new(18, 22, 0),
            Head = new(-8, -20, 0),
            Tool = new(118, -38, 0),
        };
        // Copies the bent hips and chest of the strike while the tool tips from 118 to 85, whereas
        // the toss starts from the upright pose again.
        var lever = down with { Shift = new(0, -0.16f, -0.04f), RightHand = new(0.16f, 0.02f, 0.2f), Tool = new(85, -38, 0) };
        var toss = ready with { Hips = new(0, -12, 0), Chest = new(-6, -8, 0), Head = default, Tool = new(72, -38, 0) };
        return Beat.Loop("Dig", 1.3f, ready, [new(0.28f, up), new(0.42f, down, Strike), new(0.72f, lever), new(0.96f, toss, Settle)],
            Hit(0.42f, HandTools.TipOf(Key.Shovel), VisualEffects.Clods, sounds?.Dig));
    }

    /// <summary>
    /// Starts from Braced and gives the left hand a place of its own, which the back and hit poses
    /// copy, so that hand stays still while the right one swings.
    /// </summary>
    public AnimationClip Build()
    {
        var ready = Braced with
        {
            Chest = new(10, 0, 0),
            Head = new(6, 0, 0),
            RightHand = new(0.24f, 0.24f, 0.3f),
            LeftHand = new(-0.12f, 0.16f, 0.38f),
            Tool = new(30, -10, 0),
        };
        var back = ready with
        {
            Chest = new(0, 16, 0),
            Head = new(12, -16, 0),
            RightHand = new(0.38f, 0.55f, 0.12f),
            Tool = new(-35, 0, -14),
        };
        var hit = ready with
        {
            Shift = new(0, -0.07f, 0.03f),
            Chest = new(16, -10, 0),
            Head = new(2, 10, 0),
            RightHand = new(0.18f, 0.2f, 0.36f),
            Tool = new(70, -12, 0),
        };
        return Blow("Build", 0.7f, ready, back, hit, 0.38f, Key.Hammer, VisualEffects.Dust, sounds?.Hammer);
    }

    /// <summary>
    /// The hand is empty, so the tool's angles are reset and the effect starts at the hand's bone
    /// instead of a tool's tip.
    /// </summary>
    public AnimationClip Pick()
    {
        var reach = Braced with
        {
            Shift = new(0, -0.22f, -0.08f),
            Hips = new(26, 0, 0),
            Chest = new(26, -14, 0),
            Head = new(-22, 10, 0),
            RightHand = new(0.14f, 0.12f, 0.38f),
            LeftHand = new(-0.27f, 0, 0.14f),
            Tool = new(-50, 0, 0),
        };
        var plucked = Braced with
        {
            Shift = new(0, -0.02f, -0.05f),
            Chest = new(-7, 8, 0),
            Head = new(10, 6, 0),
            RightHand = new(0.22f, 0.27f, 0.27f),
            Tool = default,
        };
        // The second reaching pose changes only the chest, so the hand stays at the plant from
        // 0.34 until the hit at 0.48 and then pulls away.
        return Beat.Loop("Pick", 1, Braced with { Tool = default },
            [new(0.34f, reach), new(0.48f, reach with { Chest = new(20, -8, 0) }), new(0.68f, plucked, Settle)],
            Hit(0.48f, Skeleton.Right.Hand, VisualEffects.Leaves, sounds?.HarvestFruit));
    }

    public AnimationClip Sow()
    {
        var ready = Braced with
        {
            Head = new(10, 0, 0),
            LeftHand = new(-0.17f, 0.02f, 0.22f),
            RightHand = new(0.2f, 0.05f, 0.24f),
            Tool = default,
        };
        var dip = ready with { Hips = new(0, -10, 0), Chest = new(8, -20, 0), Head = new(16, -4, 0), RightHand = new(-0.04f, 0.1f, 0.23f) };
        var cast = ready with { Shift = new(0.02f, -0.07f, 0.04f), Chest = new(12, 2, 0), RightHand = new(0.26f, 0.2f, 0.41f) };
        var through = cast with
        {
            Hips = new(0, 10, 0),
            Chest = new(6, 20, 0),
            Head = new(6, -12, 0),
            RightHand = new(0.55f, 0.26f, 0.26f),
        };
        // The same dip at 0.3 and 0.4 holds the hand still for a moment. The seeds leave at 0.53,
        // in the middle of the throw, and the arm swings on until 0.74.
        return Beat.Loop("Sow", 1.1f, ready, [new(0.3f, dip), new(0.4f, dip), new(0.53f, cast, Strike), new(0.74f, through, Settle)],
            Hit(0.53f, Skeleton.Right.Hand, VisualEffects.Seeds, sounds?.Sow));
    }

    public AnimationClip Feed()
    {
        var scoop = Braced with
        {
            Shift = new(0, -0.1f, -0.06f),
            Hips = new(12, 0, 0),
            Chest = new(12, 0, 0),
            RightHand = new(0.12f, -0.02f, 0.2f),
            LeftHand = new(-0.12f, -0.02f, 0.2f),
            Tool = default,
        };
        var offer = scoop with
        {
            Shift = new(0, -0.08f, 0.05f),
            Chest = new(12, 0, 0),
            Head = new(-6, 0, 10),
            RightHand = new(0.09f, 0.24f, 0.39f),
            LeftHand = new(-0.09f, 0.24f, 0.39f),
        };
        var open = offer with { RightHand = new(0.27f, 0.3f, 0.39f), LeftHand = new(-0.27f, 0.3f, 0.39f), Chest = new(4, 0, 0) };
        // The hit falls 0.02 seconds after the offering pose, when the hands have just begun to
        // part from 0.09 to 0.27 on each side.
        return Beat.Loop("Feed", 1.2f, Braced with { Tool = default }, [new(0.3f, scoop), new(0.56f, offer), new(0.78f, open, Settle)],
            Hit(0.58f, Skeleton.Right.Hand, VisualEffects.Seeds, sounds?.Sow));
    }

    /// <summary>
    /// Places five keys around the hit. The body is 93% of the way back 0.2 seconds before it and
    /// creeps through the rest until 0.11 before, which looks like a pause. After the hit it
    /// springs back by 5% and returns, as if the tool were stuck. The moment must be later than 0.2
    /// and more than 0.16 before the end, or keys fall outside the clip.
    /// </summary>
    private static AnimationClip Blow(
        string name, float length, Stance ready, Stance back, Stance hit, float moment, Key tool, VisualEffectDefinition effect,
        AudioContainer? sound) =>
        Beat.Loop(name, length, ready,
            [
                new(moment - 0.2f, Stance.Lerp(ready, back, 0.93f)), new(moment - 0.11f, back, Settle), new(moment, hit, Strike),
                new(moment + 0.06f, Stance.Lerp(hit, back, 0.05f), Settle), new(moment + 0.16f, hit),
            ],
            Hit(moment, HandTools.TipOf(tool), effect, sound));

    /// <summary>
    /// The tool hit is sent with or without a sound, so whatever listens for it does not depend on
    /// the sound effects.
    /// </summary>
    private static AnimationEvent[] Hit(float time, string bone, VisualEffectDefinition effect, AudioContainer? sound) =>
        sound == null
            ? [new(time, bone, effect), new(time, "", HumanAnimator.ToolHit)]
            : [new(time, bone, effect), new(time, "", sound), new(time, "", HumanAnimator.ToolHit)];
}
