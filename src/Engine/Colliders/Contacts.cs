namespace Pallmere.Engine.Colliders;

/// <summary>Is told which visitors enter and leave the trigger on the same object.</summary>
public interface ITriggerListener
{
    void OnTriggerEnter(Collider visitor);

    /// <summary>Also called for a visitor that is switched off or destroyed inside the trigger.</summary>
    void OnTriggerExit(Collider visitor);
}

/// <summary>Tests the few visitors against the triggers, once in each frame. A trigger that is switched off forgets its visitors.</summary>
internal static class Contacts
{
    private static readonly List<Collider> Triggers = [];
    private static readonly List<Collider> Visitors = [];
    private static readonly List<(Collider Trigger, Collider Visitor)> Inside = [];
    private static readonly List<(Collider Trigger, Collider Visitor, bool HasEntered)> News = [];

    public static void Add(Collider collider)
    {
        if (collider.IsTrigger)
            Triggers.Add(collider);
        if (collider.EntersTriggers)
            Visitors.Add(collider);
    }

    public static void Remove(Collider collider)
    {
        if (collider.EntersTriggers)
            Visitors.Remove(collider);
        if (collider.IsTrigger && Triggers.Remove(collider))
            Forget(collider);
    }

    public static void Step()
    {
        // Listeners may add and destroy colliders, so they are called only after all contacts have been found.
        FindExits();
        FindEntries();
        foreach (var news in News)
            Guard.Call(news, static news => Tell(news.Trigger, news.Visitor, news.HasEntered));
        News.Clear();
    }

    private static void Forget(Collider trigger) => Inside.RemoveAll(contact => contact.Trigger == trigger);

    private static void FindExits()
    {
        for (var i = Inside.Count - 1; i >= 0; i--)
        {
            var (trigger, visitor) = Inside[i];
            if (visitor.IsRunning && Touch(trigger, visitor))
                continue;
            Inside.RemoveAt(i);
            News.Add((trigger, visitor, false));
        }
    }

    private static void FindEntries()
    {
        if (Visitors.Count == 0)
            return;
        foreach (var trigger in Triggers)
        {
            if (trigger.Get<ITriggerListener>() == null)
                continue;
            foreach (var visitor in Visitors)
            {
                if (visitor == trigger || !Touch(trigger, visitor) || Inside.Contains((trigger, visitor)))
                    continue;
                Inside.Add((trigger, visitor));
                News.Add((trigger, visitor, true));
            }
        }
    }

    /// <summary>Returns whether the shapes touch: then the visitor's point that is nearest to the trigger lies in it.</summary>
    private static bool Touch(Collider trigger, Collider visitor)
    {
        var nearest = visitor.ClosestPoint(trigger.ClosestPoint(visitor.Bounds.Center));
        return Vector3.DistanceSquared(trigger.ClosestPoint(nearest), nearest) < 1e-6f;
    }

    private static void Tell(Collider trigger, Collider visitor, bool hasEntered)
    {
        var components = trigger.SceneObject.Components;
        for (var i = 0; i < components.Count && trigger.IsRunning; i++)
        {
            if (components[i] is not ITriggerListener listener)
                continue;
            if (hasEntered)
                listener.OnTriggerEnter(visitor);
            else
                listener.OnTriggerExit(visitor);
        }
    }
}
