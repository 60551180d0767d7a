namespace Pallmere.Game.Story;

/// <summary>Opens a screen unless it is already open, and pauses the timeline until it has been open for a certain time.</summary>
public sealed class TimelineAssureUiOpenedAsset : TutorialPlayableAsset<TimelineAssureUiOpenedBehaviour>
{
    public required UiViewType WindowToBeOpened { get; init; }
    public bool UseHudStatemachine { get; init; } = true;
    public float OpenDelaySeconds { get; init; }
}

public sealed class TimelineAssureUiOpenedBehaviour : TimelineCheckpointBehaviour
{
    protected override void OnEnter()
    {
        var clip = (TimelineAssureUiOpenedAsset)Asset;
        var isOpen = Locator.UiServiceWrapper.IsUiCurrentlyOpen(clip.WindowToBeOpened);
        CompletionGroups = [isOpen ? [] : [new UIOpenedCondition(clip.WindowToBeOpened, clip.OpenDelaySeconds)]];
        base.OnEnter();
        if (isOpen)
            return;
        if (clip.UseHudStatemachine)
            MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(clip.WindowToBeOpened));
        else
            Locator.UiServiceWrapper.OpenUi(clip.WindowToBeOpened);
    }
}
