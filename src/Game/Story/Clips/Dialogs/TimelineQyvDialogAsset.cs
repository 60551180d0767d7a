/*
 * Opens a dialog screen when the clip begins. The behaviour looks up the messages of the
 * configured dialog, wraps them in a single chapter and publishes a command that carries the
 * chapter, topic, entity and description.
 */
namespace Pallmere.Game.Story;

/// <summary>Opens a dialog of the story.</summary>
[Spare]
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
        // For a topic of the ProgressionBuilding archetype, the text is built from its current and
        // maximum level, and Clip.Description is ignored.
        var description = ZoneKeyLookUp.HasArchetypeType(Clip.Topic, ZoneArchetype.ProgressionBuilding)
            ? Loca.GetPluralText(LocaKeys.levelProgress, 1, landmarks.GetLevel(Clip.Topic), landmarks.GetMaxLevel(Clip.Topic))
            : Clip.Description;
        var chapter = new ZoneDialogChapter { Messages = Locator.ZoneinfoService.GameDesign.DialogConfigs.Get(Clip.Dialog).Messages };
        MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(
            Locator.QyvDialogViewType, new DialogScreenView.DialogUIData([chapter], Clip.Topic, Clip.EntityId, Description: description)));
    }
}
