namespace Pallmere.Engine.Tweens;

/// <summary>Steps the active tweens once a frame, in the order in which they were played.</summary>
public static class TweenRunner
{
    private static readonly List<Tween> Tweens = new(500);

    /// <summary>More may run; the room only spares the list from growing in the middle of a frame.</summary>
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
        // Tweens that callbacks start have their first step in the next frame.
        var count = Tweens.Count;
        for (var i = 0; i < count; i++)
            Step(Tweens[i]);
        Tweens.RemoveAll(static tween => !(tween.IsListed = tween.IsActive));
    }

    internal static void KillAll(object owner, bool complete)
    {
        // Not those that the last calls of the others start.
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
            // Else it would fail again in every frame.
            tween.Kill();
            Log.Exception(exception);
        }
    }
}
