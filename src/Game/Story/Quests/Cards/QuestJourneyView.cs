namespace Pallmere.Game.Story;

/// <summary>Takes the place of the button that hands a quest in, while the player is too far away for that, and leads there.</summary>
public sealed class QuestJourneyView : Component
{
    [Install] public IStoryProgress StoryProgress = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [UiRef] public Button GoHomeButton = null!;

    /// <summary>Whether it is needed, and so shown.</summary>
    public bool ShowFor(EntityId quest) => SceneObject.ActiveSelf = StoryProgress.IsWantedAtHome(quest);

    protected override void OnCreated() =>
        GoHomeButton.Clicked.Add(() => MessageHub.Publish(new ZoneState.RequestStageSwitchAction(EntityIdConstants.HomeStage)));
}
