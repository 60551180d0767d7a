namespace Pallmere.Game.Story;

/// <summary>Replaces the button that hands in a quest while the player is too far away for it, and leads the player there.</summary>
public sealed class QuestJourneyView : Component
{
    [Install] public IStoryProgress StoryProgress = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [UiRef] public Button GoHomeButton = null!;

    /// <summary>Shows the view if the quest needs it, and returns whether it does.</summary>
    public bool ShowFor(EntityId quest) => SceneObject.ActiveSelf = StoryProgress.IsWantedAtHome(quest);

    protected override void OnCreated() =>
        GoHomeButton.Clicked.Add(() => MessageHub.Publish(new ZoneState.RequestStageSwitchAction(EntityIdConstants.HomeStage)));
}
