namespace Pallmere.Game.Story;

/// <summary>Gives all its dialog clips the same screen.</summary>
[Spare]
public sealed class TimelineDialogTrack : TutorialTrackAsset
{
    public required UiViewType DialogUiViewType { get; init; }

    public override void InitClips(TutorialServiceLocator tutorialServiceLocator, TutorialTimeline timeline)
    {
        base.InitClips(tutorialServiceLocator, timeline);
        foreach (var dialog in Clips.Select(static clip => clip.Asset).OfType<TimelineDialogAsset>())
            dialog.DialogUiViewType = DialogUiViewType;
    }
}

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

/// <summary>Opens the chat with a dialog from the design data.</summary>
public sealed class TimelineQyvDialogAsset : TutorialPlayableAsset<TimelineQyvDialogBehaviour>
{
    public required Key Dialog { get; init; }
    public Key Topic { get; init; } = Key.Stages;

    /// <summary>The text below the dialog's title. A landmark shows its level instead.</summary>
    public string Description { get; init; } = "";
    public EntityId EntityId { get; init; }
}

public sealed class TimelineQyvDialogBehaviour : TutorialPlayableBehaviour<TimelineQyvDialogAsset>
{
    protected override void OnEnter()
    {
        var landmarks = Locator.ZoneinfoService.Stage.VisualProgressionBuildingInfo;
        var description = ZoneKeyLookUp.HasArchetypeType(Clip.Topic, ZoneArchetype.ProgressionBuilding)
            ? Loca.GetPluralText(LocaKeys.levelProgress, 1, landmarks.GetLevel(Clip.Topic), landmarks.GetMaxLevel(Clip.Topic))
            : Clip.Description;
        var chapter = new ZoneDialogChapter { Messages = Locator.ZoneinfoService.GameDesign.DialogConfigs.Get(Clip.Dialog).Messages };
        MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(
            Locator.QyvDialogViewType, new DialogScreenView.DialogUIData([chapter], Clip.Topic, Clip.EntityId, Description: description)));
    }
}
