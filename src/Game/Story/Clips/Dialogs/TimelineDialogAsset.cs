namespace Pallmere.Game.Story;

/// <summary>Lets a character speak. The dialog stays open after the clip, and a checkpoint waits for its end.</summary>
public sealed class TimelineDialogAsset : TutorialPlayableAsset<TimelineDialogBehaviour>
{
    public UiViewType DialogUiViewType { get; set; } = null!;
    public required NpcDialogViewData Data { get; init; }

    /// <summary>The element beside which the dialog appears, if it exists.</summary>
    public UiReferenceKey DialogPositionReference { get; init; }
}

public sealed class TimelineDialogBehaviour : TutorialPlayableBehaviour<TimelineDialogAsset>
{
    protected override void OnEnter()
    {
        var anchor = Clip.DialogPositionReference.ZoneType == Key.None
            ? null
            : Locator.UiReferenceService.GetUiReference(Clip.DialogPositionReference);
        Locator.UiServiceWrapper.OpenUi(Clip.DialogUiViewType, Clip.Data with { IntroductionDialog = false, Position = anchor?.Transform });
    }
}
