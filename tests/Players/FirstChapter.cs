/*
 * Plays the quests of the first chapter in a simulation without a user interface. Script gives the
 * steps for each quest, Play runs them and completes the quest, and PlayThrough does this for a
 * row of quests. Every action goes through Do, which moves the clock on and notes the lowest
 * energy, while WaitUntil lets time pass without acting. LongestWait and LeastEnergy thus describe
 * the whole run so far.
 */
namespace Pallmere.Design.Tests;

/// <summary>Plays the first chapter with actions only. It does exactly what the quests require, and spends no diamonds.</summary>
public sealed partial class FirstChapter(ZoneSimulation game, DateTime start)
{
    private static readonly TimeSpan ActionTime = TimeSpan.FromSeconds(2);

    /// <summary>
    /// The order matters, because PlayThrough takes the steps from the top. Each name must be
    /// unique and also be the name of the quest in the design, since IdOf builds the identifier
    /// from it.
    /// </summary>
    private static readonly (string Quest, Action<FirstChapter> Play)[] Script =
    [
        ("Ledger", x => x.Do(new ZoneChangeNicknameAction { Name = "Rosa" })),
        ("Harvest", x => x.Get(6 * Wheat)),
        ("Sow", x => x.Sow()),
        ("Bushes", x => x.All(CommonBushMedium001).Take(2).ToList().ForEach(x.Collect)),
        ("FeedMill", x => x.Build(FeedMill)),
        ("Hens", x => x.FeedHens()),
        ("Order", x => x.FillOrder()),
        ("Workbench", x => x.DeliverTask(EverydayTasks1)),
        ("OpenWindmill", x => x.Do(new ZoneUnlockVisualProgressionBuildingAction { Id = PGB_Feedmill })),
        ("RepairSawmill", x => x.RepairSawmill()),
        ("Bread", x => x.BakeBread()),
        ("MendWindmill", x => x.MendWindmill()),
    ];

    public static IEnumerable<string> Quests => Script.Select(step => step.Quest);

    public DateTime Now { get; private set; } = start;

    public TimeSpan LongestWait { get; private set; }

    public int LeastEnergy { get; private set; } = int.MaxValue;

    public static EntityId IdOf(string quest) => DesignIds.Of($"Home/{quest}");

    /// <summary>Completes a quest and all quests before it. No new level or dialog is left unconfirmed.</summary>
    public void PlayThrough(string lastQuest)
    {
        // "Sow" has index 2, so three quests are played. This starts from the first quest and fits
        // only a game in which none is completed yet.
        foreach (var quest in Quests.Take(Quests.ToList().IndexOf(lastQuest) + 1))
            Play(quest);
    }

    /// <summary>Completes one quest, which must be active.</summary>
    public void Play(string quest)
    {
        Assert.True(game.Quests.GetAllActiveQuests(false, true).Contains(IdOf(quest)), $"{quest} hasn't started.");
        MeetGoals(quest);
        Do(new ZoneSkipCinematicAction());
        Do(new ZoneCompleteQuestAction { Quest = IdOf(quest) });
        ReadNews();
    }

    /// <summary>
    /// Does the work of a quest without completing it, so the caller can look at the state in
    /// between.
    /// </summary>
    public void MeetGoals(string quest) => Script.Single(step => step.Quest == quest).Play(this);

    /// <summary>Adds the experience that is missing for a level.</summary>
    public void RiseTo(int level)
    {
        var levels = game.LevelXpLogic;
        // Each pass adds just what is missing for the next level: with 30 of 100 points it adds
        // 70. The level therefore rises step by step, and none is skipped.
        while (levels.Level < level)
            Do(new SetUpAction(_ => levels.IncreaseXp(levels.XpToNextLevel - levels.Xp)));
        ReadNews();
    }

    private void ReadNews()
    {
        // The list is copied first, because confirming a level changes the collection that is
        // being read.
        foreach (var level in game.LevelXpLogic.UnconfirmedLevelUps.ToList())
            Do(new ZoneConfirmLevelUpAction { Level = level });
        // Asks again after each removal, since another dialog may be waiting behind the first.
        while (game.DialogLogic.TryGetDialogOn(game.StageLogic.CurrentStage, out var dialog))
            Do(new ZoneRemoveDialogAction { Id = dialog.Id });
    }

    private void FeedHens()
    {
        Get(1 * ChickenFeed);
        Do(new ZoneFeedAnimalAction { Id = All(ChickensFeedingSlot)[0], AnimalFeed = ChickenFood1Portion });
        Get(3 * Eggs);
    }

    private void FillOrder()
    {
        game.OrderBoardLogic.GetSlotData(0).OrderConfigData.Stacks.ForEach(Get);
        Do(new ZoneOrderCompleteAction { SlotIndex = 0 });
    }

    private void RepairSawmill()
    {
        var sawmill = All(Sawmill)[0];
        // A building may need several steps, each with its own materials, so they are read again
        // on each pass.
        while (game.ConstructionLogic.IsUnderConstruction(sawmill))
        {
            game.ConstructionLogic.GetRequiredMaterials(sawmill).ForEach(Get);
            Do(new ZoneCompleteBuildingStepAction { Id = sawmill });
        }

        Get(1 * Plank);
    }

    private void BakeBread()
    {
        Build(Bakery);
        Get(1 * Bread);
    }

    private void MendWindmill()
    {
        var landmarks = game.VisualProgressionBuildingLogic;
        while (!landmarks.IsExplorationStageUnlocked(PGB_Feedmill))
        {
            // The coins are collected last, because seeds cost some.
            landmarks.GetNextStepCost(PGB_Feedmill).Reverse().ToList().ForEach(Get);
            // Scheduling a step doesn't carry it out. The second action does that, and without it
            // the stage would never be unlocked.
            Do(new ZoneScheduleVisualProgressionBuildingStepAction { Id = PGB_Feedmill });
            Do(new ZoneHandleNextScheduledProgressionBuildingStepAction());
        }
    }

    private void Do(IZoneAction action)
    {
        // The clock moves before the action runs, so the action and all later queries see the same
        // time. Ten actions in a row take 20 seconds.
        action.ExecutionTime = Now += ActionTime;
        game.ExecuteZoneAction(action);
        LeastEnergy = Math.Min(LeastEnergy, Math.Min(AmountOf(Energy), AmountOf(MergeTwoEnergy)));
    }

    private void WaitUntil(Func<bool> isOver)
    {
        var since = Now;
        // Tries again after each simulated second. No action runs meanwhile, so the condition must
        // depend on Now, and the limit of an hour stops a wait that could never end.
        while (!isOver())
        {
            Now += TimeSpan.FromSeconds(1);
            Assert.True(Now - since < TimeSpan.FromHours(1), "The wait doesn't end.");
        }

        LongestWait = Now - since > LongestWait ? Now - since : LongestWait;
    }

    private int AmountOf(Key item) => game.ItemLogic.GetAmount(item, Now);

    /// <summary>
    /// Returns a new list, so callers can act on the entities while they go through it.
    /// </summary>
    private List<EntityId> All(Key type) => [.. game.EntityQuery.GetAll(Has.LocationState, HomeStage, type)];
}
