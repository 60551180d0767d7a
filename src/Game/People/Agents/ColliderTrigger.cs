namespace Pallmere.Game.People;

/// <summary>
/// Reports the characters that enter and leave the trigger of its object. A character that disappears inside the trigger has left it.
/// </summary>
public sealed class ColliderTrigger : Component, ITriggerListener
{
    private readonly List<Collider> _enteredColliders = [];
    private Func<Collider, bool> _validateTarget = Carries<AiAgentView>;

    public event Action? OnTriggerEntered;

    public event Action? OnTriggerExited;

    /// <summary>Makes the trigger react to objects with this component instead.</summary>
    public void SetTriggerReactionType<T>()
        where T : class => _validateTarget = Carries<T>;

    public void OnTriggerEnter(Collider visitor)
    {
        if (OnTriggerEntered == null || !_validateTarget(visitor))
            return;
        if (!_enteredColliders.Contains(visitor))
            _enteredColliders.Add(visitor);
        OnTriggerEntered();
    }

    public void OnTriggerExit(Collider visitor)
    {
        if (_enteredColliders.Remove(visitor))
            OnTriggerExited?.Invoke();
    }

    private static bool Carries<T>(Collider visitor)
        where T : class => visitor.Get<T>() != null;
}
