namespace Pallmere.Game.Events;

/// <summary>Opens the event's video. The button is hidden if there is none.</summary>
public sealed class EventVideoButton : MapEventPart
{
    [UiRef(Own = true)] public Button Button = null!;

    private string Address => Player.Events.TryGetRunningEvent(EventType, Now, out _)
        ? string.Concat((Source.Info.GetTutorialUrl(Now) ?? "").Where(static letter => !char.IsWhiteSpace(letter)))
        : "";

    protected override void OnLoaded() => Button.Clicked.Add(() => Browser.Open(Address));

    protected override void OnOpening() => SceneObject.ActiveSelf = Address != "";
}
