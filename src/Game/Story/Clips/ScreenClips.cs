namespace Pallmere.Game.Story;

/// <summary>Shows a text on the hint screen, which must be open.</summary>
public sealed class TimelineLabelAsset : TutorialPlayableAsset<TimelineLabelBehaviour>
{
    /// <summary>The key of the text, or an empty key to remove it.</summary>
    public string Message { get; init; } = "";

    /// <summary>The duration in seconds, or 0 for the default of the hint screen.</summary>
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

/// <summary>Opens or closes a screen directly on its layer, without the HUD's chart.</summary>
public class TimelineShowUIAsset : TutorialPlayableAsset<TimelineShowUIBehaviour>
{
    public required UiViewType UiViewType { get; init; }
    public IUiData? UiData { get; init; }
    public bool ShowUi { get; init; } = true;
}

/// <summary>
/// Opens a help dialog with a <see cref="HelpDialogData"/>. Unlike the other clips for screens, it closes the screen by default when it
/// ends.
/// </summary>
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

/// <summary>Shows and hides elements, including those that appear while the clip is active. The changes remain after the clip.</summary>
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

/// <summary>Scrolls to one of the quests, if their screen is open.</summary>
public sealed class TimelineUIFocusQuestInQuestOverviewAsset : TutorialPlayableAsset<TimelineUIFocusQuestInQuestOverviewBehaviour>
{
    public required EntityId QuestId { get; init; }
}

public sealed class TimelineUIFocusQuestInQuestOverviewBehaviour : TutorialPlayableBehaviour<TimelineUIFocusQuestInQuestOverviewAsset>
{
    protected override void OnEnter() => MessageHub.Publish(new CenterQuestViewEvent(Clip.QuestId));
}
