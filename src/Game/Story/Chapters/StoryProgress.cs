namespace Pallmere.Game.Story;

/// <summary>How far the story has come as a whole, and what follows from it for the rest of the game.</summary>
public interface IStoryProgress
{
    /// <summary>From the moment in which the guests come until the last film has been seen, whatever the player does meanwhile.</summary>
    bool IsFeast { get; }

    /// <summary>The weather of the feast while the player is there, otherwise none.</summary>
    Key FeastWeather { get; }

    /// <summary>The film with which the story ends.</summary>
    Key LastFilm { get; }

    /// <summary>The quest is handed in at the feast's table, and the player is elsewhere.</summary>
    bool IsWantedAtHome(EntityId quest);

    /// <summary>A landmark's missing piece has been found, and waits for the player to come home with it.</summary>
    bool IsFindWantedAtHome { get; }

    /// <summary>The level that the story waits for. Null when an open quest leads on.</summary>
    int? FindAwaitedLevel();
}

/// <inheritdoc cref="IStoryProgress"/>
public sealed class StoryProgress : ConfiguredAsset, IStoryProgress
{
    [Install] public IInfoService InfoService = null!;

    /// <summary>With it the guests come.</summary>
    public required EntityId Gathering { get; init; }

    /// <summary>In their order. The story ends with the last one.</summary>
    public required EntityId[] QuestsAtTable { get; init; }

    public required Key LastFilm { get; init; }

    public required Key Weather { get; init; }

    public bool IsFeast => Quests.IsQuestCompleted(Gathering)
        && (!Quests.IsQuestCompleted(QuestsAtTable[^1]) || InfoService.Player.Cinematic.IsCinematicScheduled(LastFilm));

    public Key FeastWeather => IsAtHome && IsFeast ? Weather : Key.None;

    public bool IsFindWantedAtHome
    {
        get
        {
            var (landmarks, milestones) = (InfoService.Stage.VisualProgressionBuildingInfo, InfoService.Stage.StageMilestones);
            return !IsAtHome && landmarks.HasPendingUpgradeStep()
                && milestones.IsQuestClaimed(landmarks.GetExplorationQuestRequirement(landmarks.GetNextPendingUpgradeStep()));
        }
    }

    private IZoneQuestsInfo Quests => InfoService.Player.QuestsInfo;

    private bool IsAtHome => InfoService.Player.Stage.CurrentStage == EntityIdConstants.HomeStage;

    public bool IsWantedAtHome(EntityId quest) => !IsAtHome && QuestsAtTable.Contains(quest);

    public int? FindAwaitedLevel()
    {
        List<EntityId> story = [QuestsAtTable[^1]];
        Quests.GetQuestDependenciesOfQuest(QuestsAtTable[^1], story);
        return story.Exists(Quests.IsQuestStarted) ? null : story.Select(FindMissingLevel).Min();
    }

    /// <summary>Null for a quest that waits for something else as well.</summary>
    private int? FindMissingLevel(EntityId quest) =>
        Quests.GetQuestState(quest) == QuestState.NotStarted && !Quests.TryGetQuestRequiredToUnlockQuest(quest, out _)
        && Quests.TryGetLevelRequiredToUnlockQuest(quest, out var level) && level > InfoService.Player.LevelXp.Level ? level : null;
}
