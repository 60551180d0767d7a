namespace Pallmere.Game.Story;

/// <summary>Shows and hides elements, including those that appear while the clip is active. The changes remain after the clip.</summary>
[Spare]
public sealed class TimelineUIElementAsset : TutorialPlayableAsset<TimelineUIElementBehaviour>
{
    public UiReferenceKey[] UIsToActivate { get; init; } = [];
    public UiReferenceKey[] UIsToDeactivate { get; init; } = [];
}

public sealed class TimelineUIElementBehaviour : TutorialPlayableBehaviour<TimelineUIElementAsset>
{
    private readonly Dictionary<UiReferenceKey, bool> _awaited = [];

    public override void OnClipDestroyed() => OnExit();

    protected override void OnEnter()
    {
        _awaited.Clear();
        Array.ForEach(Clip.UIsToActivate, key => Switch(key, isActive: true));
        Array.ForEach(Clip.UIsToDeactivate, key => Switch(key, isActive: false));
        MessageHub.Subscribe<UiReferenceAddedEvent>(OnUiReferenceAdded, this);
    }

    protected override void OnExit() => MessageHub.UnsubscribeAll(this);

    private void OnUiReferenceAdded(UiReferenceAddedEvent added)
    {
        if (_awaited.Remove(added.Reference, out var isActive))
            Switch(added.Reference, isActive);
    }

    private void Switch(UiReferenceKey key, bool isActive)
    {
        if (Locator.UiReferenceService.GetUiReference(key) is { } element)
            element.ActiveSelf = isActive;
        else
            _awaited.TryAdd(key, isActive);
    }
}
