namespace Pallmere.Content.People;

/// <summary>A pose at a certain time, and the easing of the movement from the previous pose.</summary>
internal readonly record struct Beat(float Time, Stance Stance, Ease? Ease = null)
{
    /// <summary>Creates an animation from the first pose through the others and back.</summary>
    public static AnimationClip Loop(string name, float length, Stance first, Beat[] beats, params AnimationEvent[] events)
    {
        Beat[] all = [new(0, first), .. beats, new(length, first)];
        return new AnimationClip
        {
            Name = name, Length = length, Loops = true, Events = events, Movement = (pose, time) => At(all, time).Show(pose),
        };
    }

    private static Stance At(Beat[] beats, float time)
    {
        var next = 1;
        while (next < beats.Length - 1 && beats[next].Time < time)
            next++;
        var from = beats[next - 1];
        var to = beats[next];
        return Stance.Lerp(from.Stance, to.Stance, (to.Ease ?? Eases.InOutSine)((time - from.Time) / (to.Time - from.Time)));
    }
}
