namespace Shared.Utils;

/// <summary>Passes on the texts of animation events.</summary>
public sealed class AnimationEventTrigger : Component
{
    public event Action<string>? Trigger;

    public void TriggerEvent(string text) => Trigger?.Invoke(text);
}
