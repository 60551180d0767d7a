namespace Pallmere.Game.Story;

/// <summary>A line for the hint screen, which must be open.</summary>
public sealed class TimelineLabelAsset : TutorialPlayableAsset<TimelineLabelBehaviour>
{
    /// <summary>A text's key; empty to take the line away.</summary>
    public string Message { get; init; } = "";

    /// <summary>Seconds; 0 for the hint screen's usual time.</summary>
    public float Duration { get; init; }
}

public sealed class TimelineLabelBehaviour : TutorialPlayableBehaviour<TimelineLabelAsset>
{
    protected override void OnEnter() =>
        MessageHub.Publish(new HintChangedEvent(Clip.Message == "" ? "" : Loca.GetText(Clip.Message), Clip.Duration));
}

/// <summary>Opens or closes a screen through the HUD's chart.</summary>
public sealed class TimelineOpenScreenAsset : TutorialPlayableAsset<TimelineOpenScreenBehaviour>
{
    public required UiViewType UiViewType { get; init; }
    public IUiData? UiData { get; init; }
    public bool ShowUi { get; init; } = true;
}

public sealed class TimelineOpenScreenBehaviour : TutorialPlayableBehaviour<TimelineOpenScreenAsset>
{
    protected override void OnEnter()
    {
        if (Clip.ShowUi)
            MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(Clip.UiViewType, Clip.UiData));
        else
            MessageHub.Publish(new UiHudStateEvents.CloseUiCommand(Clip.UiViewType));
    }
}

/// <summary>Opens or closes a screen on its layer, without the HUD's chart.</summary>
public class TimelineShowUIAsset : TutorialPlayableAsset<TimelineShowUIBehaviour>
{
    public required UiViewType UiViewType { get; init; }
    public IUiData? UiData { get; init; }
    public bool ShowUi { get; init; } = true;
}

/// <summary>Its data is a <see cref="HelpDialogData"/>. Unlike the other screen clips it closes by default.</summary>
[Spare]
public sealed class TimelineShowHelpDialogScreenAsset : TimelineShowUIAsset
{
    public TimelineShowHelpDialogScreenAsset() => ShowUi = false;
}

public sealed class TimelineShowUIBehaviour : TutorialPlayableBehaviour<TimelineShowUIAsset>
{
    protected override void OnEnter()
    {
        if (Clip.ShowUi)
            Locator.UiServiceWrapper.OpenUi(Clip.UiViewType, Clip.UiData);
        else
            Locator.UiServiceWrapper.CloseUi(Clip.UiViewType);
    }
}

/// <summary>Switches elements on and off, also those that register while it lasts. Nothing is restored.</summary>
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

/// <summary>Scrolls the quests, if they are open, to one of them.</summary>
public sealed class TimelineUIFocusQuestInQuestOverviewAsset : TutorialPlayableAsset<TimelineUIFocusQuestInQuestOverviewBehaviour>
{
    public required EntityId QuestId { get; init; }
}

public sealed class TimelineUIFocusQuestInQuestOverviewBehaviour : TutorialPlayableBehaviour<TimelineUIFocusQuestInQuestOverviewAsset>
{
    protected override void OnEnter() => MessageHub.Publish(new CenterQuestViewEvent(Clip.QuestId));
}
