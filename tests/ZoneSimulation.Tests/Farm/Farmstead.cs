/*
 * Gives production tests a small world with a clock in seconds, short names for common actions and
 * helpers to change design and stock. The constructor prepares the player, and derived classes add
 * recipes and buildings. Changes to the state go through World.Execute as a Change, like real
 * actions, so Place and Give already count as actions and must come after the design is complete.
 * Times are counted from the moment the test began.
 */
using Modules.ZoneSimulation.Actions.Farming;
using Modules.ZoneSimulation.Actions.Production;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Farm;

/// <summary>
/// The base class of tests with production on the small farm. The player knows diamonds, and skipping costs 1 for less than two minutes and
/// 3 for more. The design must be changed before the first action.
/// </summary>
public abstract class Farmstead
{
    protected const string NotGrantable = "SpringChestEvent2022 can not be granted now";

    /// <summary>The progress of an event that isn't active.</summary>
    protected static readonly ZoneIntData Ungrantable = new(Key.SpringChestEvent2022, 1);

    /// <summary>
    /// The zero point of At, WaitUntil and Ends. It is fixed in the constructor, because World.Now
    /// moves during a test.
    /// </summary>
    private readonly DateTime _start;

    protected Farmstead()
    {
        _start = World.Now;
        // A fixed beginning for the ids, so that two farms set up in the same order have entities
        // with the same ids.
        World.Player.IdSequence = 1000;
        World.Home.ZoneTypeData.Add(new() { EntityId = EntityIdConstants.PlayerCharacter, ZoneType = Key.PlayerCharacter });
        World.Player.UnlockedFeatures.Add(Key.PremiumFeature);
        // An entry holds from its time on: 119 seconds cost 1, 120 seconds cost 3.
        Design.SkipTimeConfigs = [new() { TimeInSec = 0, ProductionSkipCost = 1 }, new() { TimeInSec = 120, ProductionSkipCost = 3 }];
    }

    protected World World { get; } = new();

    protected ZonePlayerConfig Design => World.Design;

    /// <summary>
    /// Asks the World on each use, so a test reads the simulation that the World holds at that
    /// moment.
    /// </summary>
    protected IZoneLocator Zone => World.Simulation;

    protected DateTime Now => World.Now;

    protected DateTime At(int seconds) => _start.AddSeconds(seconds);

    /// <summary>
    /// Sets the clock to a point in time, not forward by an amount: WaitUntil(59) followed by
    /// WaitUntil(60) passes one second.
    /// </summary>
    protected void WaitUntil(int seconds) => World.Now = At(seconds);

    protected void Do(Action<IZoneLocator> change) => World.Execute(new Change(change));

    /// <summary>
    /// The operation runs inside a Change but gets no locator, so it must reach the zone through
    /// the test's own members.
    /// </summary>
    protected void Refuses(string message, Action operation) => World.Refuses(new Change(_ => operation()), message);

    protected void Give(Key item, int amount) => Do(zone => zone.ItemLogic.Add(item, amount, ItemCollectContext.Undefined));

    protected int Owned(Key item) => Zone.ItemLogic.GetAmount(item, Now);

    /// <summary>Places a building like the build mode, but without needing space or a price.</summary>
    protected EntityId Place(Key type)
    {
        // The id is assigned inside the change and read after it, so it needs a value beforehand.
        var id = EntityId.Invalid;
        Do(zone =>
        {
            // The entity must exist before the build mode can register it in the stage and prepare
            // it for its type, since both calls need its id.
            id = zone.EntityManager.BuildEntityInStage(type, EntityIdConstants.HomeStage);
            zone.BuildModeLogic.OnBuildingAdded(id, EntityIdConstants.HomeStage);
            zone.BuildModeLogic.PrepareNewEntity(id, type);
        });
        return id;
    }

    /// <summary>
    /// Ties the type to level 9, which keeps it locked for a player who starts at level 1. Call it
    /// before the first action.
    /// </summary>
    protected void Lock(Key type) => Design.TypeUnlocks.Add(
        new() { ZoneType = type, UnlockLevels = [9], UnlockQuestIds = [], UnlockRequiredBuilding = [] });

