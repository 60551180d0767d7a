/*
 * Sets up a world with two stages and offers short methods to describe quests, drive them and read
 * the outcome. The describing methods append to the configuration lists and mostly return the same
 * instance, so calls can be chained. The driving methods wrap their work in an action that the
 * world executes, and the reading methods ask the simulation directly. Tests describe first and
 * drive afterwards. Messages from the hub gather in one list, which Told empties before the step
 * it observes.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Story;

/// <summary>The small farm with a forest beside it, and methods to add quests and objects.</summary>
internal sealed class StoryWorld
{
    /// <summary>
    /// The fixed ids lie in separate ranges: 7000 for the stage, 7001 onwards for quests, 7101 for
    /// goals and 7201 for unveil groups. A test can therefore tell from a number in a message what
    /// it belongs to.
    /// </summary>
    public static readonly EntityId Home = EntityIdConstants.HomeStage, Forest = new(7000);
    public static readonly EntityId A = new(7001), B = new(7002), C = new(7003), D = new(7004);
    public static readonly EntityId Goal = new(7101), OtherGoal = new(7102), ThirdGoal = new(7103);
    public static readonly UnveilGroupId Yard = new(7201), Fog = new(7202);

    /// <summary>An item that passes all other checks but is refused because its event isn't active.</summary>
    public static readonly ZoneIntData Ungrantable = new(Key.Coupon, 1);

    public const string UngrantableRefusal = "Coupon can not be granted now";

    private readonly List<IMessage> _told = [];
    /// <summary>
    /// Generated ids begin above the fixed ones, so the two can't collide.
    /// </summary>
    private int _lastId = 7300;

    /// <summary>
    /// Forest has to be entered in three places under the same id: the design's metadata, the stage
    /// configuration and the saved state. It is appended, which keeps the home stage at index 0,
    /// where Map looks for it. Yard begins unveiled and Fog does not, so objects can be placed in
    /// either condition.
    /// </summary>
    public StoryWorld()
    {
        World.Hub.WatchAll(_told.Add);
        World.Design.StageMetaConfig.Add(
            new() { StageId = Forest, Name = "Forest", Width = 9, Height = 9, StageType = ZoneStageType.Exploration });
        World.Config.Stages.Add(SampleState.FillLists(new ZoneStageConfig { StageId = Forest, Name = "Forest" }));
        World.State.Stages.Add(new ZoneStageState { EntityId = Forest });
        Map.StageUnveilGroups.AddRange(Area(Yard), Area(Fog));
        World.Home.UnveiledGroups.Add(Yard);
    }

    public Worlds.World World { get; } = new();

    public IZoneLocator Zone => World.Simulation;

    public IZoneQuestLogic Quests => Zone.Quests;

    public ZoneQuestsConfig Story => World.Design.ZoneQuestsConfig;

    public ZoneStageConfig Map => World.Config.Stages[0];

    public static ZoneIntData Coins(int amount) => new(Key.SoftCurrency, amount);

    /// <summary>Adds a quest of the story, or of another system if one is given.</summary>
    public StoryWorld Quest(EntityId quest, EntityId after = default, EntityId? stage = null, ZoneBaseQuestConfig? system = null)
    {
        // Without a system the quest joins the story. Milestones and other systems share the same
        // base configuration, so the lines below work for them as well.
        system ??= Story;
        system.Quests.Add(quest);
        system.Stages.Add(new() { QuestId = quest, StageId = stage ?? Home });
        // The default id is not valid and means no predecessor, in which case no trigger is
        // written.
        if (after.IsValid)
            system.QuestCompletedTrigger.Add(new() { QuestId = quest, QuestToBeCompleted = after });

        return this;
    }

    /// <summary>
    /// Without a given goal a new id is generated, so a quest can collect several items. Pass a
    /// fixed goal if the test has to name it later. The condition is skippable, which
    /// ZoneSkipStepAction relies on.
    /// </summary>
    public StoryWorld Collect(EntityId quest, Key item, int amount, EntityId? goal = null, ZoneBaseQuestConfig? system = null)
    {
        (system ?? Story).ResourceCollectedConditions.Add(
            new() { QuestId = quest, ConditionId = goal ?? NewId(), Resource = item, Amount = amount, IsSkippable = true });
        return this;
    }

    public StoryWorld Rewards(EntityId quest, params ZoneIntData[] rewards)
    {
        // Writes one record per reward in the order of the arguments, which is the order that
        // reward queries are compared against.
        Story.QuestRewards.AddRange(rewards.Select(reward => new QuestResourceReward { QuestId = quest, Reward = reward }));
        return this;
    }

    public StoryWorld Hidden(EntityId quest)
    {
        Story.IsHidden.Add(new() { QuestId = quest, Value = true });
        return this;
    }

    /// <summary>Adds a dialog with one message. Any key can be used for it.</summary>
    public Key Dialog(Key key)
    {
        World.Design.DialogConfigs.Add(new() { Dialog = key, Messages = [new() { Speaker = Key.InventorNPC, Text = $"{key}" }] });
        // Handing the key back lets the call stand inside an initializer, where the dialog is
        // created and referenced at once.
        return key;
    }

    public EntityId Place(Key type, UnveilGroupId? area = null, bool hidden = false)
    {
        var id = NewId();
        // Spaces objects three cells apart in one row: with two objects on the map, the next lands
        // at x = 6. The one-cell footprints added below therefore don't overlap.
        var x = 3 * Map.StageObjects.Count;
        Map.ZoneTypeConfigs.Add(new() { EntityId = id, ZoneType = type });
        Map.StageObjects.Add(new() { EntityId = id, StageId = Home, UnveilAreaId = area ?? Yard, X = x, Y = 2, Hidden = hidden });
        // Adds a footprint only if the type has none, so placing a second object of the same type
        // makes no duplicate entry.
        if (!World.Design.FootprintConfig.Exists(footprint => footprint.ZoneType == type))
            World.Design.FootprintConfig.Add(new() { ZoneType = type, GridSizeX = 1, GridSizeY = 1, CanBeMoved = true });

        return id;
    }

    public void Start() => World.Execute(new ZoneEvaluateNewQuestStartsAction());

    public void Do(Action<IZoneLocator> change) => World.Execute(new Change(change));

    /// <summary>
    /// Adds the item through an executed change, so quests that count it move on within the same
    /// step.
    /// </summary>
    public void Give(Key item, int amount) => Do(zone => zone.ItemLogic.Add(item, amount, ItemCollectContext.Undefined));

    public void Clear(EntityId entity) => Do(zone => zone.CollectLogic.OnObjectRemoved(entity, isCollectable: false));

    /// <summary>
    /// Skips the entry requirements, so a test can enter Forest without unlocking it first.
    /// </summary>
    public void Visit(EntityId stage) => Do(zone => zone.StageLogic.VisitStage(stage, checkRequirements: false));

    public int Amount(Key item) => Zone.ItemLogic.GetAmount(item, World.Now);

    public int Progress(EntityId goal) => Quests.GetCurrentConditionAmount(goal, World.Now);

    public QuestState[] States(params EntityId[] quests) => [.. quests.Select(Quests.GetQuestState)];

    /// <summary>
    /// Returns the messages about quests, milestones, landmarks, cinematics and dialogs that the step publishes, in their order.
    /// </summary>
    public List<IMessage> Told(Action step)
    {
        // Drops what earlier steps published, so the result covers this step alone.
        _told.Clear();
        step();
        // Matches parts of the type name, with case: ZoneQuestStartedEvent passes through "Quest",
        // while ZoneLootCollectedEvent is left out.
        string[] topics = ["Quest", "Milestone", "Challenge", "ProgressionBuilding", "Cinematic", "Dialog"];
        // FindAll builds a new list, so a result stays intact when a later call clears the shared
        // one.
        return _told.FindAll(message => Array.Exists(topics, message.GetType().Name.Contains));
    }

    private static ZoneStageUnveilGroupConfig Area(UnveilGroupId id) =>
        new() { Id = id, StageId = Home, Cells = [], UnveilGroupNeighbors = [], Flags = ZoneStageUnveilGroupFlags.QuestUnveiled };

    /// <summary>
    /// Increments before use, so the first generated id is 7301.
    /// </summary>
    private EntityId NewId() => new(++_lastId);
}
