namespace Pallmere.Engine.Tweens;

/// <summary>Steps the active tweens once a frame, in the order in which they were played.</summary>
public static class TweenRunner
{
    private static readonly List<Tween> Tweens = new(500);

    /// <summary>Reserves memory, so that the list doesn't have to grow in the middle of a frame. More tweens may run.</summary>
    public static void Reserve(int tweens) => Tweens.EnsureCapacity(tweens);

    internal static void Add(Tween tween)
    {
        if (tween.IsListed)
            return;
        tween.IsListed = true;
        Tweens.Add(tween);
    }

    internal static void Step()
    {
        // Tweens that callbacks start take their first step in the next frame.
        var count = Tweens.Count;
        for (var i = 0; i < count; i++)
            Step(Tweens[i]);
        Tweens.RemoveAll(static tween => !(tween.IsListed = tween.IsActive));
    }

    internal static void KillAll(object owner, bool complete)
    {
        // Tweens that these last calls start are left alone.
        var count = Tweens.Count;
        for (var i = 0; i < count && i < Tweens.Count; i++)
        {
            if (ReferenceEquals(Tweens[i].Owner, owner))
                Tweens[i].Kill(complete);
        }
    }

    internal static void Clear()
    {
        foreach (var tween in Tweens)
        {
            tween.IsListed = false;
            tween.Kill();
        }

        Tweens.Clear();
    }

    private static void Step(Tween tween)
    {
        if (tween.HasLostOwner)
            tween.Kill();
        if (!tween.IsActive)
            return;
        try
        {
            tween.Step(Time.Delta);
        }
        catch (Exception exception)
        {
            // A tween that throws would throw again in every frame.
            tween.Kill();
            Log.Exception(exception);
        }
    }
}
