namespace Pallmere.Game.Story;

/// <summary>Scrolls to one of the quests, if their screen is open.</summary>
[Spare]
public sealed class TimelineUIFocusQuestInQuestOverviewAsset : TutorialPlayableAsset<TimelineUIFocusQuestInQuestOverviewBehaviour>
{
    public required EntityId QuestId { get; init; }
}

public sealed class TimelineUIFocusQuestInQuestOverviewBehaviour : TutorialPlayableBehaviour<TimelineUIFocusQuestInQuestOverviewAsset>
{
    protected override void OnEnter() => MessageHub.Publish(new CenterQuestViewEvent(Clip.QuestId));
}
