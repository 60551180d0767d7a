namespace Pallmere.Game.Story;

/// <summary>Knows the progress of the whole story, and what it means for the rest of the game.</summary>
public interface IStoryProgress
{
    /// <summary>
    /// Whether the feast is taking place. It begins when the food is there and lasts until the player has seen the last film, whatever else
    /// happens in the meantime.
    /// </summary>
    bool IsFeast { get; }

    /// <summary>
    /// Whether the guests of the feast are on the farm. They arrive with the food, but in saves of earlier versions before it.
    /// </summary>
    bool AreGuestsHere { get; }

    /// <summary>Whether the player has handed in the last quest of the story.</summary>
    bool IsOver { get; }

    /// <summary>The weather of the feast while the player is there, and otherwise none.</summary>
    Key FeastWeather { get; }

    /// <summary>The song of the feast while the player is there.</summary>
    AudioContainer? FeastSong { get; }

    /// <summary>The film with which the story ends.</summary>
    Key LastFilm { get; }

    /// <summary>The long table of the feast.</summary>
    EntityId Table { get; }

    IReadOnlyList<FeastSeat> Seats { get; }

    /// <summary>Returns whether the quest is talked about at the table of the feast.</summary>
    bool IsAtTable(EntityId quest);

    /// <summary>Returns whether the quest can only be handed in at the table of the feast and the player is on another stage.</summary>
    bool IsWantedAtHome(EntityId quest);

    /// <summary>Returns a text about what the player has to do to continue the story, or null if an active quest already says so.</summary>
    string? FindWhatIsAwaited();
}

/// <inheritdoc cref="IStoryProgress"/>
public sealed class StoryProgress : ConfiguredAsset, IStoryProgress
{
    [Install] public IInfoService InfoService = null!;

    /// <summary>The quest with whose completion the guests arrive.</summary>
    public required EntityId Gathering { get; init; }

    /// <summary>The quests that are handed in at the table, in their order. The story ends with the last one.</summary>
    public required EntityId[] QuestsAtTable { get; init; }

    public required EntityId Table { get; init; }

    public required IReadOnlyList<FeastSeat> Seats { get; init; }

    public required Key LastFilm { get; init; }

    public required Key Weather { get; init; }

    public required AudioContainer Song { get; init; }

    public bool IsFeast =>
        AreGuestsHere && Quests.GetQuestState(QuestsAtTable[0]) is QuestState.GoalsCompleted or QuestState.Completed;

    public bool AreGuestsHere =>
        Quests.IsQuestCompleted(Gathering) && (!IsOver || InfoService.Player.Cinematic.IsCinematicScheduled(LastFilm));

    public bool IsOver => Quests.IsQuestCompleted(QuestsAtTable[^1]);

    public Key FeastWeather => IsAtHome && IsFeast ? Weather : Key.None;

    public AudioContainer? FeastSong => IsAtHome && IsFeast ? Song : null;

    private IZoneQuestsInfo Quests => InfoService.Player.QuestsInfo;

    private bool IsAtHome => InfoService.Player.Stage.CurrentStage == EntityIdConstants.HomeStage;

    public bool IsAtTable(EntityId quest) => IsAtHome && IsFeast && QuestsAtTable.Contains(quest);

    public bool IsWantedAtHome(EntityId quest) => !IsAtHome && QuestsAtTable.Contains(quest);

    public string? FindWhatIsAwaited()
    {
        List<EntityId> story = [QuestsAtTable[^1]];
        Quests.GetQuestDependenciesOfQuest(QuestsAtTable[^1], story);
        var running = story.FindAll(Quests.IsQuestStarted);
        // A hidden quest waits until a landmark has its missing piece again.
        if (running.Count > 0)
            return IsAtHome || !running.TrueForAll(Quests.IsQuestHidden) ? null : Loca.GetText("ui.quests.goHome");
        return story.Select(FindMissingLevel).Min() is { } level ? Loca.GetText("ui.quests.nextLevel", level) : null;
    }

    /// <summary>Returns the level for which the quest waits, or null if it also waits for something else.</summary>
    private int? FindMissingLevel(EntityId quest) =>
        Quests.GetQuestState(quest) == QuestState.NotStarted && !Quests.TryGetQuestRequiredToUnlockQuest(quest, out _)
        && Quests.TryGetLevelRequiredToUnlockQuest(quest, out var level) && level > InfoService.Player.LevelXp.Level ? level : null;
}
