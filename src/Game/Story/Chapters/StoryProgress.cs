using Game.Audio;

namespace Pallmere.Game.Story;

/// <summary>How far the story has come as a whole, and what follows from it for the rest of the game.</summary>
public interface IStoryProgress
{
    /// <summary>From the moment in which the guests come until the last film has been seen, whatever the player does meanwhile.</summary>
    bool IsFeast { get; }

    /// <summary>The weather of the feast while the player is there, and otherwise none.</summary>
    Key FeastWeather { get; }

    /// <summary>The song of the feast while the player is there.</summary>
    AudioContainer? FeastSong { get; }

    /// <summary>The film with which the story ends.</summary>
    Key LastFilm { get; }

    /// <summary>The quest is handed in at the feast's table, and the player is elsewhere.</summary>
    bool IsWantedAtHome(EntityId quest);

    /// <summary>What the player has to do for the story to go on, in words. Null when one of his quests leads on.</summary>
    string? FindWhatIsAwaited();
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

    public required AudioContainer Song { get; init; }

    public bool IsFeast => Quests.IsQuestCompleted(Gathering)
        && (!Quests.IsQuestCompleted(QuestsAtTable[^1]) || InfoService.Player.Cinematic.IsCinematicScheduled(LastFilm));

    public Key FeastWeather => IsAtHome && IsFeast ? Weather : Key.None;

    public AudioContainer? FeastSong => IsAtHome && IsFeast ? Song : null;

    private IZoneQuestsInfo Quests => InfoService.Player.QuestsInfo;

    private bool IsAtHome => InfoService.Player.Stage.CurrentStage == EntityIdConstants.HomeStage;

    public bool IsWantedAtHome(EntityId quest) => !IsAtHome && QuestsAtTable.Contains(quest);

    public string? FindWhatIsAwaited()
    {
        List<EntityId> story = [QuestsAtTable[^1]];
        Quests.GetQuestDependenciesOfQuest(QuestsAtTable[^1], story);
        var running = story.FindAll(Quests.IsQuestStarted);
        // A hidden one waits until a landmark has its missing piece back.
        if (running.Count > 0)
            return IsAtHome || !running.TrueForAll(Quests.IsQuestHidden) ? null : Loca.GetText("ui.quests.goHome");
        return story.Select(FindMissingLevel).Min() is { } level ? Loca.GetText("ui.quests.nextLevel", level) : null;
    }

    /// <summary>Null for a quest that waits for something else as well.</summary>
    private int? FindMissingLevel(EntityId quest) =>
        Quests.GetQuestState(quest) == QuestState.NotStarted && !Quests.TryGetQuestRequiredToUnlockQuest(quest, out _)
        && Quests.TryGetLevelRequiredToUnlockQuest(quest, out var level) && level > InfoService.Player.LevelXp.Level ? level : null;
}
