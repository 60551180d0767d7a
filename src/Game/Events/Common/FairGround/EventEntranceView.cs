namespace Pallmere.Game.Events;

/// <summary>An object in the world that opens an event when it is clicked.</summary>
public abstract class EventEntranceView : Component
{
    public required ClickableObject ClickableObject { get; init; }

    protected abstract void OnClicked();

    protected override void OnCreated() => ClickableObject.RegisterOnClick(OnClicked);

    protected override void OnDestroyed() => ClickableObject.UnregisterFromClick(OnClicked);
}
