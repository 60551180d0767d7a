namespace Pallmere.Shared.Ui.Templates;

/// <summary>
/// Marks a component that waits for this event of an animation. A template without the event is refused, because its screen would wait for
/// ever.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class NeedsAnimationEventAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