    protected void AllowInBarn(params Key[] items) =>
        Design.StorageItemConfigs.AddRange(items.Select(item => new ZoneStorageItemConfig { ZoneType = item, StorageBuilding = Key.Barn }));

    /// <summary>Starts a quest that counts the action, and returns a function with its progress.</summary>
    protected Func<int> CountForQuest(Key action) => CountForQuest((quest, goal) =>
        Design.ZoneQuestsConfig.ActionPerformedConditions.Add(new() { QuestId = quest, ConditionId = goal, Action = action, Times = 999 }));

    protected Func<int> CountForQuest(Action<EntityId, EntityId> addGoal)
    {
        var story = Design.ZoneQuestsConfig;
        // Both ids are taken from the number of quests before the new one is added, so they end in
        // the same digits: with no quests yet, 8000 and 8100, then 8001 and 8101. From the
        // hundredth further quest on, quest ids would run into goal ids.
        var quest = new EntityId(8000 + story.Quests.Count);
        var goal = new EntityId(8100 + story.Quests.Count);
        story.Quests.Add(quest);
        story.Stages.Add(new() { QuestId = quest, StageId = EntityIdConstants.HomeStage });
        addGoal(quest, goal);
        // The quest is entered as already active with an empty counter, so the test needn't start
        // it.
        World.Home.QuestsData.Add(new() { EntityId = quest, State = QuestState.Active, StartLevel = 1 });
        World.Home.QuestsGoalCounters.Add(new() { GoalId = goal });
        // Reads the progress when the function is called, so one function can be used before and
        // after an action.
        return () => Zone.Quests.GetCurrentConditionAmount(goal, Now);
    }

    protected static ZoneIntData Coins(int amount) => new(Key.SoftCurrency, amount);

    protected void AddRecipe(Key good, Key location, int seconds, params ZoneIntData[] ingredients) => Design.RecipeConfigs.Add(
        new()
        {
            ProducedGood = good, ProducedGoodsAmount = 1, ProductionLocations = [location],
            ProductionTime = seconds, Ingredients = ingredients,
        });

    protected void ChangeRecipe(Key good, Func<ZoneRecipeConfig, ZoneRecipeConfig> change)
    {
        // Finds the first recipe for the good and puts the changed copy in its place. A good
        // without a recipe gives -1, and the access below throws.
        var index = Design.RecipeConfigs.FindIndex(recipe => recipe.ProducedGood == good);
        Design.RecipeConfigs[index] = change(Design.RecipeConfigs[index]);
    }

    /// <summary>Returns when the productions of the entity end, in seconds since the beginning of the test.</summary>
    protected List<int> Ends(EntityId id) =>
        Zone.ProductionLogic.GetAllProductions(id).ConvertAll(x => (int)(Zone.ProductionLogic.GetEndTime(x) - _start).TotalSeconds);

    protected IEnumerable<ZoneIntData> LootOf(EntityId id) =>
        World.Published<ZoneLootCollectedEvent>().Where(x => x.EntityId == id).Select(x => Assert.Single(x.LootList));

    /// <summary>Returns the names of the messages that the action publishes, in their order.</summary>
    protected string Told<T>(T action)
        where T : IZoneAction
    {
        // Remembers how many messages there were, so that only those of this action are listed.
        // The names are cut by length at both ends: ZoneProcessScheduledEvent becomes
        // ProcessScheduled.
        var before = World.Published<IMessage>().Count();
        World.Execute(action);
        return string.Join(' ', World.Published<IMessage>().Skip(before).Select(x => x.GetType().Name["Zone".Length..^"Event".Length]));
    }

    protected static ZoneCollectAction Collect(EntityId id) => new() { Id = id, ZoneType = default };

    /// <summary>
    /// Pays with hard currency unless told otherwise, while Sow and Make do so only on request.
    /// </summary>
    protected static ZoneSkipTimerAction Skip(EntityId id, bool gems = true) => new() { Id = id, PayWithHardCurrency = gems };

    protected static ZoneFarmPlotSeedAction Sow(EntityId id, Key crop, bool gems = false) =>
        new() { Id = id, Recipe = crop, UseHardCurrency = gems };

    protected static ZoneProductionStartAction Make(EntityId id, Key good, bool gems = false) =>
        new() { Id = id, ZoneType = good, UseHardCurrency = gems };
}
